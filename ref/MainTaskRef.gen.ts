import type { Stats } from '../server/stats';
import shops from './BuildingRef.json' with { type: 'json' };
import players from './PlayerLevelRef.gen.ts';

/** Its reward comes on top of coins. */
type Task = [id: number, desc: string, stat: keyof Stats, target: number, reward: string, way: number];

/** Ways, see GetAwayRef. */
const STORY = 3;
const FIRST_SHOP = 4;
const CELEBRATION = 15;
const BAG = 28;
const EVENTS = 120;
const IDENTITY = 140;
const INCOME = 141;
const EXTEND = 142;
const STATION = 143;
const RECRUIT = 144;
const TALENTS = 1;
const JOB_FAIR = 165;
const FURNITURE = 304;

/** So many seconds of what the city earns when the reward is taken: in the first minutes, and later. */
const [SOON, LATER] = ['1_100012_40', '1_100012_300'];
/** Before there is a shop, nothing is earned. */
const AT_FIRST = '1_100001_480';

const openShop = (id: number, shop: number, reward: string): Task => {
  const name = shops.rows[shop - 1]![shops.columns.indexOf('name')];
  return [
    id,
    shop > 1 ? `开第${shop}家店：${name}` : `开张${name}`,
    'shopsBought',
    shop,
    reward,
    FIRST_SHOP + shop - 1,
  ];
};

/** The first minutes: one new thing after the other. */
const FIRST: Task[] = [
  openShop(1, 1, ''),
  [2, '招募2名员工', 'workersHired', 2, '', RECRUIT],
  [3, '派遣1位伙伴进驻店铺', 'talentsStationed', 1, '', STATION],
  [31, '听听老街的故事', 'stages', 1, '', STORY],
  [4, '扩建店铺1次', 'shopExtensions', 1, '1_100002_20', EXTEND],
  [5, '员工总数达到5人', 'workersHired', 5, '', RECRUIT],
  [32, '走完主线第1章', 'chapters', 1, '1_100002_20', STORY],
  openShop(6, 2, '1_100002_20'),
  [7, '员工总数达到12人', 'workersHired', 12, '', RECRUIT],
  [8, '派遣2位伙伴进驻店铺', 'talentsStationed', 2, '1_100002_20', STATION],
  [21, '一位伙伴升到3级', 'talentLevel', 3, '', TALENTS],
  [9, '角色等级提升到3级', 'playerLevel', 3, '1_100002_20', EXTEND],
  [22, '在招募会上招募1次伙伴', 'talentRecruits', 1, '1_200118_10', JOB_FAIR],
  [33, '走完主线第2章', 'chapters', 2, '1_100002_20', STORY],
  openShop(10, 3, '1_100002_30'),
  [23, '招募伙伴累计11次', 'talentRecruits', 11, '1_100002_50', JOB_FAIR],
  [11, '员工总数达到30人', 'workersHired', 30, '', RECRUIT],
  [12, '扩建店铺5次', 'shopExtensions', 5, '1_100002_20', EXTEND],
  [13, '角色等级提升到4级', 'playerLevel', 4, '1_200059_2,1_100002_20', EXTEND],
  [24, '一位伙伴升到10级', 'talentLevel', 10, '', TALENTS],
  [14, '处理1个店铺事件', 'shopEvents', 1, '1_100002_20', EVENTS],
  [15, '员工总数达到60人', 'workersHired', 60, '1_100005_20', RECRUIT],
  [16, '角色等级提升到5级', 'playerLevel', 5, '1_100002_30', EXTEND],
  [35, '晋升身份，做个货郎', 'identity', 2, '1_100002_20', IDENTITY],
  [34, '走完主线第4章', 'chapters', 4, '1_200070_2,1_100002_20', STORY],
  openShop(17, 4, '1_200011_1,1_100002_30'),
  [18, '使用背包里的一串铜钱', 'itemsUsed', 1, '1_100002_10', BAG],
  [19, '为店铺添置1件家具', 'furnitureBought', 1, '1_100002_20', FURNITURE],
  [20, '每分钟赚到7.2万', 'minuteIncome', 72_000, '1_100005_50', INCOME],
];

/** What grows from then on, and what a step of it brings. */
const GROWTH: [desc: (target: string) => string, stat: keyof Stats, reward: string, way: number][] = [
  [target => `员工总数达到${target}人`, 'workersHired', '1_100005_20', RECRUIT],
  [target => `扩建店铺${target}次`, 'shopExtensions', '1_100002_20', EXTEND],
  [target => `角色等级提升到${target}级`, 'playerLevel', '1_100002_30', EXTEND],
  [target => `为店铺添置${target}件家具`, 'furnitureBought', '1_100005_30', FURNITURE],
  [target => `处理${target}个店铺事件`, 'shopEvents', '1_100002_20', EVENTS],
  [target => `每分钟赚到${target}`, 'minuteIncome', '1_100005_50', INCOME],
  [target => `举办${target}次庆典`, 'celebrations', '1_200011_2', CELEBRATION],
  [target => `一位伙伴升到${target}级`, 'talentLevel', '1_200069_10', TALENTS],
  [target => `走完主线第${target}章`, 'chapters', '1_200070_2,1_100002_20', STORY],
];

