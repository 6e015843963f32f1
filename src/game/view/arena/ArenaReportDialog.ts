/*
 * Lists the battles of the war report and remembers that they were seen. Opening asks the server
 * for the list, and its notification leads to the redraw. Each draw compares the newest battle
 * with the time saved for the player and saves the newer one.
 */
import { CmdCode } from '@gen/net';
import { ArenaReportDialogUI } from '@gen/ui/arena/ArenaReportDialogUI';
import { CommonName } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ArenaProxy } from './ArenaProxy';

/** Whom the player has challenged, who has challenged him, and how it ended. */
export class ArenaReportDialog extends BaseMediator<ArenaReportDialogUI> {
  static readonly NAME = 'ArenaReportDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ArenaReportDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ArenaChallengeList];
  }

  override onInitUI() {
    const { ui } = this;
    ui.boxEmpty.lbEmpty.text = '还没有战报';
    ui.boxEmpty.lbEmptyHint.text = '挑战一位掌柜，就有故事可写了';
    ui.list.renderHandler = (cell, _, report) => cell.setData(report);
  }

  override askServer() {
    ArenaProxy.re.sendChallengeList();
  }

  override draw() {
    const { history, lastHistory } = ArenaProxy.re;
    const { ui } = this;
    ui.list.array = history;
    ui.boxEmpty.visible = !history.length;
    fitDialog(ui, ui.list);
    // All of them have been seen now.
    const flags = PlayerAppendInfoProxy.re;
    // The flag is the time of the newest battle seen, 0 when none was saved. An empty report has 0
    // too and sends nothing, and neither does a redraw without a new battle.
    if (lastHistory > Number(flags.getJson(CommonName.ArenaReport, 0))) {
      // Saved as text, hence the Number when it is read.
      flags.sendPlayerAppendInfoSave(CommonName.ArenaReport, String(lastHistory));
    }
  }
}
