import { net } from '@gen/net';
import { CHALLENGE_RANK_TYPE, ERankActivityType } from '@/data/constants';
import type { RaceRefs } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { type Activity, activitiesOf, activityOf, describe, nextRun, PLANS } from '../activities';
import { claimPlace, sell } from '../activityRewards';
import { feature } from '../feature';
import type { Player } from '../Player';
import { onRace } from '../raceLists';
import { hasFunction } from './funcOpen';

const { rankActivity, kfRankActivity, kfGuildRankActivity, kfLimitRank, limitRank } = net.CmdEnumActivityType;

const refOf = ({ tables }: Pick<Activity, 'tables'>) => (tables as unknown as RaceRefs).rankActivityRef[0]!;
const listOf = (race: Pick<Activity, 'tables'>) => CHALLENGE_RANK_TYPE[refOf(race).type]!;

for (const list of new Set(PLANS.filter(({ type }) => type === rankActivity).map(listOf))) {
  onRace(list, player => activitiesOf(player, rankActivity).find(one => listOf(one) === list));
}

const find = (player: Player, activityId: string) => activityOf(player, rankActivity, activityId);

/** Those of the hub: the star-gazers have their list at the observatory. */
const HUB_RACES = PLANS.filter(
  plan =>
    [kfRankActivity, kfGuildRankActivity, kfLimitRank, limitRank].includes(plan.type) ||
    (plan.type === rankActivity && refOf(plan).type !== ERankActivityType.type24),
);

const ANNOUNCED = 2;

const nextRaces = (player: Player) =>
  HUB_RACES.filter(({ fnId }) => !fnId || hasFunction(player, fnId))
    .map(plan => nextRun(plan, player.now))
    .sort((one, other) => one.startTime - other.startTime)
    .slice(0, ANNOUNCED);

export const dyRankActivity = feature({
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
