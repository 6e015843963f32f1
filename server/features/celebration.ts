import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { MarketingActivityOrderRefMgr } from '@/data/ref/MarketingActivityOrderRefMgr';
import { CELEBRATION_COST } from '@/game/view/building/operations';
import { tapIncome } from '@/game/view/building/shopIncome';
import { payCoins, paySeconds } from '../city';
import type { Player } from '../Player';
import { tally } from '../stats';
import { checkOpen } from './funcOpen';

const { EXPERIENCE, MARKETING_POINT, RENOWN } = eCURRENCY_INITIAL_TYPE;
const POINT_EVERY = 60_000;
/** No finger is faster. */
const TAP_EVERY = 100;
const TAPS_AT_ONCE = 100;
/** Celebrations bring a twentieth of a level, about: they carry the player on when his shops have grown up. */
const RENOWN_PART = 20;
/** And everybody who lends a hand learns from it. */
const TALENT_EXPERIENCE = 50;

/** Celebration points come with time while there is a shop, and never grow past what one can hold. */
export function growPoints(player: Player) {
  const { now } = player;
  player.pointsUntil = Math.min(player.pointsUntil || now, now);
  const points = Math.floor((now - player.pointsUntil) / POINT_EVERY);
  player.pointsUntil += points * POINT_EVERY;
  if (Object.keys(player.industries).length) givePoints(player, points);
}

export function givePoints(player: Player, points: number) {
  const most = Number(ConstantRefMgr.it.getConstantRefById('maxMarketingPoint')!.value);
  const room = Math.max(most - player.count(MARKETING_POINT), 0);
  player.grant(MARKETING_POINT, Math.min(points, room));
}

/** Pays taps on the city. Gives those that count. */
export function payTaps(player: Player, count: number) {
  const { now } = player;
  // After the clock was set back, the last taps lie ahead.
  const passed = player.tappedUntil > now ? Number.POSITIVE_INFINITY : now - player.tappedUntil;
  const possible = Math.min(Math.floor(passed / TAP_EVERY), TAPS_AT_ONCE);
  const taps = Math.max(Math.min(count, possible), 0);
  if (taps) player.tappedUntil = now;
  payCoins(player, taps * tapIncome(player.earning.perMinute));
  return taps;
}

/** Pays more or less, by how it is rated. */
export function celebrate(player: Player) {
  checkOpen(player, eOpenRefId.marketing);
  player.pay(MARKETING_POINT, CELEBRATION_COST);
  const possible = MarketingActivityOrderRefMgr.it.getAllRefs().filter(row => row.targetVipLevel <= player.vipLevel);
  let chance = Math.random() * possible.reduce((sum, { weight }) => sum + weight, 0);
  // biome-ignore lint/suspicious/noAssignInExpressions: the chance is used up row after row
  const rating = possible.find(({ weight }) => (chance -= weight) < 0)!;
  tally(player, 'celebrations');
  const renown = player.grant(RENOWN, Math.ceil(player.level ** 2 / RENOWN_PART));
  const learnt = player.grant(EXPERIENCE, TALENT_EXPERIENCE + player.level);
  return { reward: [...paySeconds(player, rating.rewardMinute * 60), ...renown, ...learnt], score: rating.refId };
}
