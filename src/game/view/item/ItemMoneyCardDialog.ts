/*
 * Lists the gold and the silver SURFACE item, gold first, under a fixed tip. Using them is left to
 * the cells of the list.
 */
import { CmdCode } from '@gen/net';
import { ItemMoneyCardDialogUI } from '@gen/ui/item/ItemMoneyCardDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemVO } from './ItemVO';

const { SILVER_SURFACE, GOLD_SURFACE } = eCURRENCY_INITIAL_TYPE;

/** Turns bags of coins into income at once. */
export class ItemMoneyCardDialog extends BaseMediator<ItemMoneyCardDialogUI> {
  static readonly NAME = 'ItemMoneyCardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ItemMoneyCardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, CmdCode.PlayerBc];
  }

  override handleNotification() {
    // Items and player data both count here. The array is filled once at the start, so a change
    // only has the cells drawn again.
    this.ui.list.refresh();
  }

  override onInitUI() {
    this.ui.lbTip.text = Language.p568;
    this.ui.list.array = [GOLD_SURFACE, SILVER_SURFACE].map(id => new ItemVO(id));
  }
}
