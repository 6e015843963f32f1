import { WishTreeDressDetailDialog } from '@/game/view/wishtree/WishTreeDressDetailDialog';

/** What the rings have brought. */
export class LimitLotteryDressDetailDialog extends WishTreeDressDetailDialog {
  static override readonly NAME = 'LimitLotteryDressDetailDialog';
}
