/*
 * Keeps the books of a player by recording what is paid and granted while a request runs. Call
 * watch before the request, then either settle, which books the moves, or forget, which drops
 * them. Both uncover the player's own methods again.
 */
import { type Goods, toItems } from '@server/items';
import type { Player } from '@server/Player';
import { ResultCode, refuse } from '@server/refuse';

type Counts = Record<number, number>;

const add = (counts: Counts, id: number, count: number) => {
  counts[id] = (counts[id] ?? 0) + count;
};

/** What somebody earned and used of each item. */
export class Account {
  readonly earned: Counts = {};
  readonly used: Counts = {};
  /** The same together, by the request that did it. */
  readonly sources: Record<string, Counts> = {};
  private moves: [id: number, change: number][] = [];
  private occasion = '';

  /** Looks over the player's shoulder during a request. */
  watch(player: Player, occasion: string) {
    this.moves = [];
    this.occasion = occasion;
    // Taken from the prototype, so that watching twice doesn't wrap the wrapper.
    const { pay, grant } = Object.getPrototypeOf(player) as Player;
    player.pay = (...cost: Goods) => {
      const items = toItems(cost);
      if (items.some(({ itemRefId, count }) => player.count(itemRefId) < count)) refuse(ResultCode.itemShort);
      pay.apply(player, cost);
      // Noted only after pay has returned: if it throws, there is no move to book.
      for (const { itemRefId, count } of items) this.moves.push([itemRefId, -count]);
    };
    player.grant = (...reward: Goods) => {
      const items = grant.apply(player, reward);
      // Books what grant returned, which need not be what was asked for.
      for (const { itemRefId, count } of items) this.moves.push([itemRefId, count]);
      return items;
    };
  }

  settle(player: Player) {
    this.lookAway(player);
    this.sources[this.occasion] ??= {};
    for (const [id, change] of this.moves) {
      // With +50 and -20 of an item, earned grows by 50 and used by 20, but the occasion by 30.
      add(change > 0 ? this.earned : this.used, id, Math.abs(change));
      add(this.sources[this.occasion]!, id, change);
    }
  }

  /** A refused request has done nothing. */
  forget(player: Player, takeBack: boolean) {
    this.lookAway(player);
    // Undoes a move by its sign: a payment of -20 gives 20 back.
    if (takeBack) for (const [id, change] of this.moves) player.items[id] = player.count(id) - change;
  }

  private lookAway(player: Partial<Player>) {
    // The wrappers are properties of the object itself, so deleting them lets those of the
    // prototype show through.
    delete player.pay;
    delete player.grant;
  }
}
