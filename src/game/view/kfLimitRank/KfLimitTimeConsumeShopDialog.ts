/*
 * Opens as a dialog with its own UI class; whatever else it shows or does comes from
 * ConsumeShopDialog.
 */
import { KfLimitTimeConsumeShopDialogUI } from '@gen/ui/kfLimitRank/KfLimitTimeConsumeShopDialogUI';
import { ConsumeShopDialog } from './ConsumeShopDialog';

/** The presents of a race among all towns. */
export class KfLimitTimeConsumeShopDialog extends ConsumeShopDialog<KfLimitTimeConsumeShopDialogUI> {
  static readonly NAME = 'KfLimitTimeConsumeShopDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new KfLimitTimeConsumeShopDialogUI());
  }
}
