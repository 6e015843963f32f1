/*
 * Builds the calendar plans of the clothing feasts, one for each key of FEASTS. The tables of
 * works, goods, gifts, stages, ranks and lots are shared by all feasts, and tablesOf joins them
 * with a feast's own suits, action, title and words. Coupons tie the tables together: tasks and
 * gifts hand them out, the shop and the action take them. SCORE is the common measure of stages,
 * ranks and the city race. All of it is computed once, when the module loads, so a feast without
 * suits or a task without its work stops the import.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { type ClothingRefs, type ClothingTaskRef, SCORE } from '@/game/view/normalClothing/clothingRules';
import { FEAST_SUITS } from '../../ref/clothes/feastSuits';
import { PIECES } from '../../ref/clothes/wardrobe';
import type { Plan } from '../activities';
import { diamonds, gold, item } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';
import type { Stats } from '../stats';
import { FEAST_WORDS, type FeastWords } from '../words/clothingFeasts';

const { NORMAL_CLOTHING_COIN } = eCURRENCY_INITIAL_TYPE;
/**
 * Rewards and prices share this cell form, so tasks, gifts, shop and action all follow a change of
 * the currency here.
 */
const coupons = (count: number) => item(NORMAL_CLOTHING_COIN, count);
/**
 * A cell still without its count, which the users append: `${COINS}_5` gives '1_200011_5'.
 */
const COINS = '1_200011';

/** How much is asked for, and where it is done. */
const WORKS: Partial<Record<keyof Stats, [targetValue: number, way: eGetWayType | 0]>> = {
  loginDays: [3, 0],
  workersHired: [20, 144],
  farVisits: [20, eGetWayType.Global_Talent],
  shopExtensions: [3, 142],
  livesSold: [5, 27],
  celebrations: [5, eGetWayType.MARKETING_VIEW],
  shopEvents: [10, eGetWayType.LeafEvent],
  goodsBought: [5, eGetWayType.Diamond_Shop],
  itemsUsed: [10, eGetWayType.BAG],
  blessings: [3, eGetWayType.ADGodBless],
  manorFurnitureMade: [5, eGetWayType.ManorMake],
  talentTrainings: [30, eGetWayType.TALENT],
  talentRecruits: [10, eGetWayType.TalentRecruit],
  flowersGiven: [5, 45],
  basketsGiven: [2, 2],
  soulmateGifts: [5, 63],
  stages: [3, 3],
  wishes: [5, eGetWayType.DIAMOND_WISH],
  arenaWins: [5, 36],
  arenaLosses: [3, 36],
};
/**
 * Every task pays the same 100 coupons, ten times the cost that tablesOf sets for the action.
 */
const FOR_A_WORK = coupons(100);

/**
 * Gets one entry of a feast's tasks, stat first and words second. The refId comes from the
 * position, so reordering the tasks in FEAST_WORDS renumbers them.
 */
const taskOf = ([stat, words]: [string, string], i: number): ClothingTaskRef => {
  // The cast and the "!" silence the compiler: a stat that WORKS lacks throws here, so add it
  // there before using it in a feast's words.
  const [targetValue, way] = WORKS[stat as keyof Stats]!;
  // With a string as pattern, replace fills in only the first {0}; words that name the number
  // twice would keep the second one.
  const desc = words.replace('{0}', `${targetValue}`);
  // The target goes out as text: 20 for workersHired comes with '144', while the 0 of loginDays
  // turns into an empty string instead of '0'.
  return { refId: i + 1, desc, stat, targetValue, reward: FOR_A_WORK, targetLocation: way ? `${way}` : '' };
};

/** The suits' own pieces follow them in the shop. */
const GOODS: [reward: string, cost: number, resetType: number, limit: number][] = [
  [diamonds(50), 80, A_DAY, 2],
  [gold(120), 50, A_DAY, 3],
  [`${COINS}_5`, 30, A_DAY, 5],
  ['1_209001_5', 60, IN_ALL, 6],
];

/**
 * Costs are whole cells here, mostly in diamonds, unlike GOODS, where a cost is a bare number that
 * tablesOf turns into coupons.
 */
const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number][] = [
  ['每日问候', coupons(30), '', A_DAY, 1],
  ['盛会小礼包', `${coupons(60)},${COINS}_2`, diamonds(60), A_DAY, 3],
  ['盛会大礼包', `${coupons(320)},${gold(100)}`, diamonds(280), IN_ALL, 5],
  ['满柜豪礼包', `${coupons(1000)},1_209001_10`, diamonds(800), IN_ALL, 2],
];

/**
 * Targets are totals of SCORE in rising order. Each stage takes its text from the feast's deeds by
 * position, so a sixth stage needs a sixth deed in every feast.
 */
const STAGES: [targetValue: number, reward: string][] = [
  [200, `${COINS}_3`],
  [400, diamonds(40)],
  [600, gold(100)],
  [800, diamonds(80)],
  [1000, `${diamonds(100)},1_209001_10`],
];

/**
 * Both ends of a range count, and the ranges join without gap or overlap from 1 to 100. The row
 * that starts at 1 is also the one that gets the feast's title.
 */
const RANKS: [rank1: number, rank2: number, reward: string][] = [
  [1, 1, `${diamonds(1000)},1_209001_40`],
  [2, 3, `${diamonds(700)},1_209001_30`],
  [4, 10, `${diamonds(400)},1_209001_20`],
  [11, 30, `${diamonds(200)},1_209001_10`],
  [31, 100, `${diamonds(80)},1_209001_5`],
];

