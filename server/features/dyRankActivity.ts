import { net } from '@gen/net';
import { CHALLENGE_RANK_TYPE } from '@/data/constants';
import type { RaceRefs } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { type Activity, activitiesOf, activityOf, PLANS } from '../activities';
import { claimPlace, sell } from '../activityRewards';
import { feature } from '../feature';
import type { Player } from '../Player';
import { onRace } from '../raceLists';

const { rankActivity } = net.CmdEnumActivityType;

const refOf = ({ tables }: Pick<Activity, 'tables'>) => (tables as unknown as RaceRefs).rankActivityRef[0]!;
const listOf = (race: Pick<Activity, 'tables'>) => CHALLENGE_RANK_TYPE[refOf(race).type]!;

for (const list of new Set(PLANS.filter(({ type }) => type === rankActivity).map(listOf))) {
  onRace(list, player => activitiesOf(player, rankActivity).find(one => listOf(one) === list));
}

const find = (player: Player, activityId: string) => activityOf(player, rankActivity, activityId);

export const dyRankActivity = feature({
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
