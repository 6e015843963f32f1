/*
 * Builds two furniture lottery plans, one for each entry of ROOMS, as soon as the module loads. A
 * room's place in its list is the thread through the tables: it picks the class in CLASSES and,
 * counted from one, becomes the pool number. tablesOf lays out pools, prizes and shop for a plan,
 * and prizesOf finds a room's furniture in the reference table by its suits. The shop rows are the
 * same in both plans.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { timesCell } from '@/data/timesCell';
import { A_DAY, A_WEEK, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import {
  type FurniturePrizeRef,
  type FurnitureRefs,
  GOODS,
  PACKAGES,
} from '@/game/view/furnitureLottery/furnitureRules';
import furniture from '../../ref/ManorFurnitureRef.json' with { type: 'json' };
import type { Plan } from '../activities';
import { item } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';

const { DIAMONDS, GOLD, FurnitureLotteryItem2: CARVED, FurnitureLotteryItem3: GILT } = eCURRENCY_INITIAL_TYPE;
const [WOOD, STONE, BROCADE] = [208001, 208002, 208003];

/** From the plainest furniture to the finest: what a draw costs, and what comes when no furniture does. */
const CLASSES = [
  { cost: item(CARVED, 1), small: [item(WOOD, 25), item(STONE, 16), item(GOLD, 50), item(WOOD, 50)] },
  { cost: item(GILT, 1), small: [item(WOOD, 80), item(STONE, 50), item(GOLD, 160), item(BROCADE, 20)] },
  // One may draw from the last without end: no gold, which raises what all shops earn.
  { cost: item(DIAMONDS, 120), small: [item(WOOD, 180), item(STONE, 130), item(WOOD, 350), item(BROCADE, 50)] },
];
/** In a thousand draws: the large piece, all others together, and each of the small things. */
const LARGE = 30;
/**
 * LARGE, PIECES and SMALL together make up the thousand: 30 + 330 + (240 + 190 + 130 + 80) = 1000.
 * Nothing here scales them, so when one is raised another has to give way.
 */
const PIECES = 330;
/**
 * Matched by position with the four small things of a class; a fifth thing there needs a fifth
 * rate here.
 */
const SMALL = [240, 190, 130, 80];

/**
 * A room may take in several suits of the furniture table, as the yard puts 7 and 8 into one pool.
 */
type Room = [name: string, words: string, picture: string, suits: number[]];

/**
 * A list can be no longer than CLASSES, and its rooms stand from plain to fine, because position
 * alone decides what a draw costs.
 */
const ROOMS: Record<string, Room[]> = {
  showroom: [
    ['竹子没睡', '夜里还在长。别紧张，是凳子在伸懒腰。', 'bamboo', [1]],
    ['三代人擦过的', '抽屉有一格打不开。听声音，是弹珠。', 'rosewood', [3]],
    ['照得见早饭', '坐下以前，先看见自己头发翘着。', 'gilt', [4]],
  ],
  playroom: [
    ['碗橱搬出来了', '先有只碗，后来桌子也想要那个颜色。', 'porcelain', [2]],
    ['客人还没来', '说是给客人的孩子买的。客人没有孩子。', 'toys', [6]],
    ['院子归你', '草坪上空着一块。风会先来坐坐。', 'yard', [7, 8]],
  ],
};

/**
 * Has to have the same keys as ROOMS; the lookup below asserts that an entry is there, so the
 * compiler won't report a missing one.
 */
const WAYS: Record<string, eGetWayType> = {
  showroom: eGetWayType.FurnitureShowroom,
  playroom: eGetWayType.FurniturePlayroom,
};

/**
 * Takes the room and its index just as flatMap hands them over. The piece of most worth becomes
 * the large prize and the others share PIECES evenly: with eleven others, each gets 330 / 11 = 30.
 */
