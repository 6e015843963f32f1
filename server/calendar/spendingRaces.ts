import { net } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item, eGetWayType as Way } from '@/data/constants';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import {
  type ConsumePlaceRef,
  type ConsumeRefs,
  type ConsumeTypeRef,
  POINTS,
} from '@/game/view/kfLimitRank/consumeRules';
import { PIECES } from '../../ref/clothes/wardrobe';
import { scaled } from '../contests';
import { GOOD_A_DAY } from '../race/good';
import { PEOPLE, type Places, TEAMS } from '../race/plans';
import { inTurn } from '../race/turns';
import type { Stats } from '../stats';

/** Parcels that anybody may buy, and presents for whoever passes by, or has charged today. */
const SHOP: [refId: number, amount: number, diamonds: number, charged?: number][] = [
  [208021, 10, 30],
  [208022, 5, 120],
  [208023, 4, 300],
  [208024, 2, 680],
  [208025, 1, 880],
  [208026, 1, 0],
  [208027, 1, 0, 600],
  [208028, 1, 0, 3000],
];
/** What a present brings. */
const GIFT_POINTS = 50;

const EXCHANGE: [reward: string, cost: number, count: number][] = [
  ['1_200011_1', 100, 20],
  ['1_200068_5', 150, 20],
  ['1_200073_5', 200, 20],
  ['1_200118_1', 500, 5],
];
/** Points for a star of a piece of clothes. */
const STAR = 150;
/** A suit for her, one for him: each race has its own. */
const SUITS = [
  [508096, 508102],
  [508097, 508106],
  [508086, 508101],
  [508087, 508105],
  [508088, 508103],
];

const STAGES: [targetValue: number, reward: string][] = [
  [100, '1_100005_60'],
  [500, '1_100002_10,1_100005_80'],
  [1500, '1_100002_15,1_200011_3'],
  [3000, '1_100002_20,1_200118_1'],
  [5000, '1_100002_30,1_200118_2'],
];

const places = (rows: Places, by?: PlaceRef['by']): ConsumePlaceRef[] =>
  rows.map(([rank1, rank2, reward]) => ({ stat: POINTS, by, rank1, rank2, maxRank: rank2, reward }));

/** How somebody gets points: what is counted, for how many, in words, and where it is done. */
type Spending = [counts: keyof Stats, worth: number, rule: string, way: Way, action: string];
const DIAMONDS: Spending = ['diamondsSpent', 1, '每花1钻石，得1积分', Way.Diamond_Shop, '去逛街'];
const RECRUITS: Spending = ['talentRecruits', 120, '每招募1次，得120积分', Way.TalentRecruit, '去招募'];

type Line = [name: string, fnId: eOpenRefId, way: Way, spending: Spending];
const CITY: Line[] = [
  ['拎不动了', eOpenRefId.limitTimeConsume1, Way.LIMIT_TIME_CONSUME_1, DIAMONDS],
  [
    '钱袋响了',
    eOpenRefId.limitTimeConsume2,
    Way.LIMIT_TIME_CONSUME_2,
    ['coinsOpened', 40, '每打开1串铜钱，得40积分', Way.BAG, '开铜钱'],
  ],
  ['门槛踩平', eOpenRefId.limitTimeConsume3, Way.LIMIT_TIME_CONSUME_3, RECRUITS],
  [
    '树听累了',
    eOpenRefId.limitTimeConsume4,
    Way.LIMIT_TIME_CONSUME_4,
    ['wishes', 120, '每许愿1次，得120积分', Way.DIAMOND_WISH, '去许愿'],
  ],
  [
    '翻箱倒柜',
    eOpenRefId.limitTimeConsume5,
    Way.limitTimeConsume5,
    ['itemsUsed', 20, '每用掉1件道具，得20积分', Way.BAG, '翻背包'],
  ],
];
const ALL_TOWNS: Line[] = [
  ['九城大采购', eOpenRefId.kfLimitRank1, Way.KfLimitRank1, DIAMONDS],
  ['九城抢人', eOpenRefId.kfLimitRank2, Way.KfLimitRank2, RECRUITS],
  [
    '隔墙有耳',
    eOpenRefId.kfLimitQingBao,
    Way.kfLimitQingBao,
    ['intelligenceSpent', 1, '每用掉1份情报，得1积分', Way.TALENT, '去点光环'],
  ],
  [
    '便宜三文',
    eOpenRefId.kfLimitShihui,
    Way.kfLimitShihui,
    ['goldSpent', 1, '每花1金元宝，得1积分', Way.Diamond_Shop, '去逛街'],
  ],
  [
    '一算就买',
    eOpenRefId.kfLimitHeSuan,
    Way.kfLimitHeSuan,
    ['goodsBought', 20, '每买1件商品，得20积分', Way.Diamond_Shop, '去逛街'],
  ],
];

function tablesOf(i: number, spending: Spending, isOfTowns: boolean): ConsumeRefs {
  const [counts, worth, rule, way, action] = spending;
  const type: ConsumeTypeRef = { type: i + 1, counts, worth, rule, way, action };
  const clothes = PIECES.filter(({ suit }) => SUITS[i]!.includes(suit)).map(({ id, stars }): (typeof EXCHANGE)[0] => [
    `${net.CmdItemType.clothing}_${id}_1`,
    stars * STAR,
    1,
  ]);
  return {
    kfLimitRankRef: [{ type: i + 1, title: '积分', resources: 'arcade', stat: POINTS, way, action }],
    kfLimitRankTypeRef: [type],
    kfLimitRankShopRef: SHOP.map(([refId, amount, diamonds, vipExp = 0]) => ({
      refId,
      amount,
      score: diamonds || GIFT_POINTS,
      price: diamonds ? `1_${Item.DIAMONDS}_${diamonds}` : '',
      vipExp,
    })),
    kfLimitRankPointsRef: [...clothes, ...EXCHANGE].map(([reward, cost, count], j) => ({
      ...{ type: i + 1, sort: j + 1 },
      ...{ reward, cost, count },
    })),
    kfLimitRankStageRef: STAGES.map(([targetValue, reward], j) => ({
      refId: j + 1,
      stat: POINTS,
      targetValue,
      reward,
    })),
    kfLimitRankRewardRef: places(PEOPLE),
    ...(isOfTowns && { kfLimitServerRankRewardRef: places(TEAMS.slice(0, 3), 'town') }),
  };
}

const plan =
  (among: 'city' | 'towns') =>
  ([name, fnId, way, spending]: Line, i: number) => ({
    ...{ name, fnId, way },
    key: `consume-${among}-${i + 1}`,
    type: net.CmdEnumActivityType[among === 'city' ? 'limitRank' : 'kfLimitRank'],
    icon: 'icon/shopping-bags',
    description: `${spending[2]}。积分能换礼，也排名次。`,
    feast: 'rose',
    race: { among, stat: POINTS, best: scaled(GOOD_A_DAY[spending[0]]!, spending[1]) },
    ownStats: [POINTS],
    tables: tablesOf(i, spending, among === 'towns'),
  });

/** While no clothes are on sale people of the city carry home what they can, and those of all towns in turn. */
export const plans = [...CITY.map(plan('city')), ...ALL_TOWNS.map(plan('towns'))].map(inTurn);
