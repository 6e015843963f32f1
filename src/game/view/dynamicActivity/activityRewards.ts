import { net } from '@gen/net';
import { DynamicActivityState } from '@/data/constants';
import { claimState } from '@/game/view/common/claims';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { cellFor } from '@/game/view/item/owned';
import { TimerUtils } from '@/qj/util/TimerUtils';
import {
  doneFor,
  type GoalRef,
  isGoal,
  isGoods,
  isLocked,
  isPlace,
  leftOf,
  placeKey,
  ROAD_BOUGHT,
  rewardAt,
  rowOfPlace,
} from './activityRules';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

// What an activity's tables promise, and how far the player is in it.

/**
 * Says how far the player is towards a goal, by the kind of activity: where that isn't how far he raised a figure in it.
 */
export const measures: Record<number, ((goal: GoalRef, activityId: string) => number | undefined) | undefined> = {};

const progressIn = ({ activityId }: DynamicActivityVO) => DynamicActivityProxy.re.getProgress(activityId);

/** How often the player can still take a row. */
export const getLeft = (info: DynamicActivityVO, table: string, row: Parameters<typeof leftOf>[0]) =>
  leftOf(row, progressIn(info).taken[table], TimerUtils.serverTime);

function doneIn(info: DynamicActivityVO, goal: GoalRef) {
  const itemId = Number(goal.stat);
  return itemId
    ? ItemProxy.re.getCount(itemId)
    : (measures[info.activityType]?.(goal, info.activityId) ?? doneFor(progressIn(info), goal));
}

const collectorOf = (itemId: number) => DynamicActivityProxy.re.shown.find(({ ref }) => ref.points === itemId);

/** The goals of a table: tasks, stages, levels. Their rewards are what they bring to this player. */
export const getGoals = <Ref extends GoalRef>(info: DynamicActivityVO, table: string) =>
  (info.getRefs(table).filter(isGoal) as Ref[]).map(row => {
    const done = doneIn(info, row);
    const isReached = done >= row.targetValue && !isLocked(progressIn(info), row);
    const state = claimState(isReached, !getLeft(info, table, row));
    const cell = state === net.TaskState.Finished ? row.reward : cellFor(row, id => ItemProxy.re.getCount(id));
    const ref = { ...row, reward: rewardAt(cell, TimerUtils.serverTime, collectorOf) };
    return { activityId: info.activityId, ref, progress: Math.min(done, ref.targetValue), state };
  });

export const isRoadBought = (info: DynamicActivityVO) => !!progressIn(info).done[ROAD_BOUGHT];

export type Goal<Ref extends GoalRef = GoalRef> = ReturnType<typeof getGoals<Ref>>[number];

export const isReady = ({ state }: Goal) => state === net.TaskState.Achieved;

/** What the player's place brings, and whether he has it already; nothing until the activity has ended. */
export function getPlaceReward(info: DynamicActivityVO, table: string) {
  const { state } = DynamicActivityProxy.re.getActivityState(info);
  const rows = info.getRefs(table).filter(isPlace);
  const row = rowOfPlace(rows, rows[0] && progressIn(info).places[placeKey(rows[0])]);
  if (!row || state !== DynamicActivityState.rewarding) return;
  return { row, isTaken: !getLeft(info, table, { ...row, refId: row.rank1 }) };
}

/** Something of any of its tables waits for the player. */
export const hasAnyReward = (info: DynamicActivityVO) => Object.keys(info.refs).some(table => hasReward(info, table));

/** Something of a table waits for the player: a reward, or a gift. */
export function hasReward(info: DynamicActivityVO, table: string) {
  const rows = info.getRefs(table);
  const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId);
  const isGift = (row: object) => isGoods(row) && !row.cost && !row.productId && getLeft(info, table, row) > 0;
  return (
    (rows.some(isGoal) &&
      getGoals(info, table).some(({ ref, state }) => state === net.TaskState.Achieved && !ref.letter)) ||
    getPlaceReward(info, table)?.isTaken === false ||
    (isGoing && rows.some(isGift))
  );
}
