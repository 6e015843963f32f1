import type { net } from '@gen/net';

export const GOAL = 21;
const ACE = 1;
const TEN = 10;

/** What the open cards of a hand count: pictures ten, one ace eleven as long as that is not too much. */
export function pointsOf(hand: readonly net.ICmdPoker[]) {
  const numbers = hand.filter(({ visual }) => visual).map(({ number }) => number);
  const least = numbers.reduce((sum, number) => sum + Math.min(number, TEN), 0);
  return numbers.includes(ACE) && least + TEN <= GOAL ? least + TEN : least;
}

/** Above 0 the player has won, below 0 he has lost. Whoever has too much loses, whatever the other one holds. */
export function compare(playerPoint: number, aiPoint: number) {
  if (playerPoint > GOAL) return -1;
  return aiPoint > GOAL ? 1 : Math.sign(playerPoint - aiPoint);
}
