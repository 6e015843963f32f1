/*
 * Sells three pots, each of which pays a fixed reward on seven days. A pot's number, counted from
 * 1, links its product, its stat and its table of days.
 */
import { net } from '@gen/net';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { daysTable, type PotDayRef, type PotRef } from '@/game/view/cornucopia/potRules';
import { IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { Plan } from '../activities';
import { diamonds, gold } from '../activities/rewardCells';
import { turn } from './paidOffers';

/**
 * Sets both the rows of a pot and the plan's claims, so the days to collect grow with the rewards.
 */
const DAYS = 7;
/**
 * Pots take consecutive products from here: 511, 512 and 513. A new pot belongs at the end, or the
 * later ones change product.
 */
const FIRST_PRODUCT = 511;

const POTS: [name: string, note: string, words: string, aDay: string][] = [
  ['盆底一枚', '钻石', '放一枚，明天还是一枚。多的那份，是我们添的。', diamonds(120)],
  ['半盆', '再加金元宝', '晃一晃有响。别老晃，它晕。', `${diamonds(500)},${gold(60)}`],
  ['满到盆沿', '再加几袋铜钱', '再多一枚，就得跟胖婶借面盆了。', `${diamonds(1100)},${gold(120)},1_200012_3`],
];

const cornucopiaRef: PotRef[] = POTS.map(([name, note, words], i) => ({
  ...{ refId: i + 1, name, note, words, reward: '', cost: '', limit: 1, resetType: IN_ALL },
  productId: FIRST_PRODUCT + i,
}));

/**
 * The day rows and ownStats both get the name from here, so they cannot drift apart.
 */
const potStat = (refId: number) => `pot${refId}`;

/**
 * Targets run from 1 to 7 with an equal reward on each: the first pot brings 7 times 120, or 840
 * diamonds.
 */
const daysOf = (potRefId: number, reward: string): PotDayRef[] =>
  Array.from({ length: DAYS }, (_, i) => ({
    ...{ refId: i + 1, potRefId, stat: potStat(potRefId), targetValue: i + 1, reward },
  }));

/** Pots are sold for three days, and whoever buys one on the last of them has all its seven. */
export const plans: Plan[] = [
  {
    ...turn('pots'),
    type: net.CmdEnumActivityType.cornucopia,
    name: '聚宝盆',
    farewell: '盆空了。拿去种棵葱，也挺好。',
    icon: 'icon/money-bag',
    description: '今天买，每天领一份。漏了哪天，留在盆里。',
    way: eGetWayType.Cornucopia,
    fnId: eOpenRefId.Cornucopia,
    feast: 'moon',
    claims: DAYS,
    ownStats: POTS.map((_, i) => potStat(i + 1)),
    tables: {
      cornucopiaRef,
      ...Object.fromEntries(POTS.map(([, , , aDay], i) => [daysTable(i + 1), daysOf(i + 1, aDay)])),
    },
  },
];
