/*
 * Turns the list of daily tasks into a table. Each task names the statistic it counts, and its
 * points are written into the reward as one more item ahead of the others.
 */
import type { Stats } from '../server/stats';

/** What a day in the city brings. `points` count towards the gifts of the day, `way` leads to where it is done. */
const TASKS: [desc: string, stat: keyof Stats, count: number, points: number, reward: string, way: string][] = [
  ['今日登录游戏', 'loginDays', 1, 30, '1_100002_10', ''],
  ['招募员工', 'workersHired', 10, 50, '1_100005_20', '144'],
  ['扩建任意店铺', 'shopExtensions', 1, 50, '1_100002_20', '142'],
  ['派遣伙伴进驻店铺', 'talentsStationed', 1, 40, '1_200069_10', '143'],
  ['使用背包里的道具', 'itemsUsed', 1, 40, '1_100002_10', '28'],
  ['举办庆典', 'celebrations', 2, 50, '1_200011_2', '15'],
  ['处理店铺里的事件', 'shopEvents', 3, 50, '1_100002_20', '120'],
  ['在商城购买商品', 'goodsBought', 1, 40, '1_100005_30', '23'],
  ['接受神明赐福', 'blessings', 1, 40, '1_100002_20', '222'],
  ['制作庄园家具', 'manorFurnitureMade', 1, 40, '1_208001_10', '272'],
  ['培养伙伴', 'talentTrainings', 10, 40, '1_200073_10', '1'],
  ['孵化灵宠', 'petHatches', 1, 40, '1_200114_2,1_200115_200', '159'],
  ['在许愿树许愿', 'wishes', 1, 40, '1_100037_1,1_100023_100', '73'],
  ['伙伴驾车上工', 'rides', 1, 40, '1_200009_40,1_200010_20', '13'],
  ['研制新品', 'productsDeveloped', 1, 40, '1_100015_1,1_100016_2', '17'],
];

/**
 * The id is the place in the list, so a task put in between renumbers those after it. The first
 * row's reward becomes `1_100010_30,1_100002_10`.
 */
export default {
  columns: ['id', 'desc', 'stat', 'count', 'reward', 'targetLocation'],
  rows: TASKS.map(([desc, stat, count, points, reward, way], i) => [
    i + 1,
    desc,
    stat,
    count,
    `1_100010_${points},${reward}`,
    way,
  ]),
};
