import { noteLook, type Source } from './engine/Remembered';
import type { Entry } from './engine/Store';
import { grow } from './grow';
import type { Player } from './Player';

/** State beside the players that is saved on its own. */
export class SharedRecord<State extends object = object> implements Source {
  /** As it is saved; nothing when it isn't. */
  private saved?: string;
  private value?: State;
  private next?: string;
  /** A change is on its way that may alter it. */
  private isOpen = false;

  constructor(
    readonly file: string,
    private readonly fresh: State,
    saved?: object,
  ) {
    this.value = saved && grow(fresh, saved);
    this.saved = this.next = saved && JSON.stringify(this.value);
  }

  get exists() {
    return !!this.value;
  }

  stampOf() {
    return this.isOpen ? this.text : this.saved;
  }

  private get text() {
    return this.value && JSON.stringify(this.value);
  }

  /** Somebody is about to alter it. */
  open() {
    this.isOpen = true;
  }

  get state() {
    noteLook(this);
    this.value ??= structuredClone(this.fresh);
    return this.value;
  }

  remove() {
    this.value = undefined;
  }

  prepare() {
    const { text } = this;
    // Who only looked at something new has not made it.
    const isChanged = text !== (this.saved ?? JSON.stringify(this.fresh));
    this.next = isChanged ? text : this.saved;
    return isChanged;
  }

  get entry(): Entry {
    const { file: name, next } = this;
    return { name, text: next === undefined ? undefined : () => next };
  }

  settle() {
    this.isOpen = false;
    this.saved = this.next;
    if (!this.saved) this.value = undefined;
  }

  restore() {
    this.isOpen = false;
    this.value = this.saved ? JSON.parse(this.saved) : undefined;
  }
}

const kinds = new Map<string, { ids(player: Player): number[]; remove(player: Player, id: number): void }>();

/** Removes all records that bear a number, whoever keeps them: with a guild go its talk, its feast, its market. */
export function removeAll(player: Player, id: number) {
  for (const { remove } of kinds.values()) remove(player, id);
}

/** The numbers under which there are records of a kind. */
export const idsIn = (player: Player, name: string) => kinds.get(name)?.ids(player) ?? [];

/**
 * What players share: guilds, a chat room, a season. Each record has an id, is saved by itself, and changes in one step
 * with the players of the same request. A new one is as given here, and saved ones gain the fields that are added.
 *
 *     const guilds = shared('guilds', { name: '', members: [] as number[] });
 *
 *     GuildApply(player, { guildId }) {
 *       const guild = guilds.find(player, guildId) ?? refuse(ResultCode.guildGone);
 *       guild.members.push(player.playerId);
 *     }
 */
export function shared<Fresh extends object>(name: string, fresh: Fresh) {
  type State = Fresh & { id: number };
  const shelfOf = ({ world }: Player) => world.shelf(name, fresh);
  /** Whoever has not found one looks again when there are more. */
  const made = { count: 0, stampOf: () => made.count };
  const lookUp = (player: Player, id: number) => {
    const record = shelfOf(player).get(id);
    if (record?.exists) return record;
    noteLook(made);
  };
  const remove = (player: Player, id: number) => {
    const record = shelfOf(player).get(id);
    if (record) player.world.touch(record).remove();
  };
  kinds.set(name, { ids: player => [...shelfOf(player).keys()], remove });
  const find = (player: Player, id: number) => {
    const record = lookUp(player, id);
    return record && (player.world.touch(record).state as State);
  };
  return {
    /** Nothing when there is no such record. */
    find,
    /** Made when there is none yet; without an id it is the only one of its kind. `player.newId()` gives a free id. */
    of(player: Player, id = 0) {
      const shelf = shelfOf(player);
      if (!shelf.has(id)) {
        shelf.set(id, new SharedRecord(`${name}/${id}`, { ...fresh, id }));
        made.count++;
      }
      return player.world.touch(shelf.get(id)!).state as State;
    },
    /** One of them, for reading. */
    see: (player: Player, id: number) => lookUp(player, id)?.state as State | undefined,
    /** For reading. */
    all(player: Player) {
      noteLook(made);
      return [...shelfOf(player).values()].filter(({ exists }) => exists).map(({ state }) => state as State);
    },
    remove,
  };
}
