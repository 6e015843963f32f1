import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { BcTypes } from '@gen/net';
import { Language } from '@/data/Language';
import { eServerState, type ServerRecord } from '@/login/services';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { clearEndedGuilds, clearFormerMembers } from '../guilds';
import { awaitPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { settle } from '../residents';
import { World } from './World';

const HOUR = 3600_000;
const FIRST = 1;
/** So long players may wait for errands at a stretch. */
const ERRANDS_MS = 20;

interface City {
  id: number;
  name: string;
  state?: eServerState;
  commend?: number;
  status?: number;
  /** Days after the first city at whose ten o'clock it opens. */
  opensAfter?: number;
}

const CITIES: City[] = [
  { id: FIRST, name: '花开富贵', commend: 1, status: 2 },
  { id: 2, name: '锦绣前程', commend: 1, status: 1 },
  { id: 3, name: '金玉满堂', state: eServerState.full, status: 2 },
  { id: 4, name: '春风得意', state: eServerState.maintained },
  { id: 5, name: '星河万里', opensAfter: 3, status: 1 },
  { id: 6, name: '旧日时光', state: eServerState.closed },
];

const opening = (time: number) => StringUtil.format(Language.p519p, TimerUtils.timeFormat(time, 'MM-dd hh:mm'));

/** The cities of the server list. Each has its own players and clock. */
export class GameServers {
  private readonly worlds = new Map<number, World>();
  private readonly peopled = new Set<World>();

  constructor(
    private readonly folder: string,
    private readonly clock: () => number,
    private readonly newState: object,
    /** How many people live in a city before any player comes. */
    private readonly residents: number,
  ) {
    this.people(this.first);
  }

  get first() {
    return this.world(FIRST);
  }

  /** The world that a login leads to, unless its doors are closed. */
  enter(id: number) {
    const city = CITIES.find(each => each.id === id) ?? refuse(ResultCode.serverMaintained);
    const state = this.stateOf(city);
    if (state === eServerState.full) refuse(ResultCode.serverFull);
    if (state === eServerState.soon) refuse(ResultCode.serverSoon, opening(this.openTime(city)));
    if (state !== eServerState.good) refuse(ResultCode.serverMaintained);
    return this.people(this.world(id));
  }

  /** The world in which a login may go on: none is made for it. */
  again(id: number) {
    const isKnown = CITIES.some(city => city.id === id) && existsSync(this.folderOf(id));
    return isKnown ? this.people(this.world(id)) : undefined;
  }

  private folderOf(id: number) {
    return join(this.folder, `server-${id}`);
  }

  /** Nobody is missing who belongs there. */
  private people(world: World) {
    if (!this.peopled.has(world)) {
      settle(world, this.residents);
      world.recall();
      this.peopled.add(world);
    }
    return world;
  }

  /** The player whose running login these fields name, and his world. */
  session(fields: URLSearchParams) {
    const world = this.worlds.get(Number(fields.get('serverId')));
    const player = world?.players.get(Number(fields.get('playerId')));
    return player?.sessionId && player.sessionId === fields.get('sessionId') ? { world: world!, player } : undefined;
  }

  /** Everybody hears it who gets news. */
  tellAll<C extends keyof BcTypes>(code: C, message: BcTypes[C]['push']) {
    for (const world of this.worlds.values()) world.change(undefined, () => world.tellAll(code, message));
  }

  close() {
    for (const world of this.worlds.values()) world.close();
  }

  strike() {
    for (const world of this.worlds.values()) {
      world.strike();
      world.runErrands(ERRANDS_MS);
    }
  }

  /** The server list, with the players that the account has. */
  list(openId?: string): ServerRecord[] {
    return CITIES.map(city => {
      const { id, name, commend = 0, status = 0 } = city;
      const state = this.stateOf(city);
      const player = openId && state === eServerState.good ? this.world(id).findAccount(openId) : undefined;
      return {
        id,
        name,
        showServerName: `${id}服`,
        state,
        commend,
        status,
        openTime: this.openTime(city),
        address: '',
        role: player && { nickname: player.nickname, level: player.level },
      };
    });
  }

  private world(id: number) {
    let world = this.worlds.get(id);
    if (!world) {
      const { name } = CITIES.find(city => city.id === id)!;
      world = new World(this.folderOf(id), this.clock, this.newState, name, id);
      this.worlds.set(id, world);
      const [somebody] = world.players.values();
      if (somebody) {
        world.change(undefined, () => {
          clearEndedGuilds(somebody);
          clearFormerMembers(somebody);
          awaitPaid(somebody);
        });
      }
      const all = [...this.worlds.values()];
      for (const one of all) one.neighbours = all.filter(other => other !== one);
    }
    return world;
  }

  private openTime({ opensAfter = 0 }: City) {
    const { opened } = this.first;
    return opensAfter ? TimerUtils.zeroPoint(opened) + opensAfter * TimerUtils.oneDayMilliseconds + 10 * HOUR : opened;
  }

  private stateOf(city: City) {
    // A city that was open once stays so, whatever its clock says.
    if (city.opensAfter && this.openTime(city) > this.first.now) return eServerState.soon;
    return city.state ?? eServerState.good;
  }
}
