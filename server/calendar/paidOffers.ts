/*
 * Builds the plans for offers bought with yuan or diamonds: a first-payment present that stays
 * open, and short sales that follow one another. The tuple lists at the top are mapped into table
 * rows whose refId is their position counted from 1, so the order of a list is part of its data.
 * `turn` gives a rotating plan its shared fields, its length and its begin, which it looks up in
 * the `TURNS` rota by key. The self-chosen shop in `selectShop.ts` takes its dates from the same
 * rota.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { OfferRefs } from '@/game/view/rechargeActivity/offerRefs';
import type { Plan } from '../activities';
import { diamonds, gold, hours, wishes } from '../activities/rewardCells';
import { every, takeTurns } from '../activities/turns';

/**
 * A reward cell reads type_id_amount, and several cells are joined by commas. The products are
 * bound to these rows by position, so a row put in the middle moves those after it to another
 * product.
 */
const ONE_YUAN: [name: string, words: string, reward: string][] = [
  ['一元一碗', '汤还是五文。这份一块钱，两样都在碗里。', '1_200011_12,1_200023_3'],
  ['刚好买块饼', '胖婶问，一块钱的饼，够不够她尝第二口。', `${gold(200)},1_200070_5`],
  ['扣子一包', '十二颗扣子，配不成对，缝上就都是一家的。', '1_200067_60,1_200068_30'],
  ['一封快信', '楚云飞送。到了门口，他会忘了来干什么。', '1_100052_4,1_200059_4'],
  ['哨子响一声', '吹了不一定是你家那只来。来了都有得吃。', `1_200114_1,1_200115_100`],
  ['半截铅笔', '前半截让温如玉数没了。', '1_200110_5,1_200069_5'],
  ['砖两头', '搬砖的管砖叫一头。没人纠正他。', `1_200001_40,1_200002_40,${diamonds(100)}`],
];
/**
 * The bundle is the seven reward strings joined into one, so it follows changes made above. It has
 * to come last: it is row 8 and product 208 now, and an eighth single offer would move it to 209.
 */
const ALL_OF_THEM = [
  '七样都要',
  '一回买齐，省得点七下。',
  ONE_YUAN.map(([, , reward]) => reward).join(','),
] satisfies (typeof ONE_YUAN)[number];

/** Products from 201 on, in the same order. */
const oneYuanBuyRef: OfferRefs['oneYuanBuyRef'] = [...ONE_YUAN, ALL_OF_THEM].map(([name, words, reward], i) => {
  const refId = i + 1;
  return { refId, name, words, reward, cost: '', limit: 1, resetType: IN_ALL, productId: 200 + refId };
});

/**
 * A row carries a price in diamonds or a productId, not both. The limit counts within resetType:
 * 早市头一筐 can be bought twice on each day, six times in a run of three days, while 后院的柴 can be
 * bought three times in all.
 */
const GIFTS: [name: string, reward: string, cost: string, resetType: number, limit: number, productId?: number][] = [
  ['尝一口', `${diamonds(30)},1_200011_2`, '', A_DAY, 1],
  ['早市头一筐', `${wishes(1)},${hours(1)}`, diamonds(80), A_DAY, 2],
  ['灶台边的罐子', `${gold(300)},1_200068_20`, diamonds(100), A_DAY, 2],
  ['随手一提', diamonds(760), '', IN_ALL, 2, 221],
  ['两手都满', `${diamonds(3500)}`, '', IN_ALL, 2, 222],
  ['雇车来拉', `${diamonds(8000)}`, '', IN_ALL, 1, 223],
  ['后院的柴', `${hours(8)},${gold(300)}`, diamonds(240), IN_ALL, 3],
];

/**
 * Two rows ask for 6 yuan: one starts over each day, the other counts once for the whole run.
 * Paying 30 yuan on one day reaches the first three rows, which hold 100 + 200 + 660 = 960
 * diamonds besides the items.
 */
const CHARGES: [yuan: number, reward: string, resetType: number][] = [
  [6, `${diamonds(100)},1_200011_6`, A_DAY],
  [6, `${diamonds(200)},${hours(2)}`, IN_ALL],
  [30, diamonds(660), IN_ALL],
  [98, diamonds(1950), IN_ALL],
  [198, diamonds(3500), IN_ALL],
  [328, diamonds(5800), IN_ALL],
];

const [WOMAN, MAN] = [508019, 508077];

/**
 * Spread before a plan's own fields, so whatever is written after it wins; that is how
 * `select-shop` swaps the feast for its own.
 */
