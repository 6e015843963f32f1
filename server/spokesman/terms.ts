import { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { post } from '../chat/channels';
import { onDay } from '../days';
import { shownOutfit } from '../features/dress';
import { writeEmail } from '../features/email';
import type { Player } from '../Player';
import { shared } from '../records';
import { onLife } from '../residents';

const TERMS_KEPT = 20;
const DAYS = 7;

export const race = {
  /** The week in which he is, and his 势力 when it began. */
  raceWeek: 0,
  raceBase: 0,
  /** How much it had risen in the week before. */
  lastRace: { week: 0, score: 0 },
  /** How often he has held the title. */
  termsServed: 0,
};

const book = shared('spokesmen', {
  /** Up to this week the title is settled. */
  week: 0,
  holders: [] as Omit<net.ICmdSpokesmanVO, 'nickname'>[],
});

const weekOf = (time: number) =>
  Math.round((TimerUtils.zeroPoint(time) / TimerUtils.oneDayMilliseconds - TimerUtils.getNowTimeWeek(time)) / DAYS);
export const endOfTerm = ({ now }: Player) =>
  TimerUtils.zeroPoint(now) + (DAYS + 1 - TimerUtils.getNowTimeWeek(now)) * TimerUtils.oneDayMilliseconds;

/** A new week begins at zero for everybody. */
export function enterWeek(player: Player) {
  const week = weekOf(player.now);
  if (player.raceWeek === week) return;
  player.lastRace = { week: player.raceWeek, score: player.raceWeek ? player.historyMaxPower - player.raceBase : 0 };
  Object.assign(player, { raceWeek: week, raceBase: player.historyMaxPower });
}

onDay('spokesman', enterWeek);
onLife(enterWeek);

/** By how much somebody's 势力 has risen in a week. */
function riseIn(player: Player, week: number) {
  if (player.raceWeek === week) return player.historyMaxPower - player.raceBase;
  return player.lastRace.week === week ? player.lastRace.score : 0;
}

export const raceScore = (player: Player) => riseIn(player, weekOf(player.now));

/** Whoever rose most in the last week speaks for the city in this one. The very first is the strongest. */
export function holders(player: Player) {
  const terms = book.of(player);
  const week = weekOf(player.now);
  if (terms.week === week) return terms.holders;
  const score = (one: Player) => (terms.week ? riseIn(one, week - 1) : one.historyMaxPower);
  const best = player.everybody.reduce((best, one) => (score(one) > score(best) ? one : best));
  const isElected = terms.week > 0;
  terms.week = week;
  const winner = player.playerId === best.playerId ? player : player.other(best.playerId)!;
  winner.termsServed++;
  const { playerId, level, vipLevel, identityRefId, playerPersonality } = winner;
  const term = (terms.holders.at(-1)?.term ?? 0) + 1;
  const clothingRefId = shownOutfit(winner).outfit.look!.clothingRefId;
  const holder = { term, playerId, level, vipLevel, identityRefId, playerPersonality, clothingRefId };
  terms.holders = [...terms.holders, holder].slice(-TERMS_KEPT);
  // Nobody raced for the very first term.
  if (isElected) {
    writeEmail(winner, '当选代言人', { count: term });
    post(player, net.ChatChannel.System, 'spokesman', winner.nickname);
  }
  return terms.holders;
}
