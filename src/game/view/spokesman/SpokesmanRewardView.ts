import { CmdCode } from '@gen/net';
import { SpokesmanRewardViewUI } from '@gen/ui/spokesman/SpokesmanRewardViewUI';
import { SpokesmanRewardRefMgr } from '@/data/ref/SpokesmanRewardRefMgr';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';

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
    const { re } = SpokesmanProxy;
    drawClaims(
      this.ui,
      () => SpokesmanRewardRefMgr.it.getRefs(),
      ref => re.infoVO.getRewardState(ref),
      ({ refId }) => re.sendSpokesmanReward(refId),
    );
  }
}