const prizesOf = ([, , , suits]: Room, at: number): FurniturePrizeRef[] => {
  // Rows are read by position: the number comes first, the suit fourth, the worth eighth. The suit
  // must be a number, since includes converts nothing.
  const pieces = furniture.rows
    .map(([refId, , , suitId, , , , worth]) => ({ refId: Number(refId), suitId: Number(suitId), worth: Number(worth) }))
    .filter(({ suitId }) => suits.includes(suitId));
  // The sort works on the new array that filter made, so the table keeps its order. At least one
  // piece must be found, or reading large.refId throws while the module loads.
  const [large, ...others] = pieces.sort((a, b) => b.worth - a.worth);
  const found = [
    { reward: item(large!.refId, 1), rate: LARGE, grade: 5, isCollected: true },
    ...others.map(({ refId }) => ({
      ...{ reward: item(refId, 1), rate: PIECES / others.length, grade: 4, isCollected: true },
    })),
    ...CLASSES[at]!.small.map((reward, i) => ({ reward, rate: SMALL[i]!, grade: 2 })),
  ];
  // Pool 1 counts from 101, pool 2 from 201, pool 3 from 301. The numbers stay apart as long as a
  // pool has no more than a hundred prizes.
  return found.map((prize, i) => ({ ...prize, poolId: at + 1, refId: (at + 1) * 100 + i + 1 }));
};

type Goods = [poolId: number, name: string, reward: string, cost: string, resetType: number, limit: number];

/**
 * Pools 1 and 2 each have the ticket that pays for them, once for gold and once for diamonds. 0
 * matches no pool, as pools count from one.
 */
const SHELF: Goods[] = [
  [1, '雕花木券', item(CARVED, 1), item(GOLD, 50), A_DAY, 3],
  [1, '雕花木券', item(CARVED, 1), item(DIAMONDS, 15), A_DAY, 20],
  [2, '鎏金木券', item(GILT, 1), item(GOLD, 150), A_DAY, 1],
  [2, '鎏金木券', item(GILT, 1), item(DIAMONDS, 45), A_DAY, 20],
  [0, '木料', item(WOOD, 20), item(GOLD, 40), A_DAY, 5],
  [0, '石材', item(STONE, 20), item(GOLD, 60), A_DAY, 5],
  [0, '锦缎', item(BROCADE, 10), item(GOLD, 80), A_DAY, 5],
  [0, '成捆木料', item(WOOD, 100), item(DIAMONDS, 60), A_DAY, 5],
];
const GIFTS: [...Goods, productId?: number][] = [
  [0, '每日小礼', `${item(CARVED, 2)},${item(GILT, 1)}`, '', A_DAY, 1],
  [0, '添一把椅子', `${item(CARVED, 5)},${item(GILT, 3)},${item(DIAMONDS, 450)}`, '', A_WEEK, 2, 441],
  [0, '添一盏灯', `${item(CARVED, 12)},${item(GILT, 10)},${item(DIAMONDS, 1300)}`, '', A_WEEK, 2, 442],
  [0, '添一整间', `${item(CARVED, 40)},${item(GILT, 40)},${item(DIAMONDS, 4800)}`, '', IN_ALL, 1, 443],
];

/**
 * Shop numbers run on from SHELF into GIFTS, 1 to 8 and then 9 to 12, so a new line on the shelf
 * moves the numbers of the gifts.
 */
const tablesOf = (rooms: Room[]): FurnitureRefs => ({
  furnitureLotteryPoolRef: rooms.map(([name, words, imgBigBg], i) => {
    const { cost } = CLASSES[i]!;
    // The price of ten comes from the single cost, so a change in CLASSES reaches both.
    return { refId: i + 1, name, words, imgBigBg, cost, tenCost: timesCell(cost, 10) };
  }),
  furnitureLotteryPrizeRef: rooms.flatMap(prizesOf),
  furnitureLotteryShopRef: [
    ...SHELF.map(goods => ({ goods, type: GOODS, productId: undefined }) as const),
    ...GIFTS.map(([...goods]) => ({ goods, type: PACKAGES, productId: goods[6] }) as const),
  ].map(({ goods: [poolId, name, reward, cost, resetType, limit], type, productId }, i) => ({
    ...{ refId: i + 1, poolId, name, reward, cost, resetType, limit, type, productId },
  })),
});

/** Furniture that one draws, room by room. */
export const plans = Object.entries(ROOMS).map(
  ([key, rooms]): Plan<FurnitureRefs> => ({
    key,
    type: net.CmdEnumActivityType.FurnitureLottery,
    name: '家具抽奖',
    description: '全城的被子都上了竹竿，顺便把家里腾一腾。',
    farewell: '您抱回去的那床被子是隔壁的。隔壁说睡得很好，问能不能再错一晚。',
    icon: 'icon/couch-and-lamp',
    way: WAYS[key]!,
    feast: 'spring',
    fnId: eOpenRefId.FurnitureLottery,
    isMain: true,
    ...weekOf(key),
    claims: 0,
    tables: tablesOf(rooms),
  }),
);
