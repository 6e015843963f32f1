import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { type ClothingRefs, SCORE } from '@/game/view/normalClothing/clothingRules';
import { FEAST_SUITS } from '../../ref/clothes/feastSuits';
import { PIECES } from '../../ref/clothes/wardrobe';
import type { Plan } from '../activities';
import { diamonds, gold, item } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';
import type { Stats } from '../stats';

const { NORMAL_CLOTHING_COIN } = eCURRENCY_INITIAL_TYPE;
const coupons = (count: number) => item(NORMAL_CLOTHING_COIN, count);
const COINS = '1_200011';

const TASKS: [desc: string, stat: keyof Stats, targetValue: number, reward: number, way: eGetWayType | 0][] = [
  ['活动期间登录小城3天', 'loginDays', 3, 80, 0],
  ['招募20位员工', 'workersHired', 20, 60, 144],
  ['拜访名士20次', 'farVisits', 20, 100, eGetWayType.Global_Talent],
  ['扩建店铺3次', 'shopExtensions', 3, 60, 142],
  ['上街带货5场', 'livesSold', 5, 100, 27],
  ['举办庆典5次', 'celebrations', 5, 80, eGetWayType.MARKETING_VIEW],
  ['处理店铺里的事件10次', 'shopEvents', 10, 80, eGetWayType.LeafEvent],
  ['在商城购买商品5次', 'goodsBought', 5, 60, eGetWayType.Diamond_Shop],
  ['使用背包里的道具10次', 'itemsUsed', 10, 60, eGetWayType.BAG],
  ['接受神明赐福3次', 'blessings', 3, 60, eGetWayType.ADGodBless],
  ['制作庄园家具5件', 'manorFurnitureMade', 5, 60, eGetWayType.ManorMake],
];

/** The suits' own pieces follow them in the shop. */
const GOODS: [reward: string, cost: number, resetType: number, limit: number][] = [
  [diamonds(50), 80, A_DAY, 2],
  [gold(120), 50, A_DAY, 3],
  [`${COINS}_5`, 30, A_DAY, 5],
  ['1_209001_5', 60, IN_ALL, 6],
];

const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number][] = [
  ['每日问候', coupons(30), '', A_DAY, 1],
  ['新衣小礼包', `${coupons(60)},${COINS}_2`, diamonds(60), A_DAY, 3],
  ['新衣大礼包', `${coupons(320)},${gold(100)}`, diamonds(280), IN_ALL, 5],
  ['满柜豪礼包', `${coupons(1000)},1_209001_10`, diamonds(800), IN_ALL, 2],
];

const STAGES: [targetValue: number, reward: string][] = [
  [200, `${COINS}_3`],
  [400, diamonds(40)],
  [600, gold(100)],
  [800, diamonds(80)],
  [1000, `${diamonds(100)},1_209001_10`],
];

const RANKS: [rank1: number, rank2: number, reward: string][] = [
  [1, 1, `${diamonds(1000)},1_209001_40`],
  [2, 3, `${diamonds(700)},1_209001_30`],
  [4, 10, `${diamonds(400)},1_209001_20`],
  [11, 30, `${diamonds(200)},1_209001_10`],
  [31, 100, `${diamonds(80)},1_209001_5`],
];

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

type Feast = Pick<Plan, 'name' | 'icon'> & {
  suits: [woman: number, man: number];
  action: string;
  scoreName: string;
  title?: number;
};

const FEASTS: Record<string, Feast> = {
  spring: {
    name: '春日花市',
    icon: 'icon/cherry-blossom',
    suits: FEAST_SUITS.spring,
    action: '赏花',
    scoreName: '花开度',
  },
  lantern: {
    name: '灯火长街',
    icon: 'icon/red-paper-lantern',
    suits: FEAST_SUITS.lantern,
    action: '点灯',
    scoreName: '灯火',
    title: 1900047,
  },
  harbour: { name: '海港夏日', icon: 'icon/sailboat', suits: FEAST_SUITS.harbour, action: '踏浪', scoreName: '浪花' },
  moon: { name: '月满桂香', icon: 'icon/full-moon', suits: FEAST_SUITS.moon, action: '赏月', scoreName: '月色' },
  rose: { name: '玫瑰花园', icon: 'icon/rose', suits: FEAST_SUITS.rose, action: '采花', scoreName: '花香' },
  starry: { name: '星河之夜', icon: 'icon/glowing-star', suits: FEAST_SUITS.starry, action: '观星', scoreName: '星光' },
  snow: { name: '初雪小城', icon: 'icon/snowflake', suits: FEAST_SUITS.snow, action: '堆雪人', scoreName: '雪意' },
  newyear: {
    name: '新岁欢歌',
    icon: 'icon/fireworks',
    suits: FEAST_SUITS.newyear,
    action: '放烟花',
    scoreName: '年味',
  },
};

const tablesOf = ({ suits, action, scoreName, title }: Feast): ClothingRefs => ({
  normalClothingConfigRef: [{ suitIds: suits, action, cost: coupons(10), scoreName }],
  normalClothingTaskRef: TASKS.map(([desc, stat, targetValue, reward, way], i) => ({
    refId: i + 1,
    desc,
    stat,
    targetValue,
    reward: coupons(reward),
    targetLocation: way ? String(way) : '',
  })),
  normalClothingShopRef: [...suits.flatMap(piecesOf), ...GOODS].map(([reward, cost, resetType, limit], i) => ({
    refId: i + 1,
    reward,
    cost: coupons(cost),
    resetType,
    limit,
  })),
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
export const plans = Object.entries(FEASTS).map(
  ([feast, plan]): Plan<ClothingRefs> => ({
    key: feast,
    type: net.CmdEnumActivityType.ClothingActivity,
    name: plan.name,
    icon: plan.icon,
    description: '完成任务收集新衣券，换下整套新衣裳。',
    way: eGetWayType.NormalClothing,
    feast,
    isMain: true,
    race: { among: 'city', stat: SCORE, best: 210 },
    ...weekOf(feast),
    ownStats: [SCORE],
    tables: tablesOf(plan),
  }),
);
