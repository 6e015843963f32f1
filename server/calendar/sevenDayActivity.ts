/*
 * Lays out a first week of tasks, daily packages and a row of milestones. Tasks and packages both
 * pay in points besides their own reward, and the milestones are reached with those points. The
 * lists are grouped by day and flattened into tables, where the day comes from the position in the
 * list.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { DAYS, SCORE, type SevenDayRefs } from '@/game/view/sevenDayActivity/sevenDayRules';
import type { Plan } from '../activities';
import { coins, diamonds, gold, item, suit, tickets } from '../activities/rewardCells';
import { every } from '../activities/turns';
import type { Stats } from '../stats';

/**
 * Points are an ordinary item, so they travel in the same reward cells as everything else.
 */
const score = (count: number) => item(SCORE, count);
const books = (count: number) => item(200071, count);

/**
 * `desc` repeats the target in words, so the two must be changed together. `way` is 0 where there
 * is nowhere to go, as with logging in.
 */
type Work = [desc: string, stat: keyof Stats, targetValue: number, way: number, reward: string];

/** What there is to do, day by day. */
const WORK: Work[][] = [
  [
    ['登录1天，来看看灯亮了没有', 'loginDays', 1, 0, diamonds(20)],
    ['角色升到15级，门框上划道线', 'playerLevel', 15, 142, coins(3)],
    ['开张2家店，钥匙别挂错', 'shopsBought', 2, 2, coins(3)],
    ['招募员工50名，围裙洗好了', 'workersHired', 50, 144, gold(30)],
    ['派2位伙伴进店，先问怕不怕油烟', 'talentsStationed', 2, 143, books(2)],
  ],
  [
    ['登录2天，来看看灯亮了没有', 'loginDays', 2, 0, diamonds(20)],
    ['添置10件家具，先添凳子', 'furnitureBought', 10, eGetWayType.BUILDING_FURNITURE, coins(3)],
    ['举办庆典8次，锣借隔壁的', 'celebrations', 8, 15, gold(30)],
    ['招募伙伴5次，红纸贴正', 'talentRecruits', 5, 165, tickets(1)],
    ['主线前进30关，故事在等你开口', 'stages', 30, 3, coins(6)],
  ],
  [
    ['登录3天，来看看灯亮了没有', 'loginDays', 3, 0, diamonds(20)],
    ['扩建店铺60次，让胳膊肘伸开', 'shopExtensions', 60, 142, coins(6)],
    ['处理店铺事件15件，多半跟猫有关', 'shopEvents', 15, 120, gold(40)],
    ['接受赐福3次，灶边那位等着呢', 'blessings', 3, 222, books(2)],
    ['竞技场赢5场，扶对手起来', 'arenaWins', 5, 36, item(200107, 1)],
  ],
  [
    ['登录4天，来看看灯亮了没有', 'loginDays', 4, 0, diamonds(20)],
    ['一位伙伴升到50级，晚上加菜', 'talentLevel', 50, 1, books(3)],
    ['用掉背包里15件道具，别再攒了', 'itemsUsed', 15, 28, coins(6)],
    ['送出5朵花，胖婶也爱收', 'flowersGiven', 5, 45, gold(40)],
    ['参加商会建设2次，搬块砖', 'guildBuilds', 2, 145, item(200110, 2)],
  ],
  [
    ['登录5天，来看看灯亮了没有', 'loginDays', 5, 0, diamonds(20)],
    ['一家店扩建到50级，招牌够不着了', 'shopLevel', 50, 142, coins(6)],
    ['交到3位好友，伞就够借了', 'friends', 3, 45, gold(40)],
    ['跟街坊说5句话，“在吗”也算', 'messages', 5, eGetWayType.Chat, item(200059, 1)],
    ['看完主线第12章，瓜子备好', 'chapters', 12, 3, tickets(1)],
  ],
  [
    ['登录6天，来看看灯亮了没有', 'loginDays', 6, 0, diamonds(20)],
    ['招到12位伙伴，添筷子', 'talentsJoined', 12, 165, tickets(1)],
    ['上阵伙伴总实力达到100万', 'talentPower', 1_000_000, 1, books(3)],
    ['许愿3次，说慢一点', 'wishes', 3, 73, item(200044, 1)],
    ['集齐2套衣裳，柜门还关得上', 'suits', 2, 41, item(200068, 5)],
  ],
  [
    ['登录7天，来看看灯亮了没有', 'loginDays', 7, 0, diamonds(50)],
    ['角色升到70级，门框上划道线', 'playerLevel', 70, 142, gold(60)],
    ['开张5家店，钥匙别挂错', 'shopsBought', 5, 2, coins(10)],
    ['看完主线第20章，瓜子备好', 'chapters', 20, 3, tickets(2)],
    ['举办庆典40次，锣借隔壁的', 'celebrations', 40, 15, item(200073, 10)],
  ],
];
/**
 * Seven days of five tasks make 35, so tasks alone bring 35 × 20 = 700 points.
 */
