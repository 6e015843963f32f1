import { CommonAlertDialog } from '@/game/view/common/CommonAlertDialog';

/** Asks whether to go to the gift shop. */
export class FurnitureCommonAlertDialog extends CommonAlertDialog {
  static override readonly NAME = 'FurnitureCommonAlertDialog';
}
