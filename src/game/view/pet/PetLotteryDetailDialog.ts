import { DrawnDialog } from '@/game/view/draw/DrawnDialog';

/** What has hatched. */
export class PetLotteryDetailDialog extends DrawnDialog {
  static override readonly NAME = 'PetLotteryDetailDialog';
}
