/*
 * Lists a soulmate's letters, those that have come and those still to come, and says below what
 * the next one waits for. SoulmateLetters knows what has arrived, the letter refs know all there
 * are, and draw joins the two by letter refId.
 */
import { CmdCode } from '@gen/net';
import { SoulmateLetterDialogUI } from '@gen/ui/soulmate/SoulmateLetterDialogUI';
import { Language } from '@/data/Language';
import { SoulmateLetterRefMgr } from '@/data/ref/SoulmateLetterRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SoulmateProxy } from './SoulmateProxy';

/** What a soulmate has written, the latest first. */
export class SoulmateLetterDialog extends BaseMediator<SoulmateLetterDialogUI, number> {
  static readonly NAME = 'SoulmateLetterDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateLetterDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateLetterList, CmdCode.SoulmateLetterRead, CmdCode.SoulmateNewLetterBc];
  }

  override draw() {
    const { ui } = this;
    const soulmateRefId = this.getArgs();
    const letters = SoulmateProxy.re.letters.of(soulmateRefId);
    // These rows stand in the order of the refs, so those that have come are turned round. With
    // letters 1 to 3 of 5 here, the list shows 3, 2, 1, 4, 5.
    const rows = SoulmateLetterRefMgr.it.getLettersOf(soulmateRefId);
    // Gives undefined for a letter that has not come, which both sorts the rows and tells the
    // cell.
    const letterOf = (refId: number) => letters.find(({ letterRefId }) => letterRefId === refId);
    ui.list.renderHandler = (cell, _, row) => cell.setData(row, letterOf(row.refId));
    // What there is to read first, then what is still to come.
    ui.list.array = [...rows.filter(row => letterOf(row.refId)).reverse(), ...rows.filter(row => !letterOf(row.refId))];
    ui.lbNext.text = this.next(letters.length);
  }

  /**
   * The count serves as index: with 3 letters here, place 3 holds the fourth. This holds as long
   * as letters come in the order of their refs. The reasons are tried in turn, so a level too low
   * is named before an unread letter.
   */
  private next(count: number) {
    const soulmateRefId = this.getArgs();
    const next = SoulmateLetterRefMgr.it.getLettersOf(soulmateRefId)[count];
    if (!next) return '该说的都说了。往后，当面说';
    if (SoulmateProxy.re.getInfo(soulmateRefId)!.intimacy!.level < next.level)
      return `亲密${next.level}级，他会再写一封`;
    if (SoulmateProxy.re.letters.countUnread(soulmateRefId)) return '他在等你读完';
    // The first is the latest, as the letters come sorted; with none yet, last is undefined and
    // the general text is shown.
    const [last] = SoulmateProxy.re.letters.of(soulmateRefId);
    const isOfToday = !!last && last.receiveTime >= TimerUtils.zeroPoint(TimerUtils.serverTime);
    return isOfToday ? '下一封写到一半了，明天到' : Language.p678;
  }
}
