import type { net } from '@gen/net';
import { forReading } from './Fields';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';

type Score = (player: Player) => number;
type Extra = (player: Player) => object;
type Circle = (player: Player) => readonly Player[];

const scores = new Map<net.CmdRankType, Score>();
const extras = new Map<net.CmdRankType, Extra>();
const circles = new Map<net.CmdRankType, Circle>();
const orders = new Map<net.CmdRankType, Circle>();

/** A feature says by what a list ranks players. Who has nothing is not listed. `extra` tells more of each. */
export function onRank(type: net.CmdRankType, score: Score, extra?: Extra) {
  scores.set(type, score);
  if (extra) extras.set(type, extra);
}

/**
 * A score that follows from the player's own state, and from nothing else: neither the clock nor what players share. It
 * is worked out anew when he has changed.
 */
export function lasting(score: Score): Score {
  const known = new WeakMap<Player, { state: object; value: number }>();
  return player => {
    const { settledState: state } = player;
    if (!state) return score(player);
    let last = known.get(player);
    if (last?.state !== state) {
      last = { state, value: score(player) };
      known.set(player, last);
    }
    return last.value;
  };
}

/** The same for a list of places that were won: who has them, the best first. */
export const onPlaces = (type: net.CmdRankType, order: Circle) => orders.set(type, order);

/** The same for a list of the player's own circle, such as his guild: everybody is on it, also without any score. */
export function onCircle(type: net.CmdRankType, circle: Circle, score: Score, extra?: Extra) {
  circles.set(type, circle);
  onRank(type, score, extra);
}

interface Row {
  one: Player;
  value: number;
}

const byRank = (a: Row, b: Row) => b.value - a.value || a.one.playerId - b.one.playerId;

/** Everybody who is on a list. */
function listed(player: Player, type: net.CmdRankType): Row[] {
  const score = scores.get(type) ?? refuse(ResultCode.badRequest);
  const circle = circles.get(type)?.(player);
  const rows = forReading(() => (circle ?? player.everybody).map(one => ({ one, value: score(one) })));
  return circle ? rows : rows.filter(({ value }) => value > 0);
}

/** Who has won which place. */
const placed = (player: Player, type: net.CmdRankType) =>
  orders
    .get(type)?.(player)
    .map((one, i): Row => ({ one, value: i + 1 }));

/** Everybody who is on a list, best first. */
export const ranking = (player: Player, type: net.CmdRankType) =>
  placed(player, type) ?? listed(player, type).sort(byRank);

export const isEmpty = (player: Player, type: net.CmdRankType) =>
  !(placed(player, type) ?? listed(player, type)).length;

interface Places {
  rows: Row[];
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
  const places = placed(player, type);
  const all = places ?? listed(player, type);
  const mine = all.find(({ one, value }) => one === player && value > 0);
  const place = mine ? (places ? mine.value : all.filter(row => byRank(row, mine) <= 0).length) : -1;
  if (!places && size) all.sort(byRank);
  return { rows: all.slice(0, size), place, score: mine?.value ?? 0 };
}

/** What a list tells of somebody beside his score. */
export const describeRank = (type: net.CmdRankType, player: Player) =>
  extras.has(type) && { extInfo: JSON.stringify(extras.get(type)!(player)) };
