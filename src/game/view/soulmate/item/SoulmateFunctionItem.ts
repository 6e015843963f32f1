import { SoulmateFunctionItemUI } from '@gen/ui/soulmate/item/SoulmateFunctionItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { SoulmatePlayerFunctionVO } from '../SoulmatePlayerMainDialog';

/** A way from a soulmate to something that one does with him. */
export class SoulmateFunctionItem extends SoulmateFunctionItemUI {
  setData({ label, icon, badge, open }: SoulmatePlayerFunctionVO) {
    this.imgEntry.skin = icon;
    this.lbEntry.text = label;
    UIHelper.bindClick(this.btnOpen, open);
    if (badge) RPMgr.setNode(this.btnOpen, badge);
  }
}
