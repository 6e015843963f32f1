/*
 * Sets up a week in which pieces are earned by celebrating or paying, then placed in a puzzle for
 * rewards. Gifts and the final prize both watch the same count, `PLACED`, which the plan declares
 * as a stat of its own. The plan writes no begin or length itself; they come from `weekOf`.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { type PayPuzzlePieceRef, type PayPuzzleRefs, PIECES, PLACED } from '@/game/view/payPuzzle/puzzleRules';
import { clothingId, SECOND_CLOTHING } from '../../ref/soulmates/ids';
import type { Plan } from '../activities';
import { diamonds, gold, hours, item, stardust, tickets } from '../activities/rewardCells';
import { weekOf } from '../activities/weeks';

const SHEN_YAN = 1;
const BORROWED_SUIT = 4;
const suit = `${net.CmdItemType.soulmateClothing}_${clothingId(SHEN_YAN, BORROWED_SUIT)}_1`;

/** Whoever comes every day and celebrates as he always does has all pieces on the fifth; money is for the hurried. */
const EARNED: Omit<PayPuzzlePieceRef, 'refId'>[] = [
  {
    ...{ stat: 'celebrations', count: 2, name: '今日庆典' },
    ...{ hint: '办两场庆典，散场扫地，准能扫出一块', action: '去庆典', way: eGetWayType.MARKETING_VIEW },
  },
  ...[6, 30].map(count => ({
    ...{ stat: 'yuanPaid', count, name: '今日累充' },
    ...{ hint: '', action: '去充值', way: eGetWayType.RECHARGE_DIAMOND },
  })),
];

/** One for each piece. */
const GIFTS = [
  gold(100),
  diamonds(30),
  item(200011, 6),
  tickets(1),
  stardust(10),
  diamonds(60),
  tickets(2),
  hours(1),
  diamonds(60),
];

/**
 * The n-th gift is due at n placed pieces: the third, six of item 200011, at three. `GIFTS`
 * therefore needs as many entries as `PIECES`, and its order is the order of giving. The prize
 * falls due together with the last gift and names another reward in `instead`.
 */
const tables: PayPuzzleRefs = {
  payPuzzlePieceRef: EARNED.map((piece, i) => ({ refId: i + 1, ...piece })),
  payPuzzleGiftRef: GIFTS.map((reward, i) => ({ refId: i + 1, stat: PLACED, targetValue: i + 1, reward })),
  payPuzzlePrizeRef: [
    {
      ...{ refId: 1, stat: PLACED, targetValue: PIECES, reward: suit },
      instead: SECOND_CLOTHING,
    },
  ],
};

export const plans: Plan<PayPuzzleRefs>[] = [
  {
    key: 'puzzle',
    type: net.CmdEnumActivityType.payPuzzle,
    name: '还东西',
    description: '借过的伞、锅和半句话，年底前都送回去。还有一盒拼图。',
    farewell: '还清了。明天又可以去借了。',
    feast: 'moon',
    icon: 'icon/puzzle-piece',
    way: eGetWayType.PayPuzzle,
    fnId: eOpenRefId.PayPuzzle,
    isMain: true,
    ...weekOf('puzzle'),
    ownStats: [PLACED],
    tables,
  },
];
