import { net } from '@gen/net';
import { Language } from '@/data/Language';
import type { Received } from '@/game/view/item/ItemUtils';
import { claimAll } from '@/game/view/item/showReward';
import type { Button, Image, List, UIComponent } from '@/qj/engine';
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

/** The layout ties it to its top and its bottom. */
type Above = Pick<UIComponent, 'bottom'>;

interface ClaimList<Row> {
  list: Pick<List<UIComponent, Row>, 'array'> & Above;
  btnClaimAll: Button;
}

const GAP = 12;
/** Where lists end while no button stands below them. */
const ends = new WeakMap<Above, number>();

/** Fills a list with rewards, those to claim first, and draws the button for all of them. */
export function drawClaims<Row>(
  { list, btnClaimAll }: ClaimList<Row>,
  rows: () => readonly Row[],
  stateOf: (row: Row) => net.TaskState | undefined,
  claim: (row: Row) => Promise<{ reward: Received[] }>,
) {
  list.array = rows().toSorted((a, b) => claimOrder(stateOf(a)) - claimOrder(stateOf(b)));
  drawClaimAll(btnClaimAll, () => rows().filter(row => stateOf(row) === Achieved), claim, list);
}

/** A button for all that can be claimed, where that may be much. Lists above it make room. */
export function drawClaimAll<Row>(
  button: Button,
  ready: () => readonly Row[],
  claim: (row: Row) => Promise<{ reward: Received[] }>,
  ...lists: Above[]
) {
  button.visible = ready().length > 1;
  for (const list of lists) {
    if (!ends.has(list)) ends.set(list, list.bottom!);
    list.bottom = button.visible ? button.bottom! + button.height + GAP : ends.get(list);
  }
  button.onClick(async () => {
    button.disabled = true;
    await claimAll(ready, claim).finally(() => {
      button.disabled = false;
    });
  });
}
