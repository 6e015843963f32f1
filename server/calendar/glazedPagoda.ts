/*
 * Sets up the one pagoda plan from short lists. FLOORS feeds three tables, the costs, the finds
 * and the floor prizes, and a floor's place in it gives its number in each, so moving a floor
 * moves it everywhere at once. Sachets tie the rest together: they pay for the climb, the gifts
 * hand them out, the task table is made for them, and the plan names them as its points.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { FLOORS_LIT, type PagodaRefs } from '@/game/view/glazedPagoda/pagodaRules';
import type { Plan } from '../activities';
import { diamonds, item, suit } from '../activities/rewardCells';
import { tokenTasks } from '../activities/tokenTasks';
import { weekOf } from '../activities/weeks';

const { XiangNang } = eCURRENCY_INITIAL_TYPE;
const sachets = (count: number) => item(XiangNang, count);

/**
 * Both suits in one reward text. The floor table recognises the floor that gives them by comparing
 * with this constant, so FLOORS has to use it as it is.
 */
const SUITS = [508043, 508082].map(suit).join(',');

/** From the ground up: what waits there, and what sachets bring on the way, the rarest last. */
const FLOORS: [name: string, desc: string, count: number, prize: string, found: string[]][] = [
  [
    ...(['进门脱鞋', '管楼的小童数鞋：上去多少双，下来多少双。', 8, item(200118, 1)] as const),
    [item(200011, 1), item(208001, 10), item(200067, 6), item(200045, 1)],
  ],
  [
    ...(['借针线的', '香囊破了，在这层补。补的人爱多缝一朵云。', 9, diamonds(60)] as const),
    [item(200067, 8), item(200068, 1), item(208003, 3), item(200068, 5)],
  ],
  [
    ...(['橘皮当灯', '这层不点蜡。剥十个橘子，就看得见路了。', 11, item(200073, 10)] as const),
    [item(200011, 1), item(200115, 15), item(200059, 1), item(200073, 2)],
  ],
  [
    ...(['雨住在这儿', '晴天它在这层歇着。伞挂门外，别吓着它。', 12, item(200099, 2)] as const),
    [item(208002, 8), item(200009, 8), item(200010, 4), item(200110, 1)],
  ],
  [
    ...(['半本菜谱', '前半本让人借走了，所以每道菜都从放盐写起。', 13, item(200044, 2)] as const),
    [item(200115, 20), item(200069, 2), item(200072, 2), item(200071, 2)],
  ],
  [
    ...(['听得见海', '窗子朝山。海是琉璃自己想出来的。', 15, diamonds(150)] as const),
    [item(200011, 2), item(200068, 2), item(200045, 1), item(200114, 1)],
  ],
  [
    ...(['塔顶摆了张桌', '爬上来的人都饿。谁想得这么周到？', 16, SUITS] as const),
    [item(200011, 2), item(200059, 1), item(200073, 3), item(200118, 1)],
  ],
];
/**
 * Out of a hundred: 40 + 30 + 22 + 8. They go by position with the four finds of a floor, which is
 * why the order of the finds matters.
 */
const RATES = [40, 30, 22, 8];

const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number][] = [
  ['塔下捡的五只', sachets(5), '', A_DAY, 1],
  ['手缝五只', sachets(5), diamonds(150), A_DAY, 2],
  ['一筐香囊', `${sachets(20)},${item(200099, 1)}`, diamonds(560), IN_ALL, 3],
];

/**
 * Ten numbers are set aside for the finds of a floor: floor 1 has 1 to 4, floor 2 has 11 to 14,
 * floor 7 has 61 to 64. A floor's prize has the floor's own number as its target, so the third
 * needs three floors lit. Only the top floor equals SUITS and carries an instead.
 */
const tables: PagodaRefs = {
  glazedPagodaCostRef: FLOORS.map(([name, desc, count], i) => ({ refId: i + 1, name, desc, cost: sachets(1), count })),
  glazedPagodaRewardRef: FLOORS.flatMap(([, , , , found], i) =>
    found.map((reward, n) => ({ refId: i * 10 + n + 1, floor: i + 1, reward, rate: RATES[n]!, grade: n + 1 })),
  ),
  glazedPagodaFloorRef: FLOORS.map(([, , , reward], i) => ({
    ...{ refId: i + 1, stat: FLOORS_LIT, targetValue: i + 1, reward },
    ...(reward === SUITS ? { instead: diamonds(1300) } : {}),
  })),
  glazedPagodaTaskRef: tokenTasks(XiangNang, 2, 8),
  glazedPagodaGiftRef: GIFTS.map(([name, reward, cost, resetType, limit], i) => ({
    ...{ refId: i + 1, name, reward, cost, resetType, limit },
  })),
};

/**
 * The stat in ownStats is the same constant that the floor rows are measured by; the two have to
 * stay one name.
 */
export const plans: Plan<PagodaRefs>[] = [
  {
    key: 'pagoda',
    type: net.CmdEnumActivityType.GlazedPagoda,
    name: '全城午睡',
    description: '午后不许敲锣。睡着的人，梦里都去爬一座塔。',
    farewell: '醒了？……喝这杯。',
    feast: 'lotus',
    icon: 'icon/lotus',
    way: eGetWayType.GLAZED_PAGODA,
    fnId: eOpenRefId.GlazedPagoda,
    isMain: true,
    points: XiangNang,
    late: { gold: 40, from: 'endTime' },
    ...weekOf('pagoda'),
    ownStats: [FLOORS_LIT],
    tables,
  },
];
