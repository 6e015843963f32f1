import { CmdCode } from '@gen/net';
import { SpokesmanRewardViewUI } from '@gen/ui/spokesman/SpokesmanRewardViewUI';
import { SpokesmanRewardRefMgr } from '@/data/ref/SpokesmanRewardRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Thanks for those who have spoken for the city again and again. */
export class SpokesmanRewardView extends BaseMediator<SpokesmanRewardViewUI> {
  static readonly NAME = 'SpokesmanRewardView';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanRewardViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SpokesmanReward];
  }

  override draw() {
    this.ui.list.array = SpokesmanRewardRefMgr.it.getRefs();
  }
}
