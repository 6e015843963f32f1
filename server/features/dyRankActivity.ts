/*
 * Lets players take part in the rankActivity races: it links their lists to the running activity,
 * pays the reward for a place and sells the gifts. Claims and purchases both look up the activity
 * by the id in the request. The announcement of coming races draws on a wider set of plans, which
 * includes several other types.
 */
import { net } from '@gen/net';
import { CHALLENGE_RANK_TYPE } from '@/data/constants';
import type { RaceRefs } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { activitiesOf, activityOf, describe, nextRun, PLANS, type Plan, plansOf } from '../activities';
import { claimPlace } from '../activities/rewards';
import { sell } from '../activities/sales';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onRace } from '../race/lists';
import { hasFunction } from './funcOpen';

const { rankActivity, kfRankActivity, kfGuildRankActivity, kfLimitRank, limitRank } = net.CmdEnumActivityType;

const listOf = ({ tables }: Plan<RaceRefs>) => CHALLENGE_RANK_TYPE[tables.rankActivityRef[0]!.type];

// Plans can share a list, and the Set registers each list once. Which of the player's activities
// belongs to it is looked up when the callback runs.
for (const list of new Set(plansOf(rankActivity).map(listOf))) {
  onRace(list, player => activitiesOf(player, rankActivity).find(one => listOf(one) === list));
}

const find = (player: Player, activityId: string) => activityOf(player, rankActivity, activityId);

/** Those of the hub: the star-gazers have their list at the observatory. */
const HUB_RACES = PLANS.filter(
  ({ type, race }) =>
    [rankActivity, kfRankActivity, kfGuildRankActivity, kfLimitRank, limitRank].includes(type) &&
    race?.stat !== 'observatoryStars',
);

const ANNOUNCED = 2;

/**
 * Races whose function the player lacks are dropped before the cut, so they can't use up one of
 * the announced places; plans without fnId are open to everybody. Starts in 5, 1 and 3 days give
 * the races of day 1 and day 3.
 */
const nextRaces = (player: Player) =>
  HUB_RACES.filter(({ fnId }) => !fnId || hasFunction(player, fnId))
    .map(plan => nextRun(plan, player.now))
    .sort((one, other) => one.startTime - other.startTime)
    .slice(0, ANNOUNCED);

export const dyRankActivity = feature(FOR_ALL, {
  DyRankActivityNext: player => ({ infos: nextRaces(player).map(describe) }),

  DyRankActivityTakeReward: (player, { activityId }) => ({
    activityId,
    reward: claimPlace(player, find(player, activityId), 'rankActivityRewardRef'),
  }),

  DyRankActivityBuy: (player, { activityId, refId, count }) => ({
    activityId,
    refId,
    reward: sell(player, find(player, activityId), 'rankActivityGiftRef', refId, count),
  }),
});
