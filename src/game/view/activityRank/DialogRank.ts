/*
 * Shows two tabs over one list: the players in the running race, or the rows of what places bring.
 * The request in askServer and the reading in draw use the same activity id, so the rows belong to
 * the race that was asked for. A change of tab only redraws from what the proxies hold and sends
 * nothing.
 */
import { CmdCode } from '@gen/net';
import { DialogRankUI } from '@gen/ui/activityRank/DialogRankUI';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ActivityRankProxy } from './ActivityRankProxy';

/** Who was lucky at the table, and what that is worth in the end. */
export class DialogRank extends BaseMediator<DialogRankUI> {
  static readonly NAME = 'DialogRank';

  init() {
    this.toDialog();
    this.setViewComponent(new DialogRankUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RaceInfo];
  }

  override onInitUI() {
    this.ui.tab.selectedIndex = 0;
    this.ui.tab.onSelect = () => this.draw();
  }

  override askServer() {
    RaceProxy.re.send(ActivityRankProxy.re.info.activityId);
  }

  override draw() {
    const { ui } = this;
    const { re } = ActivityRankProxy;
    // Standings may not be there yet: then the list is empty, the rank reads 未上榜 and the score 0.
    const { people = [], me } = RaceProxy.re.getStandings(re.info.activityId) ?? {};
    const isPeople = !ui.tab.selectedIndex;
    ui.lbColumn.text = isPeople ? '玩家信息' : '奖励';
    ui.list.array = isPeople ? people : re.getRefs('activityRankTurnRef');
    ui.lbRank.text = `${me?.rank ?? '未上榜'}`;
    ui.lbScore.text = `${me?.score ?? 0}`;
  }
}
