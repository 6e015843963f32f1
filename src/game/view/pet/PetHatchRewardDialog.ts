import { CmdCode, net } from '@gen/net';
import type { PetHatchRewardRef } from '@gen/refs';
import { PetHatchRewardDialogUI } from '@gen/ui/pet/PetHatchRewardDialogUI';
import { PetHatchRewardRefMgr } from '@/data/ref/PetHatchRewardRefMgr';
import { claimOrder, drawClaimAll } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { PetProxy } from './PetProxy';

/** The list's height. */
const WHOLE = 720;
const ABOVE_BUTTON = 630;

/** What the nest gives to whoever has hatched often. */
export class PetHatchRewardDialog extends BaseMediator<PetHatchRewardDialogUI> {
  static readonly NAME = 'PetHatchRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new PetHatchRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PetHatchReward];
  }

  override draw() {
    const { list, btnClaimAll } = this.ui;
    const { re } = PetProxy;
    const stateOf = (ref: PetHatchRewardRef) => re.getHatchRewardState(ref);
    const rows = [...PetHatchRewardRefMgr.it.getRefs()];
    list.array = rows.sort((a, b) => claimOrder(stateOf(a)) - claimOrder(stateOf(b)) || a.count - b.count);
    const ready = () => rows.filter(ref => stateOf(ref) === net.TaskState.Achieved);
    drawClaimAll(btnClaimAll, ready, ({ refId }) => re.sendHatchReward(refId));
    list.height = btnClaimAll.visible ? ABOVE_BUTTON : WHOLE;
  }
}