/**
 * The weights add up to 100, so each reads as a percentage: 7 is 7 in 100. Balance a change to one
 * with another to keep that.
 */
const LOTS: [reward: string, weight: number][] = [
  [`${COINS}_1`, 50],
  [gold(10), 25],
  [diamonds(10), 16],
  ['1_209001_1', 7],
  [diamonds(100), 2],
];

/** A piece costs the more, the more stars its suit has. */
const piecesOf = (suitId: number) =>
  PIECES.filter(({ suit }) => suit === suitId).map(({ id, stars }): (typeof GOODS)[number] => [
    `${net.CmdItemType.clothing}_${id}_1`,
    20 * stars,
    IN_ALL,
    1,
  ]);

/**
 * What sets one feast apart from the others; the name, icon and way go into the plan, the rest
 * into its tables.
 */
interface Feast extends Pick<Plan, 'name' | 'icon' | 'way'> {
  action: string;
  scoreName: string;
  /** What the action brings to the scene hangs in the air. */
  isHigh?: boolean;
  /**
   * Item id of a title for the first place, added to the usual reward. Without it the reward stays
   * as RANKS has it.
   */
  title?: number;
}

/**
 * Keyed by FEAST_WORDS, so the compiler asks for an entry here for each feast that has words, and
 * the other way round.
 */
const FEASTS: Record<keyof typeof FEAST_WORDS, Feast> = {
  spring: {
    ...{ name: '春日花市', icon: 'icon/cherry-blossom', way: eGetWayType.ClothingSpring },
    ...{ action: '赏花', scoreName: '花开度' },
  },
  lantern: {
    ...{ name: '灯火长街', icon: 'icon/red-paper-lantern', way: eGetWayType.ClothingLantern, title: 1900047 },
    ...{ action: '点灯', scoreName: '灯火', isHigh: true },
  },
  harbour: {
    ...{ name: '海港夏日', icon: 'icon/sailboat', way: eGetWayType.ClothingHarbour },
    ...{ action: '踏浪', scoreName: '浪花' },
  },
  moon: {
    ...{ name: '月满桂香', icon: 'icon/full-moon', way: eGetWayType.ClothingMoon },
    ...{ action: '赏月', scoreName: '月色' },
  },
  rose: {
    ...{ name: '玫瑰花园', icon: 'icon/rose', way: eGetWayType.ClothingRose },
    ...{ action: '采花', scoreName: '花香' },
  },
  starry: {
    ...{ name: '星河之夜', icon: 'icon/glowing-star', way: eGetWayType.ClothingStarry },
    ...{ action: '观星', scoreName: '星光', isHigh: true },
  },
  snow: {
    ...{ name: '初雪小城', icon: 'icon/snowflake', way: eGetWayType.ClothingSnow },
    ...{ action: '堆雪人', scoreName: '雪意' },
  },
  newyear: {
    ...{ name: '新岁欢歌', icon: 'icon/fireworks', way: eGetWayType.ClothingNewYear },
    ...{ action: '放烟花', scoreName: '年味', isHigh: true },
  },
};

/**
 * Row numbers follow position. The shop puts the pieces first, so a feast whose suits have 12
 * pieces gives diamonds(50) the refId 13, and a change of suits shifts the numbers of the common
 * goods. For the lantern feast the first rank's reward ends in ',1_1900047_1'.
 */
const tablesOf = (
  { way, action, scoreName, title, isHigh = false }: Feast,
  { tasks, deeds }: FeastWords,
): ClothingRefs => ({
  normalClothingConfigRef: [{ suitIds: FEAST_SUITS[way]!, cost: coupons(10), action, scoreName, isHigh }],
  normalClothingTaskRef: Object.entries(tasks).map(taskOf),
  normalClothingShopRef: [...FEAST_SUITS[way]!.flatMap(piecesOf), ...GOODS].map(
    ([reward, cost, resetType, limit], i) => ({
      refId: i + 1,
      reward,
      cost: coupons(cost),
      resetType,
      limit,
    }),
  ),
  normalClothingGiftRef: GIFTS.map(([name, reward, cost, resetType, limit], i) => ({
    refId: i + 1,
    name,
    reward,
    cost,
    resetType,
    limit,
  })),
  normalClothingStageRef: STAGES.map(([targetValue, reward], i) => ({
    refId: i + 1,
    stat: SCORE,
    targetValue,
    reward,
    text: deeds[i]!,
  })),
  normalClothingRankRef: RANKS.map(([rank1, rank2, reward]) => ({
    stat: SCORE,
    rank1,
    rank2,
    reward: title && rank1 === 1 ? `${reward},1_${title}_1` : reward,
  })),
  normalClothingUseRef: LOTS.map(([reward, weight]) => ({ reward, weight })),
});

/** A feast a week, each with its own clothes. */
export const plans = (Object.keys(FEASTS) as (keyof typeof FEASTS)[]).map((feast): Plan<ClothingRefs> => {
  const { name, icon, way } = FEASTS[feast];
  const words = FEAST_WORDS[feast];
  // The feast's key serves as plan key, as feast and as the name given to weekOf, so it has to
  // match there too. Fields from weekOf win over those written above it.
  return {
    key: feast,
    type: net.CmdEnumActivityType.ClothingActivity,
    name,
    icon,
    description: `${words.tale}攒盛会券，换整套新衣裳。`,
    farewell: words.farewell,
    way,
    feast,
    isMain: true,
    race: { among: 'city', stat: SCORE, best: 250 },
    ...weekOf(feast),
    ownStats: [SCORE],
    tables: tablesOf(FEASTS[feast], words),
  };
});