const A_TASK = 20;

/**
 * One for each day, in order; the first price is the one shown as before, the second is paid. Day
 * 1 shows 60 diamonds and costs 30.
 */
const PACKAGES: [name: string, reward: string, originalPrice: number, realPrice: number][] = [
  ['开门的糖', gold(200), 60, 30],
  ['多出来的凳子', `${tickets(1)},${gold(250)}`, 180, 100],
  ['借来的秘籍', `${books(5)},${item(200070, 10)}`, 160, 90],
  ['两把铲子', `${item(200110, 5)},${gold(80)}`, 160, 90],
  ['半匹布', `${item(200068, 10)},${item(200067, 20)}`, 160, 90],
  ['一把好签', `${item(200044, 1)},${tickets(2)}`, 360, 220],
  ['留到最后的', `${tickets(3)},${item(200073, 15)}`, 560, 320],
];
/**
 * All seven packages bring 140 points, which stand in for seven tasks.
 */
const A_PACKAGE = 20;

/**
 * Kept as one string because the milestones are compared with it below.
 */
const SUITS = [508021, 508071].map(suit).join(',');
/**
 * The last stone, at 600, takes 30 of the 35 tasks with nothing bought, or 23 with all packages.
 * Raising it above 700 would put the suits out of reach without buying.
 */
const STONES: [points: number, reward: string][] = [
  [40, coins(10)],
  [100, tickets(2)],
  [180, gold(200)],
  [260, diamonds(100)],
  [340, tickets(3)],
  [420, item(200073, 20)],
  [500, diamonds(200)],
  [600, SUITS],
];

/**
 * Tasks are numbered in a second pass, because the inner index starts over each day: the first
 * task of day 2 gets refId 6, not 1. The milestones use the item id of the points, as a string,
 * for their stat. Only the row whose reward equals `SUITS` gets `instead`, here 600 diamonds; a
 * suit reward written any other way would not match and would go without.
 */
const tables: SevenDayRefs = {
  sevenDayGoalTaskRef: WORK.flatMap((work, i) =>
    work.map(([desc, stat, targetValue, way, reward]) => ({
      ...{ day: i + 1, desc, stat, targetValue },
      reward: `${reward},${score(A_TASK)}`,
      targetLocation: way ? `${way}` : '',
    })),
  ).map((task, i) => ({ ...task, refId: i + 1 })),
  sevenDayGoalShopRef: PACKAGES.map(([name, reward, originalPrice, realPrice], i) => ({
    ...{ refId: i + 1, day: i + 1, name, limit: 1 },
    reward: `${reward},${score(A_PACKAGE)}`,
    originalPrice: diamonds(originalPrice),
    cost: diamonds(realPrice),
  })),
  sevenDayActiveRef: STONES.map(([targetValue, reward], i) => ({
    ...{ refId: i + 1, stat: `${SCORE}`, targetValue, name: `${targetValue}`, reward },
    ...(reward === SUITS ? { instead: diamonds(600) } : {}),
  })),
};

/**
 * `begins: every(1)` lets it start on any day. `WORK` and `PACKAGES` need one entry for each of
 * the `DAYS` it runs, and `points` must name the same item that the tasks pay out.
 */
export const plans: Plan<SevenDayRefs>[] = [
  {
    key: 'first-week',
    type: net.CmdEnumActivityType.sevenDayActivity,
    name: '小城第一周',
    description: '七天七页小事，做一件，往前迈一步。',
    farewell: '七步都迈完了。第八步开始，就叫走路。',
    icon: 'icon/spiral-calendar',
    way: eGetWayType.SEVEN_DAY_ACTIVITY,
    fnId: eOpenRefId.sevenDayActivity,
    feast: 'newyear',
    isWelcome: true,
    isForLife: true,
    begins: every(1),
    runs: DAYS,
    claims: 1,
    points: SCORE,
    late: { gold: 2, from: 'closeTime' },
    tables,
  },
];
