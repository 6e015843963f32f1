/*
 * Shows who has most points at the feast on a shared ranking board. A change of tab names the
 * ranking, with caption and hint; drawing is passed on to the board.
 */
import { CmdCode, net } from '@gen/net';
import { ScoreRankDialogUI } from '@gen/ui/feast/ScoreRankDialogUI';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** Who does most at the feast. */
export class ScoreRankDialog extends BaseSubMediator<ScoreRankDialogUI> {
  static readonly NAME = 'ScoreRankDialog';

  init() {
    this.setViewComponent(new ScoreRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override byTabChanged() {
    this.ui.board.show(net.CmdRankType.feastScore, { caption: '积分', hint: '在花宴上做点什么，就有积分' });
  }

  override draw() {
    this.ui.board.draw();
  }
}
