/*
 * Shows a single ranking, chosen by the window's arguments, with a countdown to the end of its
 * activity. `onInitUI` lets the board ask the server for the list, and `draw` fills board and
 * podium from what `RankProxy` has stored.
 */
import { CmdCode, type net } from '@gen/net';
import { RankActivityDialogUI } from '@gen/ui/rank/RankActivityDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';

const HELP = '活动期间的成绩都算在内，每次都以最新的为准。<br><br>活动结束时的名次就是最终名次，奖励到活动里领取。';

/** The ranking of an activity, and how long it still runs. */
export class RankActivityDialog extends BaseMediator<RankActivityDialogUI, [type: net.CmdRankType, endTime: number]> {
  static readonly NAME = 'RankActivityDialog';
  static readonly fnId = eOpenRefId.rank;

  init() {
    this.toDialog();
    this.setViewComponent(new RankActivityDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override onInitUI() {
    const { ui } = this;
    const [type, endTime] = this.getArgs();
    ui.lbEnd.setData(endTime, '距离结束 {0}', () => {
      ui.lbEnd.text = Language.p181;
    });
    // `show` draws the stored list at once and then asks for a new one, so older rows can stand
    // here until the reply.
    ui.board.show(type, { hint: '活动才刚开始，榜首还空着' });
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView('活动排行', HELP));
  }

  override draw() {
    this.ui.board.draw();
    // The podium sends no request for the list; it relies on the one made by the board for the
    // same type.
    this.ui.podium.setData(this.getArgs()[0]);
  }
}
