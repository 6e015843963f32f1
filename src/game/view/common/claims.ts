import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { claimAll } from '@/game/view/item/showReward';
import type { Button, Image, UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';

const { Achieved, Finished, Accepted } = net.TaskState;

interface ClaimNodes {
  card: Image;
  button: Button;
  /** "已领取", in place of the button. */
  stamp: UIComponent;
}

export const claimState = (isReached: boolean, isTaken: boolean) =>
  isTaken ? Finished : isReached ? Achieved : Accepted;

/** Those to claim first, those claimed last. */
export const claimOrder = (state = Accepted) => (state === Achieved ? 0 : state === Finished ? 2 : 1);

/** Shows how far a reward is: still to be earned, ready to claim, claimed. */
export function drawClaim(
  { card, button, stamp }: ClaimNodes,
  state = Accepted,
  toEarn: Pick<Button, 'skin' | 'label'> = { skin: 'btn-grey', label: Language.p905 },
) {
  const isReady = state === Achieved;
  const isTaken = state === Finished;
  card.skin = isTaken ? 'card-off' : isReady ? 'card-hot' : 'card';
  stamp.visible = isTaken;
  button.visible = !isTaken;
  Object.assign(button, isReady ? { skin: 'btn-green', label: Language.p200 } : toEarn);
  RPMgr.setIcon(isReady, button);
}

/** A button for all that can be claimed, for lists where that may be much. */
export function drawClaimAll<Row>(button: Button, ...[ready, claim]: Parameters<typeof claimAll<Row>>) {
  button.visible = ready().length > 1;
  button.onClick(async () => {
    button.disabled = true;
    await claimAll(ready, claim).finally(() => {
      button.disabled = false;
    });
  });
}
