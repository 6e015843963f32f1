import { net } from '@gen/net';
import { getGoals, isRoadBought } from '@/game/view/dynamicActivity/activityRewards';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { StoneRef } from './roadRules';

const { Achieved, Accepted, Finished } = net.TaskState;

/** A reward beside a stone. */
export interface Prize {
  reward: string;
  state: net.TaskState;
  /** Who buys the road gets it, at once if he has come so far. */
  isLocked: boolean;
}

/** A level of a road, and what lies there. */
export interface Stop {
  refId: number;
  name: string;
  text?: string;
  isReached: boolean;
  free?: Prize;
  paid?: Prize;
}

/** The road that an activity's tables make: one for everybody, one for who has bought it; rows of one id lie at one stone. */
export function getStops(info: DynamicActivityVO, free: string, paid = ''): Stop[] {
  const isOpen = isRoadBought(info);
  const stops = new Map<number, Stop>();
  for (const table of [free, paid])
    for (const { ref, state, progress } of getGoals<StoneRef>(info, table)) {
      const { refId, name = `${refId}`, text, isPaid = false, targetValue, reward } = ref;
      const stop = stops.get(refId) ?? { refId, name, text, isReached: progress >= targetValue };
      stop[table === paid ? 'paid' : 'free'] = { reward, state, isLocked: isPaid && !isOpen };
      stops.set(refId, stop);
    }
  return [...stops.values()];
}

export const isReady = ({ free, paid }: Stop) => [free, paid].some(prize => prize?.state === Achieved);

/** Nothing more will come of it. */
export const isDone = ({ free, paid }: Stop) => [free, paid].every(prize => !prize || prize.state === Finished);

/** All of them together, the most precious first. */
export function sumRewards(rewards: string[]) {
  const items: ItemVO[] = [];
  ItemUtils.addItem(items, ItemUtils.design2itemList(rewards.join(',')));
  return items.sort((a, b) => b.order - a.order);
}

/** It waits for the road to be bought. */
export const isOwed = ({ isReached, paid }: Stop) => isReached && !!paid?.isLocked && paid.state === Accepted;
