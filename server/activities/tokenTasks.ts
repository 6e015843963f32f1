import { A_DAY, IN_ALL, type TaskRef } from '@/game/view/dynamicActivity/activityRules';
import type { Stats } from '../stats';

type Work = [desc: string, stat: keyof Stats, targetValue: number, way: number];

const DAILY: Work[] = [
  ['今天登录，来了就有', 'loginDays', 1, 0],
  ['拜访名士3次', 'farVisits', 3, 71],
  ['上街带货1场', 'livesSold', 1, 27],
  ['举办庆典2次', 'celebrations', 2, 15],
  ['培养伙伴5次', 'talentTrainings', 5, 1],
  ['使用道具3次', 'itemsUsed', 3, 28],
];
const WHOLE: Work[] = [
  ['活动期间登录4天', 'loginDays', 4, 0],
  ['处理店铺事件12件', 'shopEvents', 12, 120],
  ['竞技场赢5场', 'arenaWins', 5, 36],
];

const rowsOf = (works: Work[], resetType: number, reward: string, from: number): TaskRef[] =>
  works.map(([desc, stat, targetValue, way], i) => {
    const targetLocation = way ? `${way}` : '';
    return { refId: from + i, desc, stat, targetValue, resetType, reward, targetLocation };
  });

/** Tasks that bring the tokens of an activity: so many for each one of a day, and for each one of the whole time. */
export const tokenTasks = (token: number, daily: number, whole: number) => [
  ...rowsOf(DAILY, A_DAY, `1_${token}_${daily}`, 1),
  ...rowsOf(WHOLE, IN_ALL, `1_${token}_${whole}`, 101),
];
