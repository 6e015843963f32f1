/*
 * Makes a wish tree plan for each of four editions. An edition brings its suits, mood and words,
 * while tasks, gifts and the common prizes are the same for them all. tablesOf joins the two, and
 * prizesOf looks up the pieces of both suits in the wardrobe to build the prize list. The key of
 * an edition becomes the plan's key and also asks weekOf for its time.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { A_DAY, A_WEEK, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { LimitPrizeRef, LimitRefs } from '@/game/view/limitLottery/limitRules';
import { PIECES } from '../../ref/clothes/wardrobe';
import type { Plan } from '../activities';
import { item } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';
import type { Stats } from '../stats';

const { DIAMONDS, GOLD, LimitLotteryRing: RING } = eCURRENCY_INITIAL_TYPE;
const rings = (count: number) => item(RING, count);

/**
 * The woman's suit has to stand first, since prizesOf tells the two apart by position alone.
 * farewell may be left out, as two editions do.
 */
type Edition = Pick<Plan, 'name' | 'feast' | 'farewell'> & {
  suits: [woman: number, man: number];
  mood: string;
  words: string;
};

const EDITIONS: Record<string, Edition> = {
  'wish-snow': {
    name: '雪地上两行脚印',
    feast: 'snow',
    suits: [508015, 508051],
    mood: 'snow',
    words: '挂在枝头，冻硬了。摘的时候，先哈口气。',
    farewell: '雪人到家了，来信说路上顺利，就是越走越瘦。它问，明年还站老地方，行不行？',
  },
  'wish-moon': {
    name: '月亮不在家',
    feast: 'starry',
    suits: [508024, 508082],
    mood: 'moonless',
    words: '它出门了，衣柜没锁。穿完记得挂回去。',
    farewell: '关灯那一刻钟，一共踩了四十一只脚，说了四十三声对不起。多出来的两声，是对着猫说的。',
  },
  'wish-stage': {
    name: '开演前三分钟',
    feast: 'rose',
    suits: [508010, 508064],
    mood: 'stage',
    words: '后台乱成一团。你只管伸手，抓到哪件是哪件。',
  },
  'wish-water': {
    name: '水边借来的',
    feast: 'lotus',
    suits: [508042, 508049],
    mood: 'water',
    words: '如意环漂在水上，鱼钻过去，算它也许过了。',
  },
};

/** In a thousand wishes: the whole suit, all its pieces together, and what comes otherwise. */
const SUIT = 10;
/**
 * The thousand is counted for one of the two suits: 10 + 90, and 900 from COMMON. The full table
 * adds up to 1100, because it holds the clothes of both.
 */
const SINGLE = 90;
const COMMON: [reward: string, rate: number, grade: number][] = [
  [item(200044, 1), 50, 4],
  [item(200045, 4), 170, 3],
  [item(200068, 20), 170, 3],
  [item(GOLD, 50), 220, 2],
  [item(200067, 30), 290, 1],
];

/**
 * Lists each suit, then its pieces, then the common things. Clothes are marked male or not; the
 * common rows have no such mark.
 */
function prizesOf(suits: Edition['suits']): LimitPrizeRef[] {
  const clothes = suits.flatMap((suitId, i): Omit<LimitPrizeRef, 'refId'>[] => {
    // The pieces share SINGLE evenly, so a suit of nine gives 90 / 9 = 10 each. A suit without
    // pieces adds no rows here, and its 90 would be missing from the thousand.
    const pieces = PIECES.filter(({ suit }) => suit === suitId);
    const male = i === 1;
    return [
      { male, reward: `20_${suitId}_1`, rate: SUIT, grade: 5, instead: rings(10) },
      ...pieces.map(({ id }) => ({
        ...{ male, reward: `5_${id}_1`, rate: SINGLE / pieces.length, grade: 4, instead: rings(2) },
      })),
    ];
  });
  // Numbers are given last, over the joined list. A piece added to a suit in the wardrobe
  // therefore moves the numbers of the rows after it.
  return [...clothes, ...COMMON.map(([reward, rate, grade]) => ({ reward, rate, grade }))].map((prize, i) => ({
    ...prize,
    refId: i + 1,
  }));
}

/**
 * reward is a count of rings, made into a reward text in tablesOf. A way of 0 means there is
 * nowhere to go.
 */
type Task = [desc: string, stat: keyof Stats, targetValue: number, reward: number, resetType: number, way: Way | 0];

/**
 * loginDays is used with two resets: one day counted daily, and three and five days counted over
 * the whole time.
 */
const TASKS: Task[] = [
  ['今天来看看树', 'loginDays', 1, 2, A_DAY, 0],
  ['在许愿树许愿1次', 'wishes', 1, 1, A_DAY, Way.DIAMOND_WISH],
  ['处理店铺里的事件3次', 'shopEvents', 3, 1, A_DAY, Way.LeafEvent],
  ['举办庆典2次', 'celebrations', 2, 1, A_DAY, Way.MARKETING_VIEW],
  ['活动期间登录3天', 'loginDays', 3, 3, IN_ALL, 0],
  ['活动期间登录5天', 'loginDays', 5, 5, IN_ALL, 0],
  ['拜访名士15次', 'farVisits', 15, 3, IN_ALL, 71],
  ['在商城购买商品8次', 'goodsBought', 8, 3, IN_ALL, Way.Diamond_Shop],
];

/**
 * Paid with a cost or with a product, never both here; the first gift has neither and comes back
 * daily.
 */
type Gift = [name: string, reward: string, cost: string, resetType: number, limit: number, productId?: number];

const GIFTS: Gift[] = [
  ['漂来的一只环', rings(1), '', A_DAY, 1],
  ['三只一串', rings(3), item(DIAMONDS, 300), A_DAY, 3],
  ['浅水里摸的', `${rings(5)},${item(DIAMONDS, 300)}`, '', A_WEEK, 2, 451],
  ['一网都是', `${rings(25)},${item(DIAMONDS, 1500)}`, '', A_WEEK, 2, 452],
  ['把河也搬来', `${rings(60)},${item(DIAMONDS, 3400)}`, '', IN_ALL, 1, 453],
];

/**
 * The words of an edition go into the config row and serve as the plan's description too. A way of
 * 0 becomes an empty targetLocation instead of the text "0".
 */
const tablesOf = ({ suits, mood, words }: Edition): LimitRefs => ({
  limitLotteryConfigRef: [{ refId: 1, suitIds: suits, mood, words, price: item(DIAMONDS, 120) }],
  limitLotteryPrizeRef: prizesOf(suits),
  limitLotteryTaskRef: TASKS.map(([desc, stat, targetValue, reward, resetType, way], i) => ({
    ...{ refId: i + 1, desc, stat, targetValue, resetType, reward: rings(reward) },
    targetLocation: way ? String(way) : '',
  })),
  limitLotteryGiftRef: GIFTS.map(([name, reward, cost, resetType, limit, productId], i) => ({
    ...{ refId: i + 1, name, reward, cost, resetType, limit, productId },
  })),
});

/** For a week the wish tree stands elsewhere, and one great suit hangs in it. */
export const plans = Object.entries(EDITIONS).map(
  ([key, edition]): Plan<LimitRefs> => ({
    key,
    type: net.CmdEnumActivityType.LimitLottery,
    name: edition.name,
    description: edition.words,
    farewell: edition.farewell,
    icon: 'icon/ring',
    way: Way.LimitLotteryRing,
    feast: edition.feast,
    fnId: eOpenRefId.LimitLottery,
    isMain: true,
    ...weekOf(key),
    claims: 0,
    tables: tablesOf(edition),
  }),
);
