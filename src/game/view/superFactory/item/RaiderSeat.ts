import { RaiderSeatUI } from '@gen/ui/superFactory/item/RaiderSeatUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { SuperFactoryProxy } from '../SuperFactoryProxy';

/** Somebody who lies in wait, and how often he still can; or a free place. */
export class RaiderSeat extends RaiderSeatUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId);
    this.imgFrame.skin = ref ? PathUtil.getItemQualityBg(ref.order) : 'item-empty';
    this.imgPlus.visible = !ref;
    this.imgHead.visible = this.imgPlate.visible = this.lbCount.visible = !!ref;
    if (!ref) return;
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbCount.text = `${SuperFactoryProxy.re.getPlunderCount(talentRefId)?.surplusCount ?? 0}次`;
  }
}
