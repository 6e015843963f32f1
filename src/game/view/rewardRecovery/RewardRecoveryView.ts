import { CmdCode } from '@gen/net';
import { RewardRecoveryViewUI } from '@gen/ui/rewardRecovery/RewardRecoveryViewUI';
import { eOpenRefId } from '@/data/constants';
import { RewardRecoveryRefMgr } from '@/data/ref/RewardRecoveryRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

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
    this.ui.list.array = [...RewardRecoveryRefMgr.it.getRefs()];
  }
}
