import { DrawnDialog } from '@/game/view/draw/DrawnDialog';

/** What the rings have brought. */
export class LimitLotteryDressDetailDialog extends DrawnDialog {
  static override readonly NAME = 'LimitLotteryDressDetailDialog';
}
