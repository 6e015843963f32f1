/*
 * A dialog with one row for each reward that can be recovered. `draw` hands `drawClaims` functions
 * for the rows, their state and the request, so the numbers stay in RewardRecoveryProxy. It
 * listens to RewardRecoveryTake alone, the command after which the proxy sets days to 0.
 */
import { CmdCode } from '@gen/net';
import { RewardRecoveryViewUI } from '@gen/ui/rewardRecovery/RewardRecoveryViewUI';
import { eOpenRefId } from '@/data/constants';
import { RewardRecoveryRefMgr } from '@/data/ref/RewardRecoveryRefMgr';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { RewardRecoveryProxy } from './RewardRecoveryProxy';

/** What the street has kept for somebody who was away. */
export class RewardRecoveryView extends BaseMediator<RewardRecoveryViewUI> {
  static readonly NAME = 'RewardRecoveryView';
  static readonly fnId = eOpenRefId.rewardRecovery;

  init() {
    this.toDialog();
    this.setViewComponent(new RewardRecoveryViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RewardRecoveryTake];
  }

  override draw() {
    const { re } = RewardRecoveryProxy;
    drawClaims(
      this.ui,
      () => RewardRecoveryRefMgr.it.getRefs(),
      ({ refId }) => re.getState(refId),
      ({ refId }) => re.sendRewardRecoveryTake(refId),
    );
  }
}
