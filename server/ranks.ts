import type { net } from '@gen/net';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';

type Score = (player: Player) => number;
type Extra = (player: Player) => object;
type Circle = (player: Player) => readonly Player[];

const scores = new Map<net.CmdRankType, Score>();
const extras = new Map<net.CmdRankType, Extra>();
const circles = new Map<net.CmdRankType, Circle>();
const lowestFirst = new Set<net.CmdRankType>();

/** A feature says by what a list ranks players. Who has nothing is not listed. `extra` tells more of each. */
export function onRank(type: net.CmdRankType, score: Score, extra?: Extra) {
  scores.set(type, score);
  if (extra) extras.set(type, extra);
}

/** The same for a list of places that were won: the lowest number is the best. */
export function onPlace(type: net.CmdRankType, place: Score) {
  lowestFirst.add(type);
  onRank(type, place);
}

/** The same for a list of the player's own circle, such as his guild: everybody is on it, also without any score. */
export function onCircle(type: net.CmdRankType, circle: Circle, score: Score, extra?: Extra) {
  circles.set(type, circle);
  onRank(type, score, extra);
}

/** Everybody who is on a list, best first. */
export function ranking(player: Player, type: net.CmdRankType) {
  const score = scores.get(type) ?? refuse(ResultCode.badRequest);
  const sign = lowestFirst.has(type) ? -1 : 1;
  const circle = circles.get(type)?.(player);
  return (circle ?? player.everybody)
    .map(one => ({ one, value: score(one) }))
    .filter(({ value }) => circle || value > 0)
    .sort((a, b) => sign * (b.value - a.value) || a.one.playerId - b.one.playerId);
}

interface Places {
  rows: { one: Player; value: number }[];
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
  return { rows: all.slice(0, size), place: mine < 0 ? -1 : mine + 1, score: scoreOf(type, player) };
}

const scoreOf = (type: net.CmdRankType, player: Player) => scores.get(type)!(player);

/** What a list tells of somebody beside his score. */
export const describeRank = (type: net.CmdRankType, player: Player) =>
  extras.has(type) && { extInfo: JSON.stringify(extras.get(type)!(player)) };