/**
 * One line a stretch of the way, of a few minutes at first and of weeks in the end: its id, the shop that opens with it,
 * and the targets of GROWTH. 0 where nothing new is due. A celebration takes a hundred minutes to save for: on his first
 * day nobody should have to wait for one.
 */
const STRETCHES = [
  [1, 0, 100, 10, 6, 5, 0, 150_000, 0, 15, 5],
  [2, 0, 150, 15, 7, 10, 2, 300_000, 0, 20, 6],
  [3, 0, 200, 20, 8, 20, 0, 480_000, 0, 30, 7],
  [4, 0, 260, 27, 10, 30, 3, 900_000, 0, 40, 8],
  [5, 0, 300, 33, 12, 40, 4, 1_200_000, 0, 50, 9],
  [6, 0, 360, 40, 13, 50, 5, 2_400_000, 1, 60, 10],
  [7, 5, 400, 45, 14, 55, 6, 3_600_000, 0, 65, 11],
  [8, 0, 550, 65, 19, 60, 10, 9_000_000, 2, 90, 13],
  [9, 0, 750, 95, 24, 65, 15, 18_000_000, 6, 110, 15],
  [10, 6, 1000, 140, 30, 70, 20, 90_000_000, 9, 140, 18],
  [11, 0, 1200, 180, 37, 80, 22, 300_000_000, 12, 170, 21],
  [12, 7, 1500, 210, 42, 0, 25, 720_000_000, 18, 200, 24],
  [13, 0, 1750, 250, 47, 85, 30, 1_200_000_000, 25, 230, 27],
  [14, 0, 2100, 300, 56, 90, 35, 1_800_000_000, 35, 270, 31],
  [15, 0, 2300, 350, 64, 91, 45, 3_000_000_000, 40, 310, 36],
  [16, 0, 2400, 380, 67, 0, 50, 3_600_000_000, 45, 325, 41],
  [17, 0, 2500, 400, 68, 0, 55, 4_200_000_000, 50, 335, 44],
  [18, 0, 2750, 460, 76, 0, 60, 6_000_000_000, 55, 370, 47],
  [19, 0, 3150, 550, 87, 0, 80, 12_000_000_000, 70, 420, 50],
  [20, 0, 3500, 640, 97, 0, 105, 18_000_000_000, 90, 470, 53],
  [21, 0, 3700, 660, 102, 0, 125, 24_000_000_000, 120, 500, 55],
  [64, 0, 3800, 670, 105, 0, 155, 27_000_000_000, 150, 515, 56],
  [22, 0, 3900, 680, 108, 0, 190, 30_000_000_000, 180, 530, 58],
  [60, 0, 4300, 700, 110, 0, 230, 0, 215, 540, 62],
  [61, 0, 4400, 710, 112, 0, 270, 0, 255, 550, 66],
  [62, 0, 4500, 714, 114, 0, 320, 0, 300, 560, 70],
  [63, 0, 4600, 718, 116, 0, 370, 0, 350, 570, 73],
  [65, 0, 0, 0, 118, 0, 400, 0, 380, 575, 75],
  [23, 8, 4700, 0, 120, 0, 430, 42_000_000_000, 410, 580, 76],
  ...Array.from({ length: 35 }, (_, i) => later(24 + i, 130 + 5 * i)),
];

/**
 * When all shops are open, a stretch is five levels. Its tasks are due one after the other, the last with the last level:
 * what somebody has done by then who comes by once a day.
 */
function later(stretch: number, level: number) {
  const beyond = level - 130;
  const workers = 8 * players.rows[level - 6]![2]!;
  const [extensions, done, chapter] = [842 + 2 * beyond, 480 + 20 * beyond, Math.round(90 + 0.72 * beyond)];
  return [stretch, 0, workers, extensions, level - 3, 0, done, 0, done, 5 * (level - 1), chapter];
}

function short(value: number) {
  if (value >= 1e8) return `${value / 1e8}亿`;
  return value >= 1e4 ? `${value / 1e4}万` : `${value}`;
}

const growing = STRETCHES.flatMap(([stretch, shop, ...targets]) => {
  const id = stretch! * 100;
  const growth = GROWTH.flatMap(([desc, stat, reward, way], i): Task[] => {
    const target = targets[i]!;
    return target ? [[id + i + 1, desc(short(target)), stat, target, reward, way]] : [];
  });
  return shop ? [...growth, openShop(id, shop, '1_200118_3,1_100002_50')] : growth;
});

/** The chain of main tasks, in its order. Players keep the ids of what they have done: a new task needs a new one. */
export default {
  columns: ['id', 'desc', 'finishCondition', 'reward', 'targetLocation'],
  rows: [...FIRST, ...growing].map(([id, desc, type, target, reward, way], i) => [
    id,
    desc,
    JSON.stringify({ type, target }),
    [!i ? AT_FIRST : i < FIRST.length ? SOON : LATER, reward].filter(Boolean).join(),
    `${way}`,
  ]),
};
