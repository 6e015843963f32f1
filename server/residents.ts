import { net } from '@gen/net';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onDay, onHour } from './days';
import { hourOf } from './engine/Session';
import type { World } from './engine/World';
import { FOR_ALL, feature } from './feature';
import type { Player } from './Player';
import { pickUnheard, readWords } from './words';

export type Temper = 'warm' | 'joker' | 'foodie' | 'dandy' | 'counter' | 'owl' | 'rival' | 'shy';

interface Character {
  name: string;
  sex: 'm' | 'f';
  temper: Temper;
  declaration: string;
  /** The name of the guild to which he belongs, if any. */
  guild: string;
}

type Draw = (from: number, to: number) => number;
type Life = (resident: Player, draw: Draw, days: number) => void;

const HOUR = 3600_000;
const DAY = TimerUtils.oneDayMilliseconds;
/** So many residents catch up on their days each second: all at once would hold up who plays. */
const DAYS_A_SECOND = 4;
const OPEN_ID = 'resident-';
const HEARD = 16;
/** As many people as the words describe. */
const CHARACTERS = readWords<keyof Character>('residents') as Character[];
export const RESIDENTS = CHARACTERS.length;
/** How grown up the most diligent one is when a city opens: as somebody who played for so many days. */
const HEAD_START = 3;

const state = {
  /** As many days of work as his level is worth. */
  daysWorked: 0,
  /** What residents have told him last. */
  heard: [] as string[],
};

type Kept = typeof state;
declare module './Player' {
  interface Player extends Kept {}
}

/** The level that a steady player has after so many days, and back. */
export const levelAfter = (days: number) => Math.floor(3 + 26 * Math.log(1 + 4 * days));
const daysUntil = (level: number) => Math.max((Math.exp((level - 3) / 26) - 1) / 4, 0);

const lives: Life[] = [];

/**
 * Lets the residents take part in a feature. The hook is called when one moves in, with 0 days, and once a day or later,
 * with the days since; it does to him what he would have done: fights won, clothes bought, a score reached. He may be new
 * to the feature each time. `draw(1, 6)` throws his dice for the day.
 *
 *     onLife((resident, draw, days) => { resident.fields += draw(0, 2) * days; });
 *
 * What a resident does in answer to a player is done at once, or by `player.later(seconds, ...)`.
 */
export const onLife = (life: Life) => lives.push(life);

/** Who a resident is; nothing for real players. */
export const characterOf = ({ openId }: Player) =>
  openId.startsWith(OPEN_ID) ? CHARACTERS[(numberOf(openId) - 1) % RESIDENTS] : undefined;
export const isResident = (player: Player) => player.openId.startsWith(OPEN_ID);

const towns = new WeakMap<World, { players: number; residents: readonly Player[] }>();

/** They never leave, so nobody looks for them among thousands of players each time. */
export function residentsOf(player: Player) {
  const { world } = player;
  const { size } = world.players;
  if (towns.get(world)?.players !== size) {
    towns.set(world, { players: size, residents: player.everybody.filter(isResident) });
  }
  return [...towns.get(world)!.residents];
}

const numberOf = (openId: string) => Number(openId.slice(OPEN_ID.length));

/** The same numbers for the same resident and time. */
export function diceAt({ openId }: Player, time: number): Draw {
  let seed = (numberOf(openId) * 7919 + time / 60_000) % 2147483647;
  return (from, to) => {
    seed = (seed * 48271) % 2147483647;
    return from + (seed % (to - from + 1));
  };
}

const dice = (player: Player) => diceAt(player, TimerUtils.zeroPoint(player.now));

/** What his temper makes of a time to answer; an owl is awake at night. */
const PATIENCE: Record<Temper, number> = {
  rival: 1,
  joker: 1.3,
  warm: 1.5,
  counter: 2,
  foodie: 2.5,
  dandy: 3,
  owl: 4,
  shy: 5,
};

/** So many seconds somebody lets others wait, each in his own way. */
export function hesitation(resident: Player, from: number, to: number) {
  const hour = (resident.now - TimerUtils.zeroPoint(resident.now)) / HOUR;
  const temper = characterOf(resident)?.temper ?? 'warm';
  const patience = temper === 'owl' && (hour < 5 || hour >= 20) ? 1 : PATIENCE[temper];
  return patience * (from + Math.random() * (to - from));
}

/** In his own way, and nothing that the player has just heard from somebody else. */
export function sayTo(player: Player, resident: Player, lines: readonly { temper: string; text: string }[]) {
  const temper = characterOf(resident)?.temper;
  const line = pickUnheard(
    lines.filter(line => line.temper === temper),
    player.heard,
  );
  if (line) player.heard = [...player.heard, line.text].slice(-HEARD);
  return line?.text;
}

const moments = new WeakMap<Player, number>();

