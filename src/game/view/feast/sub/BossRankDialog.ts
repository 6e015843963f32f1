/*
 * Shows who has done most damage on a shared ranking board. A change of tab tells the board which
 * ranking to show, with caption and hint; drawing is passed on to the board.
 */
import { CmdCode, net } from '@gen/net';
import { BossRankDialogUI } from '@gen/ui/feast/BossRankDialogUI';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** Who has done most to the trouble that is there now. */
export class BossRankDialog extends BaseSubMediator<BossRankDialogUI> {
  static readonly NAME = 'BossRankDialog';

  init() {
    this.setViewComponent(new BossRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override byTabChanged() {
    this.ui.board.show(net.CmdRankType.feastDamage, { caption: '力气', hint: '这桩麻烦，还没有人动手' });
  }

  override draw() {
    this.ui.board.draw();
  }
}
