import { CmdCode } from '@gen/net';
import { manorRewardDialogUI } from '@gen/ui/manor/manorRewardDialogUI';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Rewards for the number of kinds that the player owns: those to take first, the taken ones last. */
export class ManorRewardDialog extends BaseMediator<manorRewardDialogUI> {
  static readonly NAME = 'ManorRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new manorRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ManorTakeReward];
  }

  override draw() {
    const { re } = ManorProxy;
    drawClaims(
      this.ui,
      () => ManorRewardRefMgr.it.getRefs().filter(({ suitId }) => !suitId),
      ref => re.getRewardState(ref),
      ({ refId }) => re.sendTakeReward(refId),
    );
  }
}
