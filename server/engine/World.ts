import { type BcTypes, type net, pushOf } from '@gen/net';
import log from 'loglevel';
import { CommonUtils } from '@/data/CommonUtils';
import { recall } from '@/qj/util/recall';
import { catchUp, RuleFault } from '../days';
import { Player, type SavedPlayer } from '../Player';
import { noteRankChange } from '../ranks';
import { SharedRecord } from '../records';
import { Refusal } from '../refuse';
import { noteLook, type Source } from './Remembered';
import { hourOf } from './Session';
import { Store } from './Store';

const FIRST_ID = 10001;
/** Letters and packets bear numbers, too, without files from which they could be known: fewer than so many. */
const UNSEEN_IDS = 1_000_000;
/** Random names before one gets a number to be the only one. */
const TRIES = 20;
/** How many hear at once that an hour has struck. */
const TOLD_AT_ONCE = 25;
/** As far as GM commands move the clock, ahead or back. */
const FARTHEST = 3650 * 24 * 3600_000;

/** So many numbers stand on a page of the census. */
const PAGE = 100;

type Known = Pick<Player, 'playerId' | 'gender'>;
const newPage = { people: {} as Record<string, Known> };

interface Errand {
  time: number;
  task: () => void;
}

/** What a request does, until all of it holds. */
class Change {
  constructor(
    /** Rules of the day that it does without. */
    readonly failed: ReadonlySet<string>,
  ) {}

  /** Who and what may be different afterwards. */
  readonly touched = new Set<Player | SharedRecord>();
  /** Who hears of it. */
  readonly told = new Set<Player>();
  /** Who has come to the city by it. */
  readonly newcomers: Player[] = [];
  readonly errands: Errand[] = [];
  readonly repairs: (() => void)[] = [];
}

/** Everybody who plays here, what they share, and the clock. */
export class World implements Source {
  /** The other cities of the server list that somebody has entered. */
  neighbours: readonly World[] = [];
  readonly players = new Map<number, Player>();
  private readonly store: Store;
  /** What was read and nobody has asked for yet. */
  private readonly saved: Map<string, object>;
  readonly shelves = new Map<string, Map<number, SharedRecord>>();
  private running?: Change;
  private errands: Errand[] = [];
  /** When this city opened, how far GM commands have moved its clock, and the last id that was given. */
  private readonly city: SharedRecord<{ opened: number; ahead: number; lastId: number }>;
  /**
   * Who has which number, by account. Others know him by it, so he keeps it when his own file is lost. It is kept in pages,
   * for whoever comes is written down at once.
   */
  private readonly census: Map<number, SharedRecord<typeof newPage>>;

  constructor(
    folder: string,
    private readonly clock: () => number,
    /** What the features keep of a new player. */
    readonly newState: object,
    readonly name = '',
    /** Its number in the server list. */
    readonly serverId = 1,
  ) {
    this.store = new Store(folder);
    this.saved = this.store.read();
    this.city = new SharedRecord('world', { opened: 0, ahead: 0, lastId: FIRST_ID - 1 }, this.saved.get('world'));
    this.census = this.shelf('census', newPage) as typeof this.census;
    const known = Math.max(...[...this.saved.keys()].map(idOf));
    const lastId = this.saved.has('world') ? known : known + UNSEEN_IDS;
    for (const saved of this.takeSaved('players').values()) {
      const player = new Player(this, saved as SavedPlayer);
      this.players.set(player.playerId, player);
    }
    this.change(undefined, () => {
      const { state } = this.touch(this.city);
      state.opened ||= clock();
      // Without its own file the city knows from the others which ids are taken.
      state.lastId = Math.max(state.lastId, lastId);
      // Cities had one page for all once.
      const former = this.saved.get('census') as typeof newPage | undefined;
      const people = [
        ...Object.entries(former?.people ?? {}),
        ...[...this.players.values()].map(one => [one.openId, one] as const),
      ];
      for (const [openId, known] of people) if (!this.lookUp(openId)) this.enrol(openId, known);
    });
  }

