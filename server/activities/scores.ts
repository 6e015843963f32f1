import type { World } from '../engine/World';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { type Activity, runOf } from './index';

/** What somebody has done in an activity, by figures. */
type Done = Record<string, number>;

interface Score {
  one: Player;
  id: number;
  done: Done;
  isPlayed: boolean;
}

/** By activity and player. */
const books = new WeakMap<World, Map<string, Map<number, Score>>>();

/**
 * What everybody has done in an activity, as a book beside the players: looking through ten thousand of them takes too long
 * for each request. It is made when somebody first asks; `follow` keeps it.
 */
export function scoresIn({ world }: Player, { activityId }: Activity, doneBy: (one: Player) => Done | undefined) {
  if (!books.has(world)) books.set(world, new Map());
  const all = books.get(world)!;
  let book = all.get(activityId);
  if (!book) {
    book = new Map();
    for (const one of world.players.values()) write(book, one, doneBy(one));
    for (const old of all.keys()) if (world.now > runOf(old)!.closeTime) all.delete(old);
    all.set(activityId, book);
  }
  return book.values();
}

function write(book: Map<number, Score>, one: Player, done?: Done) {
  const { playerId: id } = one;
  if (done) book.set(id, { one, id, done: { ...done }, isPlayed: !isResident(one) });
  else book.delete(id);
}

/** Writes down what somebody has done by now, also when the change fails that has raised it. */
export function follow(one: Player, { activityId }: Activity, doneBy: (one: Player) => Done | undefined) {
  const book = books.get(one.world)?.get(activityId);
  if (!book) return;
  write(book, one, doneBy(one));
  one.world.onFailure(() => write(book, one, doneBy(one)));
}
