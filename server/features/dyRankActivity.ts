import { net } from '@gen/net';
import { CHALLENGE_RANK_TYPE } from '@/data/constants';
import type { Purchases } from '@/game/view/dynamicActivity/activityGoods';
import type { RaceRefs, RankGiftRef } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { type Activity, activitiesOf, activityOf, isRunning, keeps, PLANS, riseOf, rowOf } from '../activities';
import { feature } from '../feature';
import { onOver, placeOf } from '../lateRewards';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { sell } from '../sell';
import { type Stats, tally } from '../stats';
import { onRank } from './rank';

const { rankActivity } = net.CmdEnumActivityType;

const stateOf = keeps(rankActivity, { taken: false, bought: {} as Purchases });

const refOf = ({ tables }: Pick<Activity, 'tables'>) => (tables as unknown as RaceRefs).rankActivityRef[0]!;
const listOf = (race: Pick<Activity, 'tables'>) => CHALLENGE_RANK_TYPE[refOf(race).type]!;

for (const plan of PLANS.filter(({ type }) => type === rankActivity)) {
  onRank(listOf(plan), player => {
    const race = activitiesOf(player, rankActivity).find(({ key }) => key === plan.key);
    return race ? riseOf(player, race, refOf(race).stat) : 0;
  });
}

onLife((resident, draw, days) => {
  for (const race of activitiesOf(resident, rankActivity)) {
    const { stat, pace } = refOf(race);
    if (pace && isRunning(resident, race)) tally(resident, stat as keyof Stats, draw(0, pace) * Math.min(days, 1));
  }
});

/** What the player's place in a race brings; nothing without one. */
function rewardOf(player: Player, race: Activity) {
  const place = placeOf(player, one => riseOf(one, race, refOf(race).stat));
  const rows = (race.tables as unknown as RaceRefs).rankActivityRewardRef;
  return rows.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2)?.reward;
}

onOver(rankActivity, (player, race) => {
  const reward = stateOf.read(player, race).taken ? undefined : rewardOf(player, race);
  return reward ? [reward] : [];
});

export const dyRankActivity = feature({
  DyRankActivityTakeReward(player, { activityId }) {
    const race = activityOf(player, rankActivity, activityId);
    if (isRunning(player, race)) refuse(ResultCode.activityRuns);
    const reward = rewardOf(player, race) ?? refuse(ResultCode.notCollected);
    const state = stateOf(player, race);
    if (state.taken) refuse(ResultCode.alreadyTaken);
    state.taken = true;
    return { activityId, reward: player.grant(reward) };
  },

  DyRankActivityBuy(player, { activityId, refId, count }) {
    const race = activityOf(player, rankActivity, activityId);
    if (!isRunning(player, race)) refuse(ResultCode.activityOver);
    const gift = rowOf<RankGiftRef>(race, 'rankActivityGiftRef', refId);
    return { activityId, refId, reward: sell(player, gift, stateOf(player, race).bought, count) };
  },
});
