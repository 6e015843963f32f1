import { randomUUID } from 'node:crypto';
import { type BcTypes, net, pushOf } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { UserType } from '@/login/services';
import { lookAt } from './changes';
import { Fields, placeOf } from './engine/Fields';
import { forReading, noteChange, noteLook, type Subject } from './engine/Remembered';
import { type Draft, hourOf, type SavedSession, type Sent, Session } from './engine/Session';
import type { Entry } from './engine/Store';
import type { World } from './engine/World';
import { grow } from './grow';
import { type Goods, toItems } from './items';
import { announce } from './player/announce';
import { followProgress } from './player/progress';
import { noteSpent } from './player/spending';
import { ResultCode, refuse } from './refuse';

const ITEMS = placeOf('items');
const { DOLLAR, SECOND_MAKE_MONEY } = eCURRENCY_INITIAL_TYPE;

export interface SavedPlayer extends Partial<SavedSession> {
  player: object;
}

/** What is saved of somebody, as a newcomer has it, by the names that the wire has. Features add their own. */
class Newcomer {
  playerId = 0;
  openId = '';
  userType = UserType.player;
  sessionId = '';
  bannedUntil = 0;
  bannedFor = '';
  nickname = '';
  gender = net.CmdGenderEnum.UNKNOWN;
  level = 1;
  vipLevel = 0;
  vipExp = 0;
  guildId = 0;
  registerTime = 0;
  openServerTime = 0;
  identityRefId = 1;
  makeMoneySpeed = 0;
  declaration = '';
  autoForward = false;
  dailyReward = false;
  managerLevel = 1;
  nextRandomTime = 0;
  nextAddInjectionCountTime = 0;
  lastShareSoulmateOrClothingTime = 0;
  activityNoticeSwitch = true;
  lastOfflineTime = 0;
  /** The moment up to which hours and days were worked out. */
  caughtUp = 0;
  /** Hours or days for which rules are still to be worked out, since they failed. */
  missed: Record<string, number> = {};
  cumulativeCharge = 0;
  /** What was paid today, in diamonds. */
  cumulativeChargeDaily = 0;
  arenaMaxRank = 0;
  nextFixedTime = 0;
  historyMaxPower = 0;
  bestMoneySpeed = 0;
  playerPersonality: net.ICmdPlayerPersonality[] = [];
  /** Held items by id. */
  readonly items: Readonly<Record<number, number>> = {};
}

/** What has the fields of a newcomer by type alone. */
const Somebody = class {} as typeof Newcomer;

/** A player of this city. */
export class Player extends Somebody implements net.ICmdPlayerVO, Subject {
  readonly #world: World;
  #session?: Session;
  readonly #fields: Fields;
  readonly #figures: Subject['figures'] = new Map();
  /** What his client knows of him. */
  #known?: unknown[];
  /** How many he had of each item that the change has touched. */
  readonly #counts = new Map<number, number>();
  #drafts: Draft[] = [];
  #prepared: Sent[] = [];

  constructor(world: World, { player, session, sent }: SavedPlayer) {
    super();
    const saved = grow({ ...new Newcomer(), ...world.newState }, player);
    saved.caughtUp ||= world.now;
    this.#world = world;
    this.#session = session && new Session({ session, sent }, world.whenSafe);
    this.#fields = new Fields(this, saved);
    for (const key in saved) if (!(key in this)) Player.#add(key);
  }

