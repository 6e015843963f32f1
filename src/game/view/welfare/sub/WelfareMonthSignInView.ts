/*
 * Shows the calendar of the month with its branch, its counts and the button for signing.
 * askServer sends for the month's state, and draw fills the page from it, or leaves the page alone
 * while there is none. Cells get their data through the render handler, and clicks on the button
 * go to signToday. The day drawn last is remembered, so that the list jumps only when the day has
 * changed.
 */
import { CmdCode } from '@gen/net';
import type { MonthSignInRef } from '@gen/refs';
import { WelfareMonthSignInViewUI } from '@gen/ui/welfare/WelfareMonthSignInViewUI';
import { eOpenRefId, eReceiveStatus } from '@/data/constants';
import { Language } from '@/data/Language';
import { MonthSignInRefMgr } from '@/data/ref/WelfareRefs';
import { SdkUtils } from '@/data/SdkUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { dateOf } from '../calendarRules';
import type { WelfareMonthSignInItem } from '../item/WelfareMonthSignInItem';
import { signToday } from '../signMonth';
import { WelfareProxy } from '../WelfareProxy';

const MONTHS = '一月 二月 三月 四月 五月 六月 七月 八月 九月 十月 十一月 十二月'.split(' ');
/**
 * Cells in one row of the list. Both the shading and the scrolling count with it, so it has to fit
 * the layout.
 */
const ROW = 5;
const ROWS_ABOVE = 2;
const { p823, p824, p825, p826, p827 } = Language;

/** The calendar: a present for each day, and a flower on the branch. */
export class WelfareMonthSignInView extends BaseSubMediator<WelfareMonthSignInViewUI> {
  static readonly NAME = 'WelfareMonthSignInView';
  static readonly fnId = eOpenRefId.welfare;

  /**
   * The day of the last draw. Days start at 1, so 0 makes the first draw scroll.
   */
  private shown = 0;

  init() {
    this.setViewComponent(new WelfareMonthSignInViewUI());
  }

  private get month() {
    return dateOf(TimerUtils.serverTime).month;
  }

  private get picture() {
    return `ui/welfare/month/${this.month}.png`;
  }

  override listNotificationInterests() {
    return [CmdCode.MonthSignInInfo, CmdCode.MonthSignIn, CmdCode.MonthSignInAgainBc];
  }

  override onInitUI() {
    const { listItem, btnSign } = this.ui;
    // Rows take turns: cells 0 to 4 are light, 5 to 9 are not, 10 to 14 are light again.
    listItem.renderHandler = (cell: WelfareMonthSignInItem, index, row: MonthSignInRef) =>
      cell.setData(row, Math.floor(index / ROW) % 2 === 0);
    btnSign.onClick(signToday);
  }

  override askServer() {
    WelfareProxy.re.sendMonthSignInInfo();
  }

  override draw() {
    const { ui, month } = this;
    const info = WelfareProxy.re.monthSignInInfoVO;
    if (!info) return;
    const { signIn, signInAgain, signedRefIds, todayRefId } = info;
    // Before anything is signed progressRefId is 0, which has no row, and the count then starts at
    // 0.
    const sortOf = (refId: number) => MonthSignInRefMgr.it.getMonthSignInRefById(refId)?.sort ?? 0;
    const rows = info.getMonthSignInRefs();
    const isReady = !signIn || signInAgain === eReceiveStatus.canReceive;
    ui.imgTop.skin = this.picture;
    ui.lbMonth.text = MONTHS[month - 1]!;
    ui.lbLine.text = MonthSignInRefMgr.it.getMonthSignInRefById(todayRefId)!.words;
    ui.labProgress.text = `${sortOf(info.progressRefId)}/${rows.length}`;
    ui.labDay.text = `${sortOf(info.currRefId)}号`;
    ui.listItem.array = rows;
    ui.branch.show(month, signedRefIds, todayRefId);
    ui.btnSign.skin = isReady ? 'btn-yellow' : 'btn-grey';
    ui.btnSign.label = !signIn ? Language.p832 : isReady ? '再领一份' : '明天再来';
    RPMgr.setIcon(isReady, ui.btnSign);
    ui.lbNote.text = SdkUtils.hideRecharge ? '' : `${p823}${p824}${p825}${p826}${p827}`;
    // Leaves two rows above today: day 18 has index 17, and 17 - 10 scrolls to 7. Day 8 would give
    // -3, so it is held at 0.
    if (this.shown !== todayRefId) ui.listItem.scrollTo(Math.max(todayRefId - 1 - ROWS_ABOVE * ROW, 0));
    else if (signedRefIds.length === rows.length) ui.branch.nod();
    // Set last, because the lines above compare with the day before it. A full calendar therefore
    // nods on a redraw of the same day, not on the first draw.
    this.shown = todayRefId;
  }
}
