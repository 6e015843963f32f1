import { net } from '@gen/net';
import { CHALLENGE_RANK_TYPE } from '@/data/constants';
import type { RaceRefs } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { type Activity, activitiesOf, activityOf, PLANS } from '../activities';
import { claimPlace, sell } from '../activityRewards';
import { feature } from '../feature';
import type { Player } from '../Player';
import { standingsOf } from '../races';
import { onList } from '../ranks';

const { rankActivity } = net.CmdEnumActivityType;

const refOf = ({ tables }: Pick<Activity, 'tables'>) => (tables as unknown as RaceRefs).rankActivityRef[0]!;
const listOf = (race: Pick<Activity, 'tables'>) => CHALLENGE_RANK_TYPE[refOf(race).type]!;

for (const list of new Set(PLANS.filter(({ type }) => type === rankActivity).map(listOf))) {
  onList(list, (player, size) => {
    const race = activitiesOf(player, rankActivity).find(one => listOf(one) === list);
    if (!race) return { rows: [], place: -1, score: 0 };
    const { people, me } = standingsOf(player, race, size);
    const rows = people.map(({ one, score: value }) => ({ one: one as Player, value }));
    return { rows, place: me?.rank ?? -1, score: me?.score ?? 0 };
  });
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
