/*
 * Shows the rows of the weekend, and above them the name and words of one: today's row if it has
 * one, or else the next to come.
 */
import { CmdCode } from '@gen/net';
import { WelfareWeekendViewUI } from '@gen/ui/welfare/WelfareWeekendViewUI';
import { WeekendRewardRefMgr } from '@/data/ref/WelfareRefs';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { daysUntil, isWeekendDay } from '../calendarRules';

/** Presents for Saturday, Sunday, and the Monday that would like to be one. */
export class WelfareWeekendView extends BaseSubMediator<WelfareWeekendViewUI> {
  static readonly NAME = 'WelfareWeekendView';

  init() {
    this.setViewComponent(new WelfareWeekendViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.WeekendRewardInfo, CmdCode.WeekendRewardTake];
  }

  override draw() {
    const { list, lbName, lbWords } = this.ui;
    const rows = WeekendRewardRefMgr.it.getRefs();
    const weekday = TimerUtils.getNowTimeWeek();
    // toSorted makes a copy, so the list below keeps the table's order. On a Wednesday sorts 1, 2
    // and 3 are 3, 4 and 5 days away, so sort 1 is next. There must be at least one row.
    const next = rows.toSorted((a, b) => daysUntil(a.sort, weekday) - daysUntil(b.sort, weekday))[0]!;
    const { name, words } = rows.find(({ sort }) => isWeekendDay(sort, weekday)) ?? next;
    list.array = rows;
    lbName.text = name;
    lbWords.text = words;
  }
}
