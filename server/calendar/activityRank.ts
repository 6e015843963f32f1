/*
 * Builds the plans for a week of daily contests: a main plan for the whole week, with the turning
 * table, its shops and its rewards for paying and spending, and seven races of one day each. All
 * of it is put together once, when the module loads, from the lists below. The daily goals hand
 * out the meal tickets that the main plan names as its points, which ties the races to the table.
 * Rows are matched and numbered by their position, so moving one changes its refId or pairs it
 * with another day.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eGetWayType as Way } from '@/data/constants';
import {
  type ContestDayRef,
  type ContestRefs,
  type DishRef,
  TURN_POINTS,
  TURNS,
} from '@/game/view/activityRank/contestRules';
import { A_DAY } from '@/game/view/dynamicActivity/activityRules';
import type { Plan } from '../activities';
import { cloth, coins, diamonds, glaze, gold, hours, item, stardust, suit, tickets } from '../activities/rewardCells';
import { after } from '../activities/turns';
import { weekOf } from '../activities/weeks';
import { type Places, race } from '../race/plans';
import type { Stats } from '../stats';
import { readWords } from '../words';

const { MEAL_TICKET } = eCURRENCY_INITIAL_TYPE;
/** Each of them turns the table once. */
const meals = (count: number) => item(MEAL_TICKET, count);

/** What is counted on each day, and what is handed out for the next one. */
const CONTESTS: [icon: string, stat: keyof Stats, way: Way, targets: number[], bag: string][] = [
  ['icon/scroll', 'shopEvents', Way.LeafEvent, [3, 8, 15, 25, 35], item(200056, 2)],
  ['icon/basket', 'farmHarvests', Way.FARM, [3, 6, 10, 14, 18], item(200151, 1)],
  ['icon/megaphone', 'livesSold', Way.Bargain, [3, 6, 10, 15, 20], item(200071, 2)],
  ['icon/blue-book', 'talentTrainings', Way.TALENT, [5, 15, 30, 50, 80], item(200023, 1)],
  ['icon/ticket', 'soulmateMeetings', Way.Yuan_You_Tian_Ding, [1, 3, 5, 7, 10], item(200115, 20)],
  ['icon/bone', 'petMeals', Way.PET_LOTTERY, [1, 2, 3, 4], item(100052, 1)],
  ['icon/envelope', 'farVisits', Way.Global_Talent, [1, 3, 5, 7, 10], hours(1)],
];
/**
 * Matched to the targets by position, so this list must be at least as long as the longest list of
 * targets. The contest with four targets simply doesn't use the last entry. The tickets are at
 * positions 1, 3 and 4, so every day offers three of them, 21 in the week.
 */
const GOALS = [meals(1), diamonds(20), meals(1), meals(1), diamonds(20)];

/**
 * First and last place of each range, both included, and the reward. The ranges must join without
 * gaps or overlaps. The first row has to stay the winner's alone, because the letters from FIRST
 * go to that row.
 */
const PLACES: Places = [
  [1, 1, `${diamonds(240)},${gold(200)}`],
  [2, 3, `${diamonds(180)},${gold(150)}`],
  [4, 10, `${diamonds(120)},${gold(100)}`],
  [11, 30, `${diamonds(100)},${gold(60)}`],
  [31, 100, `${diamonds(80)},${gold(30)}`],
];
const TURN_PLACES: Places = [
  [1, 1, gold(600)],
  [2, 3, gold(400)],
  [4, 10, gold(250)],
  [11, 50, gold(120)],
  [51, 100, gold(60)],
];

/**
 * Both suits form one reward, so the dish that has it gives them together. The rates of all dishes
 * add up to 1000, which makes the 8 of this one 0.8 percent of the whole.
 */
const SUITS = [508041, 508075].map(suit).join(',');
/** Round the table, from the player's own bowl on. */
const DISHES: Omit<DishRef, 'refId'>[] = [
  { reward: coins(3), rate: 300, grade: 1, score: 1 },
  { reward: stardust(10), rate: 130, grade: 3, score: 3 },
  { reward: cloth(5), rate: 230, grade: 2, score: 2 },
  { reward: glaze(2), rate: 70, grade: 4, score: 5 },
  { reward: SUITS, rate: 8, grade: 6, score: 20, instead: diamonds(1500) },
  { reward: hours(1), rate: 172, grade: 2, score: 2 },
  { reward: tickets(5), rate: 30, grade: 5, score: 10 },
  { reward: diamonds(60), rate: 60, grade: 4, score: 5 },
];
/**
 * The goals of all seven days bring 21 tickets, enough for the box at 18 turns. The one at 25
 * takes at least four tickets from elsewhere.
 */
