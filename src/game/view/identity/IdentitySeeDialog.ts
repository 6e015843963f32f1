/*
 * Lists every level from 1 to the highest and scrolls to where the player stands.
 */
import { IdentitySeeDialogUI } from '@gen/ui/Identity/IdentitySeeDialogUI';
import { GlobalData } from '@/data/GlobalData';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the player's level allows, and what the next ones will. */
export class IdentitySeeDialog extends BaseMediator<IdentitySeeDialogUI> {
  static readonly NAME = 'IdentitySeeDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new IdentitySeeDialogUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    list.array = Array.from({ length: PlayerLevelRefMgr.it.topLevel }, (_, i) => i + 1);
    // Row 0 is level 1, so this puts the level before his own first: level 5 scrolls to row 3,
    // level 1 stays at 0.
    list.scrollTo(Math.max(GlobalData.player.level - 2, 0));
  }
}
