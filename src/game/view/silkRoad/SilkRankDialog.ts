/*
 * Shows the caravan profit ranking on a board, with one tab for this week and one for the last; a
 * RankInfo message redraws the board.
 */
import { CmdCode, net } from '@gen/net';
import { SilkRankDialogUI } from '@gen/ui/silkRoad/SilkRankDialogUI';
import { eOpenRefId } from '@/data/constants';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

/**
 * Used at run time, so net is imported here as a value.
 */
const { silkRoadCoinProfit, silkRoadCoinProfitLast } = net.CmdRankType;
const NEXT_MONDAY = 8;

/** Whose caravan earned most, this week and the last. */
export class SilkRankDialog extends BaseMediator<SilkRankDialogUI> {
  static readonly NAME = 'SilkRankDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  init() {
    this.toDialog();
    this.setViewComponent(new SilkRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.ui.board.draw();
  }

  override onInitUI() {
    const { tab, board, lbTime } = this.ui;
    tab.labels = '本周,上周';
    // Index 0 is falsy and means this week, so the order of the labels must match this choice.
    tab.onSelect = index =>
      board.show(index ? silkRoadCoinProfitLast : silkRoadCoinProfit, {
        caption: '净利润',
        hint: '带着赚的货回来，就能上榜',
      });
    tab.selectedIndex = 0;
    lbTime.setData(TimerUtils.formatTimeWeekly(NEXT_MONDAY), '{0}后重新排');
  }
}
