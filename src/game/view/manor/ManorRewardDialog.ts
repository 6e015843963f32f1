import { CmdCode, net } from '@gen/net';
import type { ManorRewardRef } from '@gen/refs';
import { manorRewardDialogUI } from '@gen/ui/manor/manorRewardDialogUI';
import { ManorRewardRefMgr } from '@/data/ref/ManorRewardRefMgr';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** The list's height. */
const WHOLE = 720;
const ABOVE_BUTTON = 630;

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
    const { list, btnClaimAll } = this.ui;
    const stateOf = (ref: ManorRewardRef) => ManorProxy.re.getRewardState(ref);
    const rows = ManorRewardRefMgr.it.getRefs().filter(({ suitId }) => !suitId);
    list.array = rows.sort((a, b) => claimOrder(stateOf(a)) - claimOrder(stateOf(b)) || a.count - b.count);
    const ready = () => rows.filter(ref => stateOf(ref) === net.TaskState.Achieved);
    drawClaimAll(btnClaimAll, ready, ({ refId }) => ManorProxy.re.sendTakeReward(refId));
    list.height = btnClaimAll.visible ? ABOVE_BUTTON : WHOLE;
  }
}
