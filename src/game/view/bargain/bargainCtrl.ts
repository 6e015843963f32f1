import { CmdCode } from '@gen/net';
import { EnumRp, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

class BargainFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const held = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.BargainNum);
    this.toggle(RpRefMgr.it.greaterEqual(held, EnumRp.Bargain), RPPathMgr.prePath(eOpenRefId.Bargain));
    return true;
  }
}

/** Attempts at live selling have piled up. */
class BargainCtrl extends RPBaseCtrl {
  protected readonly fn = new BargainFn(this, eOpenRefId.Bargain);
  protected readonly causes = [CmdCode.ItemBc];
}

export const RPBargainCtrl = new BargainCtrl();
