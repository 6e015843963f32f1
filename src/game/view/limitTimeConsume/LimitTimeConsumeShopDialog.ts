/*
 * Gives ConsumeShopDialog its own UI and puts it up as a dialog; all other behaviour comes from
 * that base class.
 */
import { LimitTimeConsumeShopDialogUI } from '@gen/ui/limitTimeConsume/LimitTimeConsumeShopDialogUI';
import { ConsumeShopDialog } from '@/game/view/kfLimitRank/ConsumeShopDialog';

/** The presents of a race of this city. */
export class LimitTimeConsumeShopDialog extends ConsumeShopDialog<LimitTimeConsumeShopDialogUI> {
  static readonly NAME = 'LimitTimeConsumeShopDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new LimitTimeConsumeShopDialogUI());
  }
}
