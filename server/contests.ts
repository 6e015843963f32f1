import { TimerUtils } from '@/qj/util/TimerUtils';
import { chance } from './battle/chance';
import type { Player } from './Player';
import { characterOf, isResident, type Temper } from './residents';

/** How many take part, and from when to when; each contest of a time has winners of its own by its key. */
export interface Contest {
  key: string;
  start: number;
  end: number;
  size: number;
}

/** Somebody whom nobody plays, of this city or another one. */
interface Contestant {
  playerId: number;
  temper: Temper;
}

/** A figure, or how it changes with the level: `[[60, 800], [140, 120]]`. Between the rows it does so evenly. */
export type Measure = number | readonly (readonly [level: number, value: number])[];

/** Some contests are better attended than others: what the first would reach if nobody were ahead of him. */
const FORM = { least: 0.95, most: 1.75 };
/** So far behind the first somebody does half of it, and how steeply it goes down from there. */
const BEHIND = 3;
const STEEPNESS = 0.8;
/** What a city does in each hour of a day: little at night, most in the evening. */
const BUSTLE = [3, 1, 1, 0, 0, 1, 2, 3, 4, 4, 4, 5, 7, 6, 4, 4, 5, 6, 8, 10, 12, 12, 9, 6];
const A_DAY = BUSTLE.reduce((sum, hour) => sum + hour);
/** In which part of a contest people do most: above 1 at its end, below 1 at its beginning. */
const PACE: Record<Temper, number> = {
  counter: 0.5,
  foodie: 0.8,
  warm: 1,
  dandy: 1.1,
  rival: 1.2,
  joker: 1.5,
  owl: 1.8,
  shy: 2.5,
};
const HOUR = 3600_000;
/** Whoever was not here for so long measures nobody. */
const WEEK = 7 * TimerUtils.oneDayMilliseconds;
/** Of so many players the best one is an exception. */
const CROWD = 4;

const seedOf = ({ key, start }: Contest) =>
  [...key].reduce((seed, letter) => Math.imul(seed, 31) + letter.charCodeAt(0), Math.floor(start / HOUR)) | 0;

/** How much a city has done since its first midnight, in days. */
function bustle(time: number) {
  const midnight = TimerUtils.zeroPoint(time);
  const hours = (time - midnight) / HOUR;
  const hour = Math.floor(hours);
  const done = BUSTLE.slice(0, hour).reduce((sum, one) => sum + one, 0) + BUSTLE[hour]! * (hours - hour);
  return midnight / TimerUtils.oneDayMilliseconds + done / A_DAY;
}

/** From 0 for whoever will be the best in a contest to 1. */
export const lotOf = ({ playerId }: Pick<Contestant, 'playerId'>, contest: Contest) =>
  chance(playerId + seedOf(contest))();

/**
 * Tells what any neighbour has reached in a contest at a time. A 1 is what a player reaches who puts in good days: a
 * feature says how much that is, for players of the level of those who are here.
 *
 * Nobody wants to win each time, or to lose to somebody who hardly tried. So neighbours do as players do, however many
 * they are: a few put in good days, about ten do as much as an ordinary player, half of that, and most look in now and
 * then. The first is better than a good player two times in three, by much or by little. All is settled when the contest
 * begins, by who they are and when it is: what players do changes nobody's mind, and everybody sees the same list.
 */
export function resultsAt(time: number, contest: Contest) {
  const { start, end, size } = contest;
  const form = FORM.least + (FORM.most - FORM.least) * chance(seedOf(contest))();
  const from = bustle(start);
  const passed = (bustle(Math.min(Math.max(time, start), end)) - from) / (bustle(end) - from);
  return (one: Contestant) =>
    form * (1 + (size * lotOf(one, contest)) / BEHIND) ** -STEEPNESS * passed ** PACE[one.temper];
}

/**
 * The level, or another figure, of those by whom neighbours measure themselves: the best who was here lately. Where there
 * are more, one who has left the others far behind counts for himself. While nobody is here they remember everybody.
 */
export function standardOf({ everybody, now, playerId }: Player, figure: (player: Player) => number) {
  const players = everybody.filter(one => !isResident(one));
  const isHere = (one: Player) =>
    now - one.lastOfflineTime < WEEK || one.playerId === playerId || !!one.session?.socket;
  const here = players.filter(isHere);
  const figures = (here.length ? here : players).map(figure);
  return figures.sort((a, b) => b - a)[Math.floor(figures.length / CROWD)] ?? 0;
}

/** What a measure is at a level. */
export function measureAt(measure: Measure, level: number) {
  if (typeof measure === 'number') return measure;
  const next = measure.findIndex(([from]) => from > level);
  if (next < 1) return measure.at(next)![1];
  const [[from, low], [to, high]] = [measure[next - 1]!, measure[next]!];
  return low * (high / low) ** ((level - from) / (to - from));
}

export const scaled = (measure: Measure, factor: number): Measure =>
  typeof measure === 'number' ? measure * factor : measure.map(([level, value]) => [level, value * factor]);

/** What a resident will have reached when a contest is over. */
export const finishOf = (resident: Player, contest: Contest) =>
  resultsAt(contest.end, contest)({ playerId: resident.playerId, temper: characterOf(resident)!.temper });

/**
 * What a resident has done on his days of a contest that is counted as it goes on: his part of what he will have reached
 * in the end, on some days more than on others.
 */
export function dayIn(resident: Player, contest: Contest, draw: (from: number, to: number) => number) {
  const days = (contest.end - contest.start) / TimerUtils.oneDayMilliseconds;
  return (finishOf(resident, contest) * draw(60, 140)) / 100 / days;
}