const common = { feast: 'rose', isOffer: true, claims: 0, description: '' } as const;
/** They run while no clothes are on sale, one at a time. A new one has a line of its own, with its first day. */
const TURNS = {
  '1970-01-01': [
    ...['one-yuan', 'caravan', 'recharge-activity', 'stochastic-recharge'],
    ...['limit-bene', 'select-shop', 'pots', 'limit-buy'],
  ],
};
/**
 * Slots lie ten days apart and a sale fills three of them, which keeps neighbours in the rota from
 * overlapping. `runs` in `turn` must stay within that gap.
 */
const turnOf = takeTurns(TURNS, every(10, 7));
/**
 * Takes any string, so the compiler won't notice a key that isn't in `TURNS`. Put a new key into
 * the rota first.
 */
export const turn = (key: string) => ({
  ...common,
  key,
  begins: turnOf(key),
  runs: 3,
});
/** Longer than anybody will play. */
const ALWAYS = 100_000;

/**
 * `first-charge` returns at the same interval as it lasts, so a single run covers everything. Its
 * three rows ask for 1, 2 and 3 in daysSinceCharge, a number taken from position. In
 * `stochastic-recharge` the weights add up to 100 and read as per cent: 600 diamonds come 5 times
 * in 100, and a draw is worth 116 on average (20 + 30 + 36 + 30), on top of the fixed 60.
 */
export const plans: Plan[] = [
  {
    ...common,
    key: 'first-charge',
    type: net.CmdEnumActivityType.firstCharge,
    name: '首充好礼',
    icon: 'icon/wrapped-gift',
    way: eGetWayType.DyFirstRecharge,
    begins: every(ALWAYS),
    runs: ALWAYS,
    ownStats: ['daysSinceCharge'],
    tables: {
      firstChargeConfigRef: [{ refId: 1, suitIds: [WOMAN, MAN] }],
      firstChargeRef: [
        { name: '有人先付了账', words: '头一回充值，多少都算。衣裳当天就能穿。', reward: '' },
        {
          name: '袖口里还有',
          words: '上回那件没白量。口袋里，师傅又放了点东西。',
          reward: `${gold(200)},${diamonds(100)}`,
        },
        { name: '回头客的糖', words: '三天都到了。没有第四份，先说清楚。', reward: `${diamonds(200)},1_200011_6` },
      ].map((row, i) => ({ ...row, refId: i + 1, stat: 'daysSinceCharge', targetValue: i + 1 })),
    } satisfies Partial<OfferRefs>,
  },
  {
    ...turn('one-yuan'),
    type: net.CmdEnumActivityType.oneYuanBuy,
    name: '一元购',
    icon: 'icon/coin',
    way: eGetWayType.DyOneYuanBuy,
    tables: { oneYuanBuyRef },
  },
  {
    ...turn('limit-buy'),
    type: net.CmdEnumActivityType.limitBuyGift,
    name: '限购礼包',
    icon: 'icon/wrapped-gift',
    way: eGetWayType.DyLimitBuy,
    tables: {
      limitBuyGiftRef: GIFTS.map(([name, reward, cost, resetType, limit, productId], i) => ({
        ...{ refId: i + 1, name, reward, cost, resetType, limit, productId },
      })),
    } satisfies Partial<OfferRefs>,
  },
  {
    ...turn('recharge-activity'),
    type: net.CmdEnumActivityType.rechargeActivity,
    name: '充值活动',
    icon: 'icon/gem-stone',
    way: eGetWayType.DyRechargeActivity,
    tables: {
      rechargeActivityRef: CHARGES.map(([targetValue, reward, resetType], i) => ({
        ...{ refId: i + 1, stat: 'yuanPaid', targetValue, reward, resetType },
      })),
    } satisfies Partial<OfferRefs>,
  },
  {
    ...turn('stochastic-recharge'),
    type: net.CmdEnumActivityType.stochasticRecharge,
    name: '找零红封',
    icon: 'icon/red-envelope',
    way: eGetWayType.StochasticRecharge,
    tables: {
      stochasticRechargeRef: [{ refId: 1, stat: 'yuanPaid', targetValue: 1, resetType: A_DAY, reward: diamonds(60) }],
      stochasticLotRef: [
        { refId: 1, reward: diamonds(40), weight: 50 },
        { refId: 2, reward: diamonds(100), weight: 30 },
        { refId: 3, reward: diamonds(240), weight: 15 },
        { refId: 4, reward: diamonds(600), weight: 5 },
      ],
    } satisfies Partial<OfferRefs>,
  },
];
