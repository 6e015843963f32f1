import { type Goods, toItems } from '@server/items';
import type { Player } from '@server/Player';
import { ResultCode, refuse } from '@server/refuse';

type Counts = Record<number, number>;

export const add = <Key extends string | number>(counts: Record<Key, number>, id: Key, count: number) => {
  counts[id] = (counts[id] ?? 0) + count;
};

/** What has come to each figure since an earlier time. */
const since = <Key extends string | number>(now: Record<Key, number>, before: Record<Key, number> | undefined) =>
  Object.fromEntries(
    Object.entries<number>(now).map(([key, count]) => [key, count - (before?.[key as Key] ?? 0)]),
  ) as Record<Key, number>;

/** What somebody earned and used of each item. */
export class Account {
  earned: Counts = {};
  used: Counts = {};
  /** The same together, by the request that did it. */
  sources: Record<string, Counts> = {};
  /** How often he asked for what. */
  requests: Record<string, number> = {};
  private moves: [id: number, change: number][] = [];
  private occasion = '';

  copy() {
    const { earned, used, sources, requests } = this;
    return Object.assign(new Account(), structuredClone({ earned, used, sources, requests }));
  }

  since(before: Account) {
    const sources = Object.entries(this.sources).map(([name, counts]) => [name, since(counts, before.sources[name])]);
    return {
      earned: since(this.earned, before.earned),
      used: since(this.used, before.used),
      sources: Object.fromEntries(sources) as Record<string, Counts>,
      requests: since(this.requests, before.requests),
    };
  }

  /** Looks over the player's shoulder during a request. */
  watch(player: Player, occasion: string) {
    this.moves = [];
    this.occasion = occasion;
    const { pay, grant } = Object.getPrototypeOf(player) as Player;
    player.pay = (...cost: Goods) => {
      const items = toItems(cost);
      if (items.some(({ itemRefId, count }) => player.count(itemRefId) < count)) refuse(ResultCode.itemShort);
      pay.apply(player, cost);
      for (const { itemRefId, count } of items) this.moves.push([itemRefId, -count]);
    };
    player.grant = (...reward: Goods) => {
      const items = grant.apply(player, reward);
      for (const { itemRefId, count } of items) this.moves.push([itemRefId, count]);
      return items;
    };
  }

  settle(player: Player) {
    this.lookAway(player);
    add(this.requests, this.occasion, 1);
    this.sources[this.occasion] ??= {};
    for (const [id, change] of this.moves) {
      add(change > 0 ? this.earned : this.used, id, Math.abs(change));
      add(this.sources[this.occasion]!, id, change);
    }
  }

  /** A refused request has done nothing. */
  forget(player: Player, takeBack: boolean) {
    this.lookAway(player);
    if (takeBack) for (const [id, change] of this.moves) player.items[id] = player.count(id) - change;
  }

  private lookAway(player: Partial<Player>) {
    delete player.pay;
    delete player.grant;
  }
}
