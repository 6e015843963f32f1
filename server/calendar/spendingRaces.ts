/*
 * Builds ten races in which spending earns points, five within the city and five among all towns.
 * A `Line` holds what differs between them: words, place and the kind of spending that counts.
 * `tablesOf` combines it with the shared parcels, presents, stages and exchange, and `plan` wraps
 * the tables with a key, a type and the race settings. City plans come first in the joined list,
 * and `inTurn` is mapped over it last.
 */
import { net } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item, eGetWayType as Way } from '@/data/constants';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import {
  CHARGED,
  type ConsumePlaceRef,
  type ConsumeRefs,
  type ConsumeTypeRef,
  POINTS,
} from '@/game/view/kfLimitRank/consumeRules';
import { PIECES } from '../../ref/clothes/wardrobe';
import { item } from '../activities/rewardCells';
import { scaled } from '../contests';
import { DIAMONDS_A_YUAN } from '../purchases';
import { GOOD_A_DAY } from '../race/good';
import { PEOPLE, type Places, TEAMS } from '../race/plans';
import { inTurn } from '../race/turns';
import type { Stats } from '../stats';

/** What anybody may buy: the first five of `GOODS` items of a race. */
const PARCELS: [amount: number, diamonds: number][] = [
  [10, 30],
  [5, 120],
  [4, 300],
  [2, 680],
  [1, 880],
];
/**
 * Each race owns ten ids and its parcels fill the first five. The presents sit at 208026 to
 * 208028, in the spare half of the first block, so a sixth parcel would take the id of a present.
 */
const GOODS = 10;
const FIRST_PARCEL = 208021;
/** Presents for whoever passes by, or pays so many yuan on a day. */
const PRESENTS: [refId: number, yuan: number][] = [
  [208026, 0],
  [208027, 6],
  [208028, 30],
];
/** What a present brings. */
const GIFT_POINTS = 50;