const BOXES: [turns: number, reward: string][] = [
  [5, gold(100)],
  [10, tickets(1)],
  [18, diamonds(60)],
  [25, tickets(3)],
];

type Goods = [name: string, text: string, reward: string, cost: string, vip?: number];
/**
 * The costs belong with TENTHS, row by row: 96 is 8 tenths of 120, 84 is 7 tenths and 60 is 5
 * tenths of the same 120. Change a cost and its tenths together.
 */
const GIFTS: Goods[] = [
  ['二号的货', '没人肯要二号。东西一样，便宜两成。', hours(6), diamonds(96)],
  ['掉过地的星屑', '掉过一回，弹起来了。亮没摔掉。', stardust(24), diamonds(84)],
  ['剪剩的半匹', '前半匹做了他俩的喜服。这半匹，喜气还在。', cloth(100), diamonds(60)],
];
/** Of what they are worth. */
const TENTHS = [8, 7, 5];
const SALE: Goods[] = [
  ['靠门那份', '风大货轻，拿稳。', cloth(25), gold(100)],
  ['靠窗那份', '晒了一上午，摸着是暖的。', stardust(8), gold(120), 1],
  ['靠灶那份', '有点锅气，洗洗更亮。', glaze(5), gold(200), 3],
  ['靠着打盹那份', '它没醒。你轻轻拿走。', tickets(1), gold(300), 5],
];
const BASKET = [hours(5), tickets(1), stardust(10), cloth(20), item(208003, 10)].join();
/**
 * The same basket twice, the second with a vip level, so each row has its own refId and its own
 * limit. That limit is the length of FALLING, so there is a price for each purchase: of 300
 * diamonds 180, 150, 120, 90 and 60.
 */
const BASKETS: Goods[] = [
  ['一号的筐', '', BASKET, diamonds(300)],
  ['也是一号的筐', '', BASKET, diamonds(300), 1],
];
/** Tenths of the price, from the first purchase on. */
const FALLING = [6, 5, 4, 3, 2];

const CHARGES: [name: string, yuan: number, reward: string][] = [
  ['多摆双筷子', 6, diamonds(60)],
  ['添把椅子', 30, diamonds(350)],
  ['添两个菜', 98, diamonds(900)],
  ['隔壁也喊来', 198, diamonds(1800)],
];
/**
 * Each step has a reward of its own, so 1000 spent brings 5 + 5 + 10 + 20 = 40 diamonds back.
 * Unlike the rows for charges, these carry a daily resetType.
 */
const CHANGE: [spent: number, reward: string][] = [
  [100, diamonds(5)],
  [300, diamonds(5)],
  [600, diamonds(10)],
  [1000, diamonds(20)],
];

/** Each day has words of its own for whoever was first, and for the others. */
const FIRST = [
  { title: '您坐过的凳子', content: '您一坐，凳子不晃了。老周看了半天，说它是累了，也服了。礼在信里。' },
  { title: '今天没人争第一', content: '第一是您。他俩商量了一夜，谁当第二还没商量好。礼在信里，先拿着。' },
  { title: '账单没您的份', content: '您第一。账单两个人抢着付，抢破了一个角。您只管吃，礼在信里。' },
];
/**
 * {0} stands for the place. The row's position and the day choose the letter together: the four
 * rows after the winner's get four different ones, and each row moves on by one letter the next
 * day.
 */
const PLACED = [
  { title: '榜上有您', content: '第{0}名。榜贴在面馆门口，溅了滴汤，正好替您的名字描了个圈。' },
  { title: '第{0}碗面', content: '您排第{0}。老周照着榜下面，您那碗多了半勺浇头，说是手抖。' },
  { title: '榜贴歪了', content: '第{0}名。榜贴歪了，您的名字往上翘，看着还要涨。' },
  { title: '念榜的停了一下', content: '您第{0}。念榜的念到您那儿，停下喝了口汤，又念了一遍。' },
];
/**
 * In the first letter {0} is the place; in the second {0} is what was spent and {1} what comes
 * back.
 */
const LETTERS = {
  turns: { title: '一桌人里的第{0}', content: '七天的饭吃完了，碗摞起来比一号高。您那摞，排第{0}。' },
  change: { title: '您的零头', content: '花了{0}，找您{1}。多多一路跑着送来，一路都在响。' },
};

/**
 * The limit is the same for all rows of a list. A row that names no vip level keeps it undefined.
 */
const goods = (rows: Goods[], limit: number) =>
  rows.map(([name, text, reward, cost, vip], i) => ({ refId: i + 1, name, text, reward, cost, limit, vip }));

/** One more than there are contests: then everybody sleeps. */
const DAYS = readWords<Exclude<keyof ContestDayRef, 'refId'> | 'bag' | 'bagText'>('contest');