  close() {
    this.store.close();
  }

  /** Tells somebody outside what happened here, as soon as a power cut cannot undo it. */
  readonly whenSafe = (task: () => void) => this.store.whenSafe(task);

  get now() {
    noteLook(this);
    return this.clock() + this.city.state.ahead;
  }

  /** The clock never stands still. */
  stampOf() {
    return Number.NaN;
  }

  get opened() {
    return this.city.state.opened;
  }

  moveClock(by: number) {
    this.change(undefined, () => {
      const { state } = this.touch(this.city);
      state.ahead += by;
      if (Math.abs(state.ahead) > FARTHEST) throw new RangeError('The clock does not go that far');
    });
    this.strike();
  }

  /** Tells whoever is there which hours have begun, some at a time: at midnight each asks for a lot. */
  strike() {
    const { now } = this;
    let told = 0;
    for (const { session } of this.players.values()) {
      if (!session?.socket) {
        session?.wait(now);
        continue;
      }
      if (session.hour === hourOf(now)) continue;
      session.strike(now);
      if (++told === TOLD_AT_ONCE) return;
    }
  }

  private get pages() {
    return [...this.census.values()].map(({ state }) => state.people);
  }

  private lookUp(openId: string) {
    return this.pages.map(people => people[openId]).find(known => known?.playerId);
  }

  private enrol(openId: string, { playerId, gender }: Known) {
    const number = Math.floor(playerId / PAGE);
    const page = recall(this.census, number, () => new SharedRecord(`census/${number}`, newPage));
    this.touch(page).state.people[openId] = { playerId, gender };
  }

  findAccount(openId: string) {
    const known = this.lookUp(openId);
    return known && this.players.get(known.playerId);
  }

  /** Lets whoever's file is lost begin anew, where his friends and his guild look for him. */
  recall() {
    const present = new Set([...this.players.values()].map(({ openId }) => openId));
    for (const [openId, { gender }] of this.pages.flatMap(people => Object.entries(people))) {
      if (!present.has(openId)) this.register(openId, gender);
    }
  }

  register(openId: string, gender: net.CmdGenderEnum) {
    const player = new Player(this, { player: {} });
    this.change(player, () => {
      player.playerId = this.lookUp(openId)?.playerId ?? this.newId();
      this.enrol(openId, { playerId: player.playerId, gender });
      player.openId = openId;
      player.gender = gender;
      player.registerTime = player.lastOfflineTime = this.now;
      player.openServerTime = this.opened;
      player.nickname = this.freeName(player.playerId);
      this.players.set(player.playerId, player);
      this.running!.newcomers.push(player);
    });
    return player;
  }

  /** One that nobody and nothing in this city has, or ever had. */
  newId() {
    return ++this.touch(this.city).state.lastId;
  }

  private freeName(playerId: number) {
    const everybody = [...this.players.values()];
    const names = Array.from({ length: TRIES }, () => CommonUtils.getRandomName());
    return names.find(name => !everybody.some(({ nickname }) => nickname === name)) ?? `${names[0]}${playerId}`;
  }

  /** The records of one kind of shared state by their ids. */
  shelf(name: string, fresh: object) {
    let shelf = this.shelves.get(name);
    if (!shelf) {
      const records = [...this.takeSaved(name)].map(
        ([id, saved]) => [id, new SharedRecord(`${name}/${id}`, fresh, saved)] as const,
      );
      shelf = new Map(records);
      this.shelves.set(name, shelf);
    }
    return shelf;
  }

  /** Lets the running change alter somebody or something. */
  touch<Touched extends Player | SharedRecord>(one: Touched) {
    const { touched, failed } = this.running!;
    if (touched.has(one)) return one;
    touched.add(one);
    one.open();
    if (one instanceof Player) {
      noteRankChange(one);
      catchUp(one, this.newState, failed);
    }
    return one;
  }

  isTouched(one: Player) {
    return !!this.running?.touched.has(one);
  }

