/*
 * Lists the chapters of the soulmate whose id is the argument, each with its claim state, by
 * handing chapterState and takeChapter to the shared drawClaims.
 */
import { CmdCode } from '@gen/net';
import { SoulmateClearanceRewardDialogUI } from '@gen/ui/soulmate/SoulmateClearanceRewardDialogUI';
import { SoulmateChapterRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { chapterState, takeChapter } from './claimChapter';

/** What the flowers of each chapter are worth. */
export class SoulmateClearanceRewardDialog extends BaseMediator<SoulmateClearanceRewardDialogUI, number> {
  static readonly NAME = 'SoulmateClearanceRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateClearanceRewardDialogUI());
  }

  override listNotificationInterests() {
    // The reply to a claim brings a new draw, so a chapter just claimed changes its state while
    // the dialog stays open.
    return [CmdCode.SoulmateChapterReward];
  }

  override draw() {
    drawClaims(this.ui, () => SoulmateChapterRefMgr.it.getChaptersOf(this.getArgs()), chapterState, takeChapter);
  }
}
