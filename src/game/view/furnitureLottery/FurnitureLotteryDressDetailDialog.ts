import { DrawnDialog } from '@/game/view/draw/DrawnDialog';

/** The furniture that was drawn. */
export class FurnitureLotteryDressDetailDialog extends DrawnDialog {
  static override readonly NAME = 'FurnitureLotteryDressDetailDialog';
}
