import { CmdCode } from '@gen/net';
import { SoulmateClearanceRewardDialogUI } from '@gen/ui/soulmate/SoulmateClearanceRewardDialogUI';
import { SoulmateChapterRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the flowers of each chapter are worth. */
export class SoulmateClearanceRewardDialog extends BaseMediator<SoulmateClearanceRewardDialogUI, number> {
  static readonly NAME = 'SoulmateClearanceRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateClearanceRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateChapterReward];
  }

  override draw() {
    this.ui.list.array = SoulmateChapterRefMgr.it.getChaptersOf(this.getArgs());
  }
}