  /** A field of all players at once: two hundred of his own would make each of them slow and heavy. */
  static #add(key: string) {
    const place = placeOf(key);
    Object.defineProperty(Player.prototype, key, {
      get(this: Player) {
        return this.#fields.get(place);
      },
      set(this: Player, value) {
        this.#fields.set(place, value);
      },
    });
  }

  get world() {
    return this.#world;
  }

  get now() {
    return this.#world.now;
  }

  get isTester() {
    return this.userType === UserType.tester;
  }

  moveClock(by: number) {
    this.#world.moveClock(by);
  }

  get session() {
    return this.#session;
  }

  /** Whether he gets news: also whose line is cut, if it was there a moment ago. */
  get hears() {
    return !!this.#session?.hears;
  }

  get figures() {
    return this.#figures;
  }

  startSession() {
    const former = this.#session;
    this.#world.onFailure(() => {
      this.#session = former;
    });
    this.sessionId = randomUUID();
    this.#session = new Session({ session: { hour: hourOf(this.now), confirmed: 0 } }, this.#world.whenSafe, true);
    // He is about to ask for everything.
    this.#known = undefined;
  }

  /** Somebody else, whom the same request may change; nothing when there is no such player. */
  other(playerId: number) {
    const player = this.#world.players.get(playerId);
    return player && this.#world.touch(player);
  }

  /** Does something after a while, if the server still runs then: what somebody answers, or says next. */
  later(seconds: number, task: () => void) {
    this.#world.later(seconds, task);
  }

  /** For a guild, or whatever else is known by a number. */
  newId() {
    return this.#world.newId();
  }

  /** For reading, and for telling them something. */
  get everybody() {
    return [...this.#world.players.values()];
  }

  count(itemId: number) {
    noteLook(this, -itemId);
    return this.held(itemId);
  }

  private held(itemId: number) {
    return (this.#fields.peek(ITEMS) as Player['items'])[itemId] ?? 0;
  }

  /** Whoever asked for one item need not mind the others. */
  stampOf(part: number) {
    return part < 0 ? this.held(-part) : this.#fields.stampOf(part);
  }

  noteThose(parts: ReadonlySet<number>) {
    this.#fields.noteThose(parts);
  }

  /** Sets how many he has: who writes into his items by another way is not noticed. */
  hold(itemId: number, count: number) {
    if (!this.#counts.has(itemId)) this.#counts.set(itemId, this.count(itemId));
    const items: Record<number, number> = this.items;
    if (count) items[itemId] = count;
    else delete items[itemId];
    noteChange(this, -itemId);
  }

  /** Takes out what becomes something else as soon as he has it: each as often as it was there. */
  unpack(itemIds: number[]) {
    const held = itemIds.filter(id => this.count(id));
    return held.flatMap(id => {
      const each = Array.from({ length: this.count(id) }, () => id);
      this.hold(id, 0);
      return each;
    });
  }

  /** Takes an item, or all that a cost cell of the tables lists. */
  pay(...cost: Goods) {
    for (const { itemRefId, count } of this.deposit(...cost)) noteSpent(this, itemRefId, count);
  }

  /** The same for what will come back: nothing of it counts as spent. */
  deposit(...cost: Goods) {
    const items = toItems(cost);
    for (const { itemRefId, count } of items) {
      if (this.count(itemRefId) < count) refuse(ResultCode.itemShort);
      this.hold(itemRefId, this.count(itemRefId) - count);
    }
    return items;
  }

  /** What the city earns in so many seconds. */
  private incomeOf(seconds: number) {
    return toItems([DOLLAR, Math.min(this.makeMoneySpeed * seconds, Number.MAX_SAFE_INTEGER)])[0]!;
  }

  /** Gives an item, or all that a reward cell lists; what was given belongs into the reply. A full purse takes no more. */
  grant(...reward: Goods) {
    const items = toItems(reward).map(item =>
      item.itemRefId === SECOND_MAKE_MONEY ? this.incomeOf(item.count) : item,
    );
    for (const item of items) {
      const held = this.count(item.itemRefId);
      item.count = Math.min(item.count, Number.MAX_SAFE_INTEGER - held);
      if (item.count) this.hold(item.itemRefId, held + item.count);
    }
    return items.filter(({ count }) => count);
  }

  /** Reaches the client once the request has succeeded. */
  push<C extends keyof BcTypes>(code: C, message: BcTypes[C]['push']) {
    this.send({ messageId: code, data: pushOf(code)!.encode(message).finish() });
  }

  /** Everybody hears it who gets news. */
  pushToAll<C extends keyof BcTypes>(code: C, message: BcTypes[C]['push']) {
    this.#world.tellAll(code, message);
  }

  send(draft: Draft) {
    this.#drafts.push(draft);
    this.#world.tell(this);
  }

  /** Somebody is about to change him. */
  open() {
    if (this.#session) this.#known ??= lookAt(this);
  }

  /** Makes a change ready to be saved and to leave. Tells whether there is one. */
  prepare() {
    const drafts = this.#drafts;
    this.#drafts = [];
    // Most requests only look.
    if (this.#fields.isChanged) followProgress(this);
    this.#fields.note();
    const { isChanged } = this.#fields;
    const known = this.#known;
    if (isChanged && known) {
      const change = { fields: this.#fields.changedKeys, counts: this.#counts, known };
      this.#known = forReading(() => announce(this, change));
    }
    this.#drafts.push(...drafts);
    // Who is away hears it when his line is back.
    if (this.#session?.socket) this.#prepared = this.#session.prepare(this.#drafts.splice(0));
    return isChanged;
  }

  /** Where and how he is saved. */
  get entry(): Entry {
    const fields = this.#fields;
    return {
      name: `players/${this.playerId}`,
      text: () => toText(fields.text, this.#session?.save(this.#prepared)),
      news: () => {
        const { news, changedKeys } = fields;
        // With a new login goes what was sent in the last.
        if (news && !changedKeys.includes('sessionId')) return toText(news, this.#session?.save(this.#prepared, []));
      },
    };
  }

  settle() {
    this.#fields.settle();
    this.rest();
    const prepared = this.#prepared;
    this.#prepared = [];
    this.#session?.send(prepared);
  }

  /** Thousands may only hear of a change: they were not prepared for it, and have nothing to settle. */
  hear() {
    const drafts = this.#drafts;
    this.#drafts = [];
    if (drafts.length) this.#session?.hear(drafts);
  }

  restore() {
    this.#drafts = [];
    this.#prepared = [];
    this.#fields.restore();
    for (const itemId of this.#counts.keys()) noteChange(this, -itemId);
    this.#known = undefined;
    this.rest();
  }

  /** A change is over. Of who has left nothing is kept that can be worked out again. */
  private rest() {
    this.#counts.clear();
    if (!this.#session || this.#session.socket) return;
    this.#figures.clear();
    this.#known = undefined;
  }
}

const toText = (player: string, session: SavedSession | undefined) =>
  `{"player":${player}${session ? `,${JSON.stringify(session).slice(1)}` : '}'}`;
