/*
 * Lists the rewards for hatching and lets the player claim them, with the shared claims code doing
 * the drawing and PetProxy supplying states and requests.
 */
import { CmdCode } from '@gen/net';
import { PetHatchRewardDialogUI } from '@gen/ui/pet/PetHatchRewardDialogUI';
import { PetHatchRewardRefMgr } from '@/data/ref/PetHatchRewardRefMgr';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { PetProxy } from './PetProxy';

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
    const { re } = PetProxy;
    // Refs, state and claim go in as functions, so the state of a reward is asked for when it's
    // needed and not fixed here.
    drawClaims(
      this.ui,
      () => PetHatchRewardRefMgr.it.getRefs(),
      ref => re.getHatchRewardState(ref),
      ({ refId }) => re.sendHatchReward(refId),
    );
  }
}
