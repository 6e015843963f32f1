/*
 * Builds four short offers, each rewarding growth in one stat and racing the city on it. A Kind
 * holds the type row together with its targets; tablesOf splits the two, and plans wraps them with
 * the timing, which is the same for all four.
 */
import { net } from '@gen/net';
import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import type { LimitRewardRefs, LimitRewardTypeRef } from '@/game/view/dyLimitTimeActivity/dyLimitTimeRules';
import { shareOf } from '@/game/view/dynamicActivity/activityRules';
import type { Plan, Race } from '../activities';
import { every } from '../activities/turns';
import { SHARES } from '../race/plans';

/**
 * Matched to targets by position, the last for the highest. A kind may have at most five targets,
 * since a sixth would get no reward and the "!" hides that from the compiler.
 */
const REWARDS = [
  '1_100005_60,1_200011_1',
  '1_100005_100,1_200011_2',
  '1_100002_15,1_200011_3',
  '1_100002_20,1_200118_1',
  '1_100002_30,1_200118_2',
];

const { limitRewardAddPower, limitRewardDiamondConsume, limitRewardMakeMoney, limitRewardTalentRecruit } =
  net.CmdRankType;

/**
 * The extra fields, isShare and targets, steer the building of the tables and are taken off before
 * the type row is stored.
 */
interface Kind extends LimitRewardTypeRef, Pick<Race, 'isShare'> {
  targets: number[];
}

/**
 * Kinds with isShare take their targets from SHARES, the steps of the race plans, instead of
 * absolute amounts. The refId also ends up in the plan's key, such as limit-7, so changing it
 * renames the plan.
 */
const KINDS: Kind[] = [
  {
    ...{ refId: 1, name: '钻石消费', tab: '消费', stat: 'diamondsSpent', rankType: limitRewardDiamondConsume },
    ...{ way: Way.Diamond_Shop, action: '去逛商城', targets: [50, 200, 600, 1200, 2000] },
  },
  {
    ...{ refId: 7, name: '势力增长', tab: '势力', stat: 'talentPower', rankType: limitRewardAddPower },
    ...{ way: Way.TALENT, action: '去提升势力', targets: [...SHARES], isShare: true },
  },
  {
    ...{ refId: 14, name: '赚速增长', tab: '赚速', stat: 'makeMoneySpeed', rankType: limitRewardMakeMoney },
    ...{ way: Way.BUILDING, action: '去提升赚速', targets: [...SHARES], isShare: true },
  },
  {
    ...{ refId: 15, name: '招募伙伴', tab: '招募', stat: 'talentRecruits', rankType: limitRewardTalentRecruit },
    ...{ way: Way.TalentRecruit, action: '去招募', targets: [1, 4, 8, 14, 20] },
  },
];

/**
 * Gift numbers carry the type's refId in front: the third target of type 7 is 7 * 100 + 2 + 1 =
 * 703. This keeps the types apart. For a share kind the gifts measure shareOf(stat), while the
 * type row and the race keep the plain stat.
 */
const tablesOf = ({ targets, isShare, ...type }: Kind): LimitRewardRefs => ({
  limitRewardTypeRef: [type],
  limitRewardGiftRef: targets.map((targetValue, i) => ({
    refId: type.refId * 100 + i + 1,
    stat: isShare ? shareOf(type.stat) : type.stat,
    targetValue,
    reward: REWARDS[i]!,
  })),
});

/** For two days of every ten the sand runs: whoever moves up gets something, by whatever he does. */
export const plans = KINDS.map(
  (kind): Plan<LimitRewardRefs> => ({
    key: `limit-${kind.refId}`,
    type: net.CmdEnumActivityType.limitReward,
    name: '限时奖励',
    description: `${kind.name}，涨到哪儿，奖到哪儿。`,
    icon: 'icon/hourglass-not-done',
    way: Way.LIMIT_TIME_ACTIVTY,
    feast: 'spring',
    fnId: eOpenRefId.limitActivity,
    isOffer: true,
    race: { among: 'city', stat: kind.stat, isShare: kind.isShare },
    makesWay: true,
    begins: every(10, 4),
    runs: 2,
    claims: 1,
    tables: tablesOf(kind),
  }),
);
