/*
 * A dialog with all the meals from the tables and a countdown to the next week. The rows find out
 * for themselves whether a meal was bought.
 */
import { CmdCode } from '@gen/net';
import { GodBuyMainUI } from '@gen/ui/godBuy/GodBuyMainUI';
import { eOpenRefId } from '@/data/constants';
import { GodBuyRefMgr } from '@/data/ref/GodBuyRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';

const MONDAY = 1;

/** What the spirits of the house cook for who pays: each once a week. */
export class GodBuyMain extends BaseMediator<GodBuyMainUI> {
  static readonly NAME = 'GodBuyMain';
  static readonly fnId = eOpenRefId.GodBuy1;

  init() {
    this.toDialog();
    this.setViewComponent(new GodBuyMainUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GodBuyBc, CmdCode.TempleInfo];
  }

  override draw() {
    const { ui } = this;
    const monday = TimerUtils.formatTimeWeekly(MONDAY, TimerUtils.serverTime);
    // The countdown ends seven days after the Monday given: with Monday the 6th it runs until the
    // 13th.
    ui.lbTime.setData(monday + 7 * TimerUtils.oneDayMilliseconds, '{0}后重新开火');
    ui.list.array = GodBuyRefMgr.it.getRefs();
  }
}