/** Nothing that makes partners stronger: who spends most would be the strongest. */
const EXCHANGE: [reward: string, cost: number, count: number][] = [
  ['1_200011_1', 100, 20],
  ['1_200068_5', 150, 20],
  ['1_209001_2', 200, 20],
  ['1_200012_4', 500, 5],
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

/**
 * Rewards for one's own points, whatever the place in the ranking.
 */
const STAGES: [targetValue: number, reward: string][] = [
  [100, '1_100005_60'],
  [500, '1_100002_10,1_100005_80'],
  [1500, '1_100002_15,1_200011_3'],
  [3000, '1_100002_20,1_200012_5'],
  [5000, '1_100002_30,1_200012_10'],
];

/**
 * `maxRank` repeats the lower end of the band. Without `by` the rows rank people; with 'town' they
 * rank towns.
 */
const places = (rows: Places, by?: PlaceRef['by']): ConsumePlaceRef[] =>
  rows.map(([rank1, rank2, reward]) => ({ stat: POINTS, by, rank1, rank2, maxRank: rank2, reward }));

/** How somebody gets points: what is counted, for how many, in words, and where it is done. */
type Spending = [counts: keyof Stats, worth: number, rule: string, way: Way, action: string];
/**
 * Shared by a city race and a race of towns, as is the next one. The rule states the worth in
 * words, so change both together.
 */
const DIAMONDS: Spending = ['diamondsSpent', 1, '每花1钻石，得1积分', Way.Diamond_Shop, '去逛街'];
/**
 * Five recruits make 600 points, enough for the second stage at 500.
 */
const RECRUITS: Spending = ['talentRecruits', 120, '每招募1次，得120积分', Way.TalentRecruit, '去招募'];

/**
 * Text and settings of one race. `tale` ends with its own full stop and the rule of `spending` has
 * none, because the description is the two joined with a full stop after.
 */
interface Line {
  name: string;
  fnId: eOpenRefId;
  way: Way;
  spending: Spending;
  /** Where it is run: a name of `art/scenery/races/spendingPlaces.ts`. */
  place: string;
  feast: string;
  tale: string;
  farewell: string;
}
/**
 * The order matters: it sets the number in the key, the pair of suits and the block of parcel ids.
 */
const CITY: Line[] = [
  {
    name: '拎不动了',
    fnId: eOpenRefId.limitTimeConsume1,
    way: Way.LIMIT_TIME_CONSUME_1,
    spending: DIAMONDS,
    place: 'arcade',
    feast: 'rose',
    tale: '两只手拎满了，头上还能顶。走得最慢的，买得最多。',
    farewell: '手松开了，袋子都到家了。',
  },
  {
    name: '钱袋响了',
    fnId: eOpenRefId.limitTimeConsume2,
    way: Way.LIMIT_TIME_CONSUME_2,
    spending: ['coinsOpened', 40, '每打开1串铜钱，得40积分', Way.BAG, '开铜钱'],
    place: 'mint',
    feast: 'newyear',
    tale: '铜钱攒久了，自己会响。拆开一串，半条街探头问是谁。',
    farewell: '钱袋安静了。最底下那枚，还想再响一声。',
  },
  {
    name: '门槛踩平',
    fnId: eOpenRefId.limitTimeConsume3,
    way: Way.LIMIT_TIME_CONSUME_3,
    spending: RECRUITS,
    place: 'doorstep',
    feast: 'spring',
    tale: '来应聘的一拨接一拨，门槛中间踩出个弯。木匠说先别修。',
    farewell: '门槛凉下来了。那个弯还在，脚一放就对。',
  },
  {
    name: '树听累了',
    fnId: eOpenRefId.limitTimeConsume4,
    way: Way.LIMIT_TIME_CONSUME_4,
    spending: ['wishes', 120, '每许愿1次，得120积分', Way.DIAMOND_WISH, '去许愿'],
    place: 'tree',
    feast: 'starry',
    tale: '许愿树听了一天，站着就睡着了。小声说，它梦里也记。',
    farewell: '树醒了，问最后那句是谁说的。',
  },
  {
    name: '翻箱倒柜',
    fnId: eOpenRefId.limitTimeConsume5,
    way: Way.limitTimeConsume5,
    spending: ['itemsUsed', 20, '每用掉1件道具，得20积分', Way.BAG, '翻背包'],
    place: 'attic',
    feast: 'caravan',
    tale: '本来找把伞，翻出一只兔子灯。翻都翻出来了，用掉吧。',
    farewell: '都放回去了。伞又找不到了。',
  },
];
/**
 * Counted from the start again, so its first race has type 1 and the first pair of suits, just
 * like the first race of the city.
 */
const ALL_TOWNS: Line[] = [
  {
    name: '九城大采购',
    fnId: eOpenRefId.kfLimitRank1,
    way: Way.KfLimitRank1,
    spending: DIAMONDS,
    place: 'quay',
    feast: 'harbour',
    tale: '九座城的船靠在一个码头。吃水最深的那条，得是咱们的。',
    farewell: '船解了缆，浮上来一截，松了口气。',
  },
  {
    name: '九城抢人',
    fnId: eOpenRefId.kfLimitRank2,
    way: Way.KfLimitRank2,
    spending: RECRUITS,
    place: 'landing',
    feast: 'rose',
    tale: '九城的气球一起落地，人还没站稳，行李先被接走了。',
    farewell: '气球收了。有两位说，其实不急着走。',
  },
  {
    name: '隔墙有耳',
    fnId: eOpenRefId.kfLimitQingBao,
    way: Way.kfLimitQingBao,
    spending: ['intelligenceSpent', 1, '每用掉1份情报，得1积分', Way.TALENT, '去点光环'],
    place: 'lane',
    feast: 'moon',
    tale: '墙那边说的话，月亮门全听见了。情报别捂着，捂久了就不新鲜。',
    farewell: '月亮门闭上眼了。没睡。',
  },
  {
    name: '便宜三文',
    fnId: eOpenRefId.kfLimitShihui,
    way: Way.kfLimitShihui,
    spending: ['goldSpent', 1, '每花1金元宝，得1积分', Way.Diamond_Shop, '去逛街'],
    place: 'scales',
    feast: 'harvest',
    tale: '隔壁街便宜三文。鞋底磨掉五文，也得去。',
    farewell: '秤收起来了。三文钱还在兜里，热的。',
  },
  {
    name: '一算就买',
    fnId: eOpenRefId.kfLimitHeSuan,
    way: Way.kfLimitHeSuan,
    spending: ['goodsBought', 20, '每买1件商品，得20积分', Way.Diamond_Shop, '去逛街'],
    place: 'abacus',
    feast: 'lotus',
    tale: '算盘一响，件件都划算。算到最后，钱袋不说话了。',
    farewell: '算珠归了位。有一颗，自己又拨了一下。',
  },
];
/**
 * Serves only to number the parcels, across both lists. 九城大采购 has index 5, so its parcels are
 * 208021 + 50 = 208071 to 208075. A line added to `CITY` would move those of all towns by ten.
 */
const LINES = [...CITY, ...ALL_TOWNS];

/**
 * `i` is the place within the line's own list, not in `LINES`. The type i + 1 links the race row,
 * the spending row and the exchange rows, so it has to be the same in all three.
 */
function tablesOf(line: Line, i: number, isOfTowns: boolean): ConsumeRefs {
  const [counts, worth, rule, way, action] = line.spending;
  const type: ConsumeTypeRef = { type: i + 1, counts, worth, rule, way, action };
  // A piece of three stars costs 3 × 150 = 450 points and can be taken once. A sixth line needs a
  // sixth pair in `SUITS`; the `!` hides a missing one from the compiler.
  const clothes = PIECES.filter(({ suit }) => SUITS[i]!.includes(suit)).map(({ id, stars }): (typeof EXCHANGE)[0] => [
    `${net.CmdItemType.clothing}_${id}_1`,
    stars * STAR,
    1,
  ]);
  // A parcel scores as many points as it costs diamonds. A present without a sum in yuan asks for
  // one login day, the others for that sum turned into diamonds, and its refId is also the id of
  // the item it brings. Clothes are sorted ahead of the exchange goods. Town rewards take the
  // first three bands of `TEAMS`, and spreading `false` adds nothing for a city race.
  return {
    kfLimitRankRef: [{ type: i + 1, title: '积分', resources: line.place, stat: POINTS, way, action }],
    kfLimitRankTypeRef: [type],
    kfLimitRankShopRef: [
      ...PARCELS.map(([amount, diamonds], j) => ({
        ...{ refId: FIRST_PARCEL + LINES.indexOf(line) * GOODS + j, amount },
        ...{ score: diamonds, price: `1_${Item.DIAMONDS}_${diamonds}`, vipExp: 0 },
      })),
      ...PRESENTS.map(([refId, yuan]) => ({
        ...{ refId, amount: 1, score: GIFT_POINTS, price: '', vipExp: yuan * DIAMONDS_A_YUAN },
        ...(yuan ? { stat: CHARGED, targetValue: yuan * DIAMONDS_A_YUAN } : { stat: 'loginDays', targetValue: 1 }),
        reward: item(refId, 1),
      })),
    ],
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

/**
 * Returns a mapper for one of the two lists. `among` goes into the key, as in consume-city-1 and
 * consume-towns-1, because the numbers repeat between the lists.
 */
const plan = (among: 'city' | 'towns') => (line: Line, i: number) => {
  const { name, fnId, way, spending, tale, feast, farewell } = line;
  // `best` scales a good day's count by the worth of the spending, so that it is measured in
  // points like the ranking. `GOOD_A_DAY` needs an entry for each stat counted here.
  return {
    ...{ name, fnId, way, feast, farewell },
    key: `consume-${among}-${i + 1}`,
    type: net.CmdEnumActivityType[among === 'city' ? 'limitRank' : 'kfLimitRank'],
    icon: 'icon/shopping-bags',
    description: `${tale}${spending[2]}。`,
    race: { among, stat: POINTS, best: scaled(GOOD_A_DAY[spending[0]]!, spending[1]) },
    ownStats: [POINTS, CHARGED],
    tables: tablesOf(line, i, among === 'towns'),
  };
};

/** While no clothes are on sale people of the city carry home what they can, and those of all towns in turn. */
export const plans = [...CITY.map(plan('city')), ...ALL_TOWNS.map(plan('towns'))].map(inTurn);
