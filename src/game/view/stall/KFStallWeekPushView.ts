/*
 * Lists who did well in the shared market last week and dresses a figure as the first of them. The
 * list is weekTips, which KFStallProxy fills from the ranking reply; while it is missing or empty,
 * a label for nobody shows instead. The dates are reckoned from the current week, seven days back.
 */
import { CmdCode, net } from '@gen/net';
import { KFStallWeekPushViewUI } from '@gen/ui/stall/kfStall/KFStallWeekPushViewUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { KFStallMgr } from './KFStallMgr';
import { StallRankNewView } from './StallRankNewView';

const [MONDAY, SUNDAY] = [1, 7];
const DAY = TimerUtils.oneDayMilliseconds;
const date = (time: number) => TimerUtils.timeFormat(time, 'yyyy.MM.dd');

/** Who was best in the market of all towns last week. */
export class KFStallWeekPushView extends BaseMediator<KFStallWeekPushViewUI> {
  static readonly NAME = 'KFStallWeekPushView';

  init() {
    this.toDialog();
    this.setViewComponent(new KFStallWeekPushViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.KfStallRankInfo];
  }

  override onInitUI() {
    const { btnRank, list } = this.ui;
    bindView(btnRank, StallRankNewView, () => ({ index: 1, rankType: net.CmdKfRankType.kfStallLastRank }));
    list.renderHandler = (cell, index, row) => cell.setData(row, index);
  }

  override draw() {
    const { ui } = this;
    const players = KFStallMgr.it.weekTips?.players ?? [];
    const best = players[0];
    const start = TimerUtils.formatTimeWeekly(MONDAY) - 7 * DAY;
    // The end is the moment after the last day. If the two calls give midnight of Monday the 8th
    // and Sunday the 14th, start is the 1st and end is the 8th; the millisecond taken off below
    // makes the label read 1st to 7th.
    const end = TimerUtils.formatTimeWeekly(SUNDAY) + DAY - 7 * DAY;
    ui.list.array = players;
    ui.lbNobody.visible = !best;
    ui.lblMiddle.text = Language.c104;
    // One character to a line, so the name reads downwards. Spreading splits by code points and
    // keeps rare characters whole, where split('') would break them.
    ui.lblBestN.text = [...(best?.playerName ?? '')].join('\n');
    ui.lblTime.text = `${date(start)}-${date(end - 1)}`;
    if (best) DressHelper.putModelWithClothes(ui.boxFemale, best.clothingRefIds);
  }
}
