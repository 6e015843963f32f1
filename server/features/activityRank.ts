/*
 * Answers the requests of a contest in which turns are drawn for prizes and points, rewards are
 * taken and goods are bought. Each request first looks up the running activity by its id. A turn
 * then goes through the pool of that activity and raises two counters, while taking and buying
 * work on the table that the page selects.
 */
import { net } from '@gen/net';
import {
  type ContestRefs,
  countedOf,
  TABLES,
  TURN_POINTS,
  TURNS,
  turnPool,
} from '@/game/view/activityRank/contestRules';
import { type Activity, activitiesOf, isRunning, runningOf } from '../activities';
import { claim } from '../activities/rewards';
import { sell } from '../activities/sales';
import { raise } from '../activities/state';
import { onLottery } from '../draw/news';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { drawFrom } from './draw';

const { activityRank: kind } = net.CmdEnumActivityType;

const find = (player: Player, activityId: string) => runningOf(player, kind, activityId);

/**
 * A page without a table ends the request here, before anything is claimed or sold.
 */
const tableOf = (page: net.CmdActivityRankPage) => TABLES[page] ?? refuse(ResultCode.badRequest);

const poolOf = ({ activityId, closeTime, tables }: Activity<ContestRefs>) =>
  turnPool(activityId, tables.activityRankDishRef, closeTime);

onLottery(player =>
  activitiesOf(player, kind)
    .filter(activity => isRunning(player, activity))
    .map(poolOf),
);

export const activityRank = feature(FOR_ALL, {
  ActivityRankTurn(player, { activityId, costType }) {
    const activity = find(player, activityId);
    const pool = poolOf(activity);
    // Read ahead of the draw, because the count below depends on what the player held when he
    // asked.
    const held = player.count(pool.ticket!);
    const { reward, prizes } = drawFrom(player, pool, costType);
    // Every prize counts as a turn, but only the first ones bring points. With ten prizes and a
    // counted share of three, TURNS rises by 10 and TURN_POINTS by the first three scores.
    const counted = prizes.slice(0, countedOf(costType, prizes.length, held));
    raise(player, activity, TURNS, prizes.length);
    raise(
      player,
      activity,
      TURN_POINTS,
      counted.reduce((sum, { score }) => sum + score, 0),
    );
    return { activityId, reward };
  },

  ActivityRankTake: (player, { activityId, page, refId }) => ({
    activityId,
    reward: claim(player, find(player, activityId), tableOf(page), refId),
  }),

  ActivityRankBuy: (player, { activityId, page, refId, count }) => ({
    activityId,
    reward: sell(player, find(player, activityId), tableOf(page), refId, count),
  }),
});
