import { WishTreeViewDialogUI } from '@gen/ui/wishtree/sub/WishTreeViewDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import type { Pool } from '@/game/view/draw/drawRules';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { suitsIn } from './WishTreeLogic';

/** The suits that hang in the tree, and which of their pieces the player has. */
export class WishTreeViewDialog extends BaseMediator<WishTreeViewDialogUI, Pool> {
  static readonly NAME = 'WishTreeViewDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new WishTreeViewDialogUI());
  }

  override draw() {
    this.ui.list.array = suitsIn(this.getArgs());
    fitDialog(this.ui, this.ui.list);
  }
}