/**
 * The bag and its text are dropped from the day rows here, because each contest sells them in a
 * gift table of its own.
 */
const tables: ContestRefs = {
  activityRankDayRef: DAYS.map(({ bag: _, bagText: __, ...day }, i) => ({ ...day, refId: i + 1 })),
  activityRankBoxRef: BOXES.map(([targetValue, reward], i) => ({ refId: i + 1, stat: TURNS, targetValue, reward })),
  activityRankDishRef: DISHES.map((dish, i) => ({ ...dish, refId: i + 1 })),
  activityRankTurnRef: TURN_PLACES.map(([rank1, rank2, reward]) => ({
    ...{ stat: TURN_POINTS, rank1, rank2, reward, letter: LETTERS.turns },
  })),
  activityRankGiftRef: goods(GIFTS, 2).map((row, i) => ({ ...row, tenths: TENTHS[i]! })),
  activityRankSaleRef: goods(SALE, 2),
  activityRankDiscountRef: goods(BASKETS, FALLING.length).map(row => ({ ...row, falling: FALLING })),
  activityRankRechargeRef: CHARGES.map(([name, targetValue, reward], i) => ({
    ...{ refId: i + 1, name, stat: 'yuanPaid', targetValue, reward },
  })),
  activityRankConsumeRef: CHANGE.map(([targetValue, reward], i) => ({
    ...{ refId: i + 1, stat: 'diamondsSpent', targetValue, reward, resetType: A_DAY, letter: LETTERS.change },
  })),
};

/**
 * The last row of DAYS is the day without a contest, so it doesn't count as a day that the
 * activity runs.
 */
const week = { ...weekOf('contest'), runs: DAYS.length - 1, claims: 0 };
const look = { way: Way.ActivityRank, fnId: eOpenRefId.activityRank, feast: 'harvest' } as const;

/**
 * The race and the rows of activityRankTurnRef must name the same stat, TURN_POINTS, or the places
 * would be rewarded for something other than what is ranked.
 */
const main: Plan = {
  ...week,
  ...look,
  key: 'contest',
  type: net.CmdEnumActivityType.activityRank,
  name: '明天再比',
  description: '一天比一样。输的请客，顺便定明天比什么。',
  farewellTitle: '坐垫归您',
  farewell:
    '七天，四比四。多出来的一场，两个人都抢着认输。凳子擦干净，还给香满楼门口了。坐垫上有两个坑，一号说都是他的，也是一号也这么说。',
  icon: 'icon/spiral-calendar',
  isMain: true,
  race: { among: 'city', stat: TURN_POINTS, best: 9 },
  ownStats: [TURNS, TURN_POINTS],
  points: MEAL_TICKET,
  late: { gold: 20, from: 'endTime' },
  tables,
};

/** Each day is a race of its own, of people of all towns. */
const contests = CONTESTS.map(([icon, stat, way, targets, reward], i): Plan => {
  // The day's words and its contest share an index, so CONTESTS and the word list have to be kept
  // in the same order.
  const { name, text, bag, bagText } = DAYS[i]!;
  // The tables are taken out of the race's plan because only three of them are used as they come;
  // the gift and reward tables are written below. Types run from 131 to 137 and keys from
  // contest-1 to contest-7, both by position.
  const { tables, ...plan } = race({
    ...{ key: `contest-${i + 1}`, name, icon, feast: look.feast, type: 131 + i },
    ...{ among: 'towns', stat, title: '积分', contest: name, goal: way, action: '提升积分' },
    stages: targets.map((target, nth) => [target, GOALS[nth]!]),
  });
  // The order of the spreads matters: week and look replace what the race set, and begins and runs
  // then replace the week's, which would otherwise make every contest last the whole week.
  return {
    ...plan,
    ...week,
    ...look,
    begins: after(i, week.begins),
    runs: 1,
    description: text,
    // Whoever is at the contest sees it there.
    isOffer: true,
    tables: {
      kfRankActivityConfigRef: tables.kfRankActivityConfigRef!,
      kfRankActivityRef: tables.kfRankActivityRef!,
      kfRankActivityStageRef: tables.kfRankActivityStageRef!,
      // Something for tomorrow.
      kfRankActivityGiftRef: [{ refId: 1, name: bag, text: bagText, reward, cost: '', limit: 1 }],
      kfRankActivityRewardRef: PLACES.map(([rank1, rank2, reward], nth) => ({
        ...{ stat, rank1, rank2, reward },
        letter: nth ? PLACED[(i + nth) % PLACED.length] : FIRST[i % FIRST.length],
      })),
    },
  };
});

export const plans = [main, ...contests];
