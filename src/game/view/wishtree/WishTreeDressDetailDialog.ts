import { DrawnDialog } from '@/game/view/draw/DrawnDialog';

/** What has fallen from the tree. */
export class WishTreeDressDetailDialog extends DrawnDialog {
  static override readonly NAME = 'WishTreeDressDetailDialog';
}
