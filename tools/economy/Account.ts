import { type Goods, toItems } from '@server/items';
import type { Player } from '@server/Player';
import { ResultCode, refuse } from '@server/refuse';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { worthOf } from '@/game/view/item/worth';

type Counts = Record<number, number>;

export const add = <Key extends string | number>(counts: Record<Key, number>, id: Key, count: number) => {
  counts[id] = (counts[id] ?? 0) + count;
};

/** What has come to each figure since an earlier time. */
const since = <Key extends string | number>(now: Record<Key, number>, before: Record<Key, number> | undefined) =>
  Object.fromEntries(
    Object.entries<number>(now).map(([key, count]) => [key, count - (before?.[key as Key] ?? 0)]),
  ) as Record<Key, number>;

/** What partners grow by; tickets, and then what they bring. Wish cards have fragments, too. */
const GROWTH = /^(招募券|星屑|笔筒|账谱|秘籍|宝典|药膳方|(?!许愿卡).+碎片)$/;
const nameOf = (id: number) => ItemRefMgr.it.getItemRef(id)!.name;

/** What somebody earned and used of each item. */
export class Account {
  earned: Counts = {};
  used: Counts = {};
  /** The same together, by the request that did it. */
  sources: Record<string, Counts> = {};
  /** What partners grow by, worth in diamonds, by the request that brought it and what was paid for it. */
  growth: Record<string, number> = {};
  /** How often he asked for what. */
  requests: Record<string, number> = {};
  private moves: [id: number, change: number][] = [];
  private occasion = '';

  copy() {
    const { earned, used, sources, growth, requests } = this;
    return Object.assign(new Account(), structuredClone({ earned, used, sources, growth, requests }));
  }

  since(before: Account) {
    const sources = Object.entries(this.sources).map(([name, counts]) => [name, since(counts, before.sources[name])]);
    return {
      earned: since(this.earned, before.earned),
      used: since(this.used, before.used),
      sources: Object.fromEntries(sources) as Record<string, Counts>,
      growth: since(this.growth, before.growth),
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
    const paid = this.moves.filter(([, change]) => change < 0).map(([id]) => nameOf(id));
    for (const [id, change] of this.moves)
      if (change > 0 && GROWTH.test(nameOf(id)))
        add(this.growth, [this.occasion, ...new Set(paid)].join(' '), worthOf(`1_${id}_${change}`));
  }

  /** A refused request has done nothing. */
  forget(player: Player, takeBack: boolean) {
    this.lookAway(player);
    if (takeBack) for (const [id, change] of this.moves) player.hold(id, player.count(id) - change);
  }

  private lookAway(player: Partial<Player>) {
    delete player.pay;
    delete player.grant;
  }
}
