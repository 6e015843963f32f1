/*
 * Spreads each category of achievements into a row for each step, with a goal and a reward.
 * `curve` works out the goals from the first and the last one, `round` makes them easy to read,
 * and `rewardOf` turns the position of a step into its gifts. A row's id comes from the category's
 * `sort` and the step, so both numbers are part of the identity of a row.
 */
import type { Stats } from '../server/stats';

interface Category {
  sort: number;
  desc: string;
  stat: keyof Stats;
  steps: number;
  /** The goals of the first and of the last step. */
  goals: [first: number, last: number];
  way: string;
  /** What each step gives besides points; later steps give more of it. */
  item: number;
}

const DIAMONDS = 100002;
const GOLD = 100005;
const COINS = 200011;
const STARDUST = 200073;

const c = (
  sort: number,
  desc: string,
  stat: keyof Stats,
  steps: number,
  goals: Category['goals'],
  way: string,
  item = DIAMONDS,
): Category => ({ sort, desc, stat, steps, goals, way, item });

/**
 * `sort` goes into the ids and may have gaps, as at 18. Up to 100 steps fit before ids run into
 * the next category. The first step of 21 has the id 30000 + 2100 + 1 = 32101.
 */
const CATEGORIES = [
  c(1, '登录天数', 'loginDays', 51, [1, 1000], ''),
  c(2, '上阵伙伴总实力', 'talentPower', 58, [10_000, 200_000_000], '1'),
  c(3, '角色等级', 'playerLevel', 39, [1, 300], '14'),
  c(4, '店铺员工数量', 'workersHired', 50, [50, 16_000], '4', GOLD),
  c(5, '店铺总扩建次数', 'shopExtensions', 42, [1, 120], '4', GOLD),
  c(6, '招募伙伴数量', 'talentsJoined', 60, [1, 60], '1'),
  c(7, '伙伴最高等级', 'talentLevel', 50, [5, 1500], '1', GOLD),
  c(8, '伙伴培养次数', 'talentTrainings', 68, [50, 700_000], '1', STARDUST),
  c(9, '伙伴最高星级', 'talentStar', 10, [1, 10], '1'),
  c(10, '剧情关卡章节进度', 'chapters', 58, [1, 300], '3'),
  c(11, '套装收集', 'suits', 58, [1, 86], '102'),
  c(12, '神树许愿次数', 'wishes', 58, [10, 20_000], '73'),
  c(13, '缘由天定次数', 'soulmateMeetings', 53, [5, 30_000], '39', GOLD),
  c(14, '蜜会累计星数', 'honeyClubStars', 47, [3, 1000], '38'),
  c(15, '知己送礼次数', 'soulmateGifts', 41, [50, 30_000], '40', COINS),
  c(16, '合成座驾数量', 'vehicles', 16, [1, 100], '13'),
  c(17, '座驾最高等级', 'vehicleLevel', 25, [1, 25], '13', GOLD),
  c(19, '竞技场挑战成功次数', 'arenaWins', 49, [1, 8000], '36', GOLD),
  c(20, '研制数量', 'productsDeveloped', 48, [5, 2000], '17'),
  c(21, '所处商会等级', 'guildLevel', 9, [2, 10], '59'),
  c(22, '整蛊次数', 'pranks', 19, [1, 100], '184'),
  c(23, '被整蛊次数', 'pranksSuffered', 21, [1, 50], '184'),
  c(24, '好友数量', 'friends', 10, [1, 50], '45'),
  c(25, '送出鲜花数量', 'flowersGiven', 25, [1, 2000], '45', GOLD),
  c(26, '给别家店铺送花篮', 'basketsGiven', 25, [1, 1000], '', COINS),
];

/** Grows by an even factor from the first goal to the last, over numbers as round as the way allows. */
function curve({ steps, goals: [first, last] }: Category) {
  // Needs `last - first` to be at least `steps - 1`, or the whole numbers do not suffice.
  const goals = [first];
  while (goals.length < steps) {
    const before = goals.at(-1)!;
    const left = steps - goals.length;
    // Worked out afresh from the goal just set, so that rounding does not add up.
    const even = before * (last / before) ** (1 / left);
    // Leaves room for the remaining steps to grow by at least one each. With 9 steps from 2 to 10,
    // the second goal would round to 2; it is raised to 3, which is also the latest allowed, and
    // so on up to 10.
    const latest = last - (left - 1);
    goals.push(left === 1 ? last : Math.min(Math.max(round(even, even - before), before + 1), latest));
  }
  return goals;
}

/** To the roundest step that is no larger than `most`. */
function round(value: number, most: number) {
  // For a `most` of 70 the step is 50, and 1234 becomes 1250; for 30 it is 10, giving 1230. Below
  // 1 the step stays 1, so goals are whole.
  const tens = 10 ** Math.floor(Math.log10(Math.max(most, 1)));
  const step = most >= 5 * tens ? 5 * tens : tens;
  return Math.round(value / step) * step;
}

/**
 * `step` counts from 0. Step 12 gives 15 + 6 = 21 points and 5 * 3 = 15 diamonds, but just 2 of
 * coins or stardust.
 */
function rewardOf({ item }: Category, step: number) {
  const count = item === COINS || item === STARDUST ? 1 + Math.floor(step / 10) : 5 * (1 + Math.floor(step / 6));
  return `1_100011_${15 + Math.floor(step / 2)},1_${item}_${count}`;
}

export default {
  columns: ['id', 'sort', 'desc', 'stat', 'count', 'reward', 'targetLocation'],
  rows: CATEGORIES.flatMap(category =>
    curve(category).map((count, i) => [
      30_000 + category.sort * 100 + i + 1,
      category.sort,
      category.desc,
      category.stat,
      count,
      rewardOf(category, i),
      category.way,
    ]),
  ),
};
