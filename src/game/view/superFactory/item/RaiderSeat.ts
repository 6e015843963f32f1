import { RaiderSeatUI } from '@gen/ui/superFactory/item/RaiderSeatUI';
import { drawHead } from '@/game/view/talent/drawHead';
import { SuperFactoryProxy } from '../SuperFactoryProxy';

/** Somebody who lies in wait, and how often he still can; or a free place. */
export class RaiderSeat extends RaiderSeatUI {
  setData(talentRefId: number) {
    const ref = drawHead(this.imgFrame, this.imgHead, talentRefId);
    this.imgPlus.visible = !ref;
    this.imgPlate.visible = this.lbCount.visible = !!ref;
    if (!ref) return;
    this.lbCount.text = `${SuperFactoryProxy.re.getPlunderCount(talentRefId)?.surplusCount ?? 0}次`;
  }
}