/** When it happens what somebody does: residents have done at hours of their own what is worked out afterwards. */
export const momentOf = (player: Player) => moments.get(player) ?? player.now;

/** Who moves in has been here for some time, each a little shorter than the one before him. */
function dayOf(resident: Player, days: number) {
  const { now } = resident;
  const number = numberOf(resident.openId);
  if (!days) return now - (HEAD_START * DAY * (RESIDENTS - ((number - 1) % RESIDENTS))) / RESIDENTS;
  const draw = diceAt(resident, TimerUtils.zeroPoint(now) + 1);
  const time = TimerUtils.zeroPoint(now) + (number % 24) * HOUR + draw(0, HOUR - 1) - draw(0, days - 1) * DAY;
  return time > now ? time - DAY : time;
}

const diligenceOf = ({ openId }: Player) => (numberOf(openId) * 37) % 100;
/** 1 for one or two who do as much as anybody, and next to nothing for most. */
export const zealOf = (resident: Player) => (diligenceOf(resident) / 99) ** 20;
/**
 * How much of a steady player's day somebody does at best, in per cent. The laziest one never gets past the beginnings:
 * whoever comes late finds somebody whom he can beat.
 */
const effortOf = (resident: Player) =>
  diligenceOf(resident) && 20 + diligenceOf(resident) + Math.floor(100 * zealOf(resident));

/** Some are diligent, and all have days on which they aren't: so they overtake each other. */
function work(player: Player, draw: Draw, days: number) {
  player.daysWorked ||= daysUntil(player.level);
  player.daysWorked += (days * draw(0, effortOf(player))) / 100;
  player.level = Math.min(Math.max(player.level, levelAfter(player.daysWorked)), PlayerLevelRefMgr.it.topLevel);
  player.identityRefId = Math.min(1 + Math.floor(player.level / 10), 10);
  player.vipLevel = Math.max(player.vipLevel, Math.floor((player.level * (diligenceOf(player) % 10)) / 80));
}

function live(player: Player, days: number) {
  const draw = dice(player);
  doAt(dayOf(player, days), player, () => {
    work(player, draw, days);
    for (const life of lives) life(player, draw, days);
  });
}

function doAt(moment: number, player: Player, task: () => void) {
  moments.set(player, moment);
  try {
    task();
  } finally {
    moments.delete(player);
  }
}

/**
 * A resident's day may pass in the middle of what somebody asks of him. Where he belongs changes only when that is
 * answered, though as of the hour at which he came or went.
 */
export function afterwards(resident: Player, task: () => void) {
  const moment = momentOf(resident);
  resident.later(0, () => doAt(moment, resident.other(resident.playerId)!, task));
}

onDay('residents', (player, days) => {
  if (isResident(player)) live(player, days);
});

/** The hour for which a town's work is planned already: thousands may come to see it. */
const planned = new WeakMap<World, number>();

/**
 * Nobody works while nobody looks. Each has an hour at which his day is over, so that there is always some news; and who
 * comes back after a night doesn't wait for the whole town.
 */
onHour('town', player => {
  const { world } = player;
  const planBefore = planned.get(world) ?? 0;
  if (isResident(player) || planBefore === hourOf(player.now)) return;
  planned.set(world, hourOf(player.now));
  world.onFailure(() => planned.set(world, planBefore));
  const today = TimerUtils.zeroPoint(player.now);
  const hour = (player.now - today) / HOUR;
  const due = residentsOf(player).filter(one => one.caughtUp < today && numberOf(one.openId) % 24 <= hour);
  for (const [i, { playerId }] of due.entries()) player.later(i / DAYS_A_SECOND, () => player.other(playerId));
});

/** Lets residents move in until the city has so many. Who lives here stays as he is. */
export function settle(world: World, count: number) {
  const known = new Set([...world.players.values()].map(({ openId }) => openId));
  const missing = Array.from({ length: count }, (_, i) => i + 1).filter(i => !known.has(OPEN_ID + i));
  if (!missing.length) return;
  world.change(undefined, () => {
    for (const i of missing) moveIn(world, i, count);
  });
}

function moveIn(world: World, i: number, count: number) {
  const { name, sex, declaration } = CHARACTERS[(i - 1) % RESIDENTS]!;
  const isTaken = [...world.players.values()].some(({ nickname }) => nickname === name);
  const { MALE, FEMALE } = net.CmdGenderEnum;
  const player = world.register(OPEN_ID + i, sex === 'm' ? MALE : FEMALE);
  if (!isTaken) player.nickname = name;
  player.declaration = declaration;
  // Friends from one guild are not all of an age.
  player.daysWorked = HEAD_START * (((i * 61) % count) / count) ** 3;
  live(player, 0);
}

export const residents = feature(FOR_ALL, state, {});
