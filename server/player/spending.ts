import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { Player } from '../Player';
import { type Stats, tally } from '../stats';

const { DIAMONDS, GOLD, INFOMATION } = eCURRENCY_INITIAL_TYPE;

/** What is counted of all that somebody pays with, wherever he does. */
const COUNTED: Record<number, keyof Stats | undefined> = {
  [DIAMONDS]: 'diamondsSpent',
  [GOLD]: 'goldSpent',
  [INFOMATION]: 'intelligenceSpent',
};

export function noteSpent(player: Player, itemId: number, count: number) {
  const stat = COUNTED[itemId];
  if (stat && count > 0) tally(player, stat, count);
}
