import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ItemComposeRefMgr } from '@/data/ref/ItemComposeRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const PATH = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.bag), 'compose');

class ItemComposeFn extends RPBaseFn {
  protected onCheck() {
    const rows = ItemComposeRefMgr.it.getItemComposeRefByShow();
    this.toggle(this.isUse() && rows.some(({ consumeGoods }) => ItemUtils.isCostEnough(consumeGoods)), PATH);
    return true;
  }
}

/** Something can be composed. */
class ItemComposeCtrl extends RPBaseCtrl {
  readonly path = PATH;
  protected readonly fn = new ItemComposeFn(this, eOpenRefId.bag);
  protected readonly causes = [CmdCode.ItemBc];
}

export const itemComposeCtrl = new ItemComposeCtrl();
