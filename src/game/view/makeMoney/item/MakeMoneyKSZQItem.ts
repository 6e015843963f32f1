/*
 * Leads to the dialog for money cards and closes the hub behind it. The entry shows no figure, so
 * it has no update and nothing that could go stale.
 */
import { MakeMoneyKSZQItemUI } from '@gen/ui/makeMoney/item/MakeMoneyKSZQItemUI';
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { ItemMoneyCardDialog } from '@/game/view/item/ItemMoneyCardDialog';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { closeHub } from '../closeHub';

/** Bags of coins: an hour's income at once. */
export class MakeMoneyKSZQItem extends MakeMoneyKSZQItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/money-bag', Language.p937);
    // With false the line is stretched to the height of the frame, less the same margin above and
    // below.
    this.item.setTitle(Language.p568, false);
    this.item.setHandler(({ target }) => {
      BeMgr.it.bindView(ItemMoneyCardDialog.NAME, BeTransVO.create(target));
      ViewMgr.it.push(ItemMoneyCardDialog);
      closeHub();
    }, eGetWayType.MoneyCard);
  }
}
