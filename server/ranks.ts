import type { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { forReading } from './engine/Remembered';
import type { World } from './engine/World';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';
import type { Neighbour } from './towns';

type Score = (player: Player) => number;
type Extra = (player: Player) => object;
type Circle = (player: Player) => readonly Player[];

const scores = new Map<net.CmdRankType, Score>();
const extras = new Map<net.CmdRankType, Extra>();
const circles = new Map<net.CmdRankType, Circle>();
const orders = new Map<net.CmdRankType, Circle>();

/**
 * A feature says by what a list ranks players: it follows from the player's own state, and the day. Who has nothing is
 * not listed. `extra` tells more of each.
 */
export function onRank(type: net.CmdRankType, score: Score, extra?: Extra) {
  scores.set(type, score);
  if (extra) extras.set(type, extra);
}

/** The same for a list of places that were won: who has them, the best first. */
export const onPlaces = (type: net.CmdRankType, order: Circle) => orders.set(type, order);

/** The same for a list of the player's own circle, such as his guild: everybody is on it, also without any score. */
export function onCircle(type: net.CmdRankType, circle: Circle, score: Score, extra?: Extra) {
  circles.set(type, circle);
  onRank(type, score, extra);
}

/** Made anew whenever something of the player may be different. */
interface Row {
  one: Player;
  id: number;
  value: number;
}

const byRank = (a: Row, b: Row) => b.value - a.value || a.id - b.id;
const rowOf = (one: Player, value: number): Row => ({ one, id: one.playerId, value });

/** Where a row stands, or would stand, among others. */
function placeIn(rows: readonly Row[], row: Row) {
  let [from, to] = [0, rows.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (byRank(rows[middle]!, row) < 0) from = middle + 1;
    else to = middle;
  }
  return from;
}

/** How a city stood when somebody last looked. */
interface Book {
  day: number;
  /** Who may have changed since. */
  stale: Set<Player>;
  rows: Map<Player, Row>;
  /** Who has a score, best first. */
  listed: readonly Row[];
}
const books = new WeakMap<World, Map<net.CmdRankType, Book>>();

/** Called for whoever is about to change. */
export function noteRankChange(player: Player) {
  for (const { stale } of books.get(player.world)?.values() ?? []) stale.add(player);
}

function openBook({ world, now }: Player, type: net.CmdRankType) {
  if (!books.has(world)) books.set(world, new Map());
  const known = books.get(world)!;
  const day = TimerUtils.zeroPoint(now);
  if (known.get(type)?.day !== day)
    known.set(type, { day, stale: new Set(world.players.values()), rows: new Map(), listed: [] });
  return known.get(type)!;
}

/** Who has a score, best first: only who has changed is asked again. */
function listed(player: Player, type: net.CmdRankType, score: Score) {
  const { world } = player;
  const book = openBook(player, type);
  const { stale, rows } = book;
  const listed = [...book.listed];
  for (const one of stale) {
    const before = rows.get(one);
    if (before) listed.splice(placeIn(listed, before), 1);
    // Who was about to come may not have come.
    const value = world.players.has(one.playerId) ? Math.max(score(one), 0) : 0;
    if (value) {
      const row = rowOf(one, value);
      rows.set(one, row);
      listed.splice(placeIn(listed, row), 0, row);
    } else rows.delete(one);
    if (!world.isTouched(one)) stale.delete(one);
  }
  book.listed = listed;
  return listed;
}

/** Everybody who is on a list, best first. */
export function ranking(player: Player, type: net.CmdRankType): readonly Row[] {
  const order = orders.get(type)?.(player);
  if (order) return order.map((one, i) => rowOf(one, i + 1));
  const score = scores.get(type) ?? refuse(ResultCode.badRequest);
  const circle = circles.get(type)?.(player);
  return forReading(() =>
    circle ? circle.map(one => rowOf(one, score(one))).sort(byRank) : listed(player, type, score),
  );
}

export interface Placed {
  one: Player | Neighbour;
  value: number;
}

interface Places {
  rows: readonly Placed[];
  /** The player's own; -1 when he is not listed. */
  place: number;
  score: number;
}
type List = (player: Player, size: number) => Places;
const lists = new Map<net.CmdRankType, List>();

/** A list that knows its best without a look at everybody. */
export const onList = (type: net.CmdRankType, list: List) => lists.set(type, list);

/** The first ones of a list, and where the player stands. */
export function placesOf(player: Player, type: net.CmdRankType, size: number): Places {
  const list = lists.get(type);
  if (list) return list(player, size);
  const all = ranking(player, type);
  const mine = all.findIndex(({ one, value }) => one === player && value > 0);
  return { rows: all.slice(0, size), place: mine < 0 ? -1 : mine + 1, score: all[mine]?.value ?? 0 };
}

/** What a list tells of somebody beside his score. */
export const describeRank = (type: net.CmdRankType, player: Player) =>
  extras.has(type) && { extInfo: JSON.stringify(extras.get(type)!(player)) };