  /** Whoever is told something in a change hears it when the change holds. */
  tell(player: Player) {
    this.running!.told.add(player);
  }

  /** Everybody hears it who gets news. */
  tellAll<C extends keyof BcTypes>(code: C, message: BcTypes[C]['push']) {
    const draft = { messageId: code, data: pushOf(code)!.encode(message).finish() };
    for (const player of this.players.values()) if (player.hears) player.send(draft);
  }

  /**
   * All that the task does holds, or nothing. Nobody hears of it before it is on disk. It begins anew when a rule of the
   * day fails on the way.
   */
  change(asker: Player | undefined, task: () => void) {
    // A change within another is part of it.
    if (this.running) {
      if (asker) this.touch(asker);
      return task();
    }
    const failed = new Set<string>();
    for (;;) {
      try {
        return this.attempt(asker, task, failed);
      } catch (fault) {
        if (!(fault instanceof RuleFault)) throw fault;
        log.getLogger('server').error(fault.message, fault.cause);
        failed.add(fault.rule);
      }
    }
  }

  private attempt(asker: Player | undefined, task: () => void, failed: ReadonlySet<string>) {
    const running = new Change(failed);
    const { touched, told } = running;
    this.running = running;
    try {
      if (asker) this.touch(asker);
      task();
      const changed = new Set<Player | SharedRecord>();
      // What somebody has reached may alter others and what all share, so that comes last.
      for (const one of touched) if (one instanceof Player && one.prepare()) changed.add(one);
      for (const one of touched) if (one instanceof SharedRecord && one.prepare()) changed.add(one);
      // His reply goes with what he did to others, or he would do it again after a lost line.
      if (changed.size && asker) changed.add(asker);
      if (changed.size) this.store.write([...changed].map(({ entry }) => entry));
    } catch (fault) {
      for (const { playerId } of running.newcomers) this.players.delete(playerId);
      for (const one of [...touched, ...told]) one.restore();
      this.clearShelves(touched);
      for (const repair of running.repairs) repair();
      throw fault;
    } finally {
      this.running = undefined;
    }
    this.errands.push(...running.errands);
    for (const one of touched) one.settle();
    for (const one of told) one.hear();
    this.clearShelves(touched);
  }

  /** A record that was removed, or never came to be, leaves no empty place behind. */
  private clearShelves(touched: Change['touched']) {
    for (const one of touched) {
      if (one instanceof Player || one.exists) continue;
      const [name, id] = one.file.split('/');
      this.shelves.get(name!)?.delete(Number(id));
    }
  }

  /** For what is only in memory and follows the players: called when the running change has failed and all is as before. */
  onFailure(repair: () => void) {
    this.running?.repairs.push(repair);
  }

  /** Does something after a while, as a change of its own. Forgotten when the server stops before. */
  later(seconds: number, task: () => void) {
    this.running!.errands.push({ time: this.now + seconds * 1000, task });
  }

  /** Does what is due by now. What is not begun after so many milliseconds waits for the next call. */
  runErrands(atMost = Number.POSITIVE_INFINITY) {
    const { errands, now } = this;
    const due = errands.filter(({ time }) => time <= now).sort((a, b) => a.time - b.time);
    if (!due.length) return;
    this.errands = errands.filter(({ time }) => time > now);
    const end = performance.now() + atMost;
    while (due.length && performance.now() < end) {
      const { task } = due.shift()!;
      try {
        this.change(undefined, task);
      } catch (fault) {
        // Who was to be answered may be gone by now.
        if (!(fault instanceof Refusal)) log.getLogger('server').error(fault);
      }
    }
    this.errands.push(...due);
  }

  private takeSaved(folder: string) {
    const names = [...this.saved.keys()].filter(name => name.startsWith(`${folder}/`));
    const records = new Map(names.map(name => [idOf(name), this.saved.get(name)!]));
    for (const name of names) this.saved.delete(name);
    return records;
  }
}

const idOf = (name: string) => Number(name.split('/')[1] ?? 0);
