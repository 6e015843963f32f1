import type { net } from '@gen/net';
import { BargainEffectItemUI } from '@gen/ui/bargain/item/BargainEffectItemUI';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';

/** An effect that lasts; a tap tells what it does. */
export class BargainEffectItem extends BargainEffectItemUI {
  setData({ effectRefId }: net.CmdEffect) {
    const { name, desc, line, value } = BargainRefMgr.it.getEffect(effectRefId)!;
    this.lbName.text = name;
    this.lbName.color = value > 0 ? '#2E8B45' : '#D04A2F';
    this.onClick(() => UIHelper.showDescView(name, `${desc}<br><br>${line}`));
  }
}
