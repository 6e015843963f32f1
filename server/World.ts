import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { net } from '@gen/net';
import { CommonUtils } from '@/data/CommonUtils';
import { Player } from './Player';
import { save } from './save';

const FIRST_ID = 10001;
/** Random names before one gets a number to be the only one. */
const TRIES = 20;

/** Everybody who plays here, and the clock. */
export class World {
  readonly players = new Map<number, Player>();
  private readonly involved = new Set<Player>();
  /** When this city opened, and how far GM commands have moved its clock. */
  private readonly saved: { opened: number; ahead: number };

  constructor(
    private readonly folder: string,
    private readonly clock: () => number,
    /** What the features keep of a new player. */
    readonly newState: object,
  ) {
    mkdirSync(join(folder, 'players'), { recursive: true });
    const known = readdirSync(folder).includes('world.json');
    this.saved = known ? this.read('world.json') : { opened: clock(), ahead: 0 };
    if (!known) this.write([['world.json', JSON.stringify(this.saved)]]);
    for (const name of readdirSync(join(folder, 'players')).filter(name => name.endsWith('.json'))) {
      const player = new Player(this, this.read(`players/${name}`));
      this.players.set(player.playerId, player);
    }
  }

  get now() {
    return this.clock() + this.saved.ahead;
  }

  get opened() {
    return this.saved.opened;
  }

  moveClock(by: number) {
    this.saved.ahead += by;
    this.write([['world.json', JSON.stringify(this.saved)]]);
    this.strike();
  }

  /** Tells whoever is there which hours have begun. */
  strike() {
    for (const { session } of this.players.values()) if (session?.socket) session.strike(this.now);
  }

  findAccount(openId: string) {
    return [...this.players.values()].find(player => player.openId === openId);
  }

  register(openId: string, gender: net.CmdGenderEnum) {
    const player = new Player(this, { player: {} });
    this.change(player, () => {
      player.playerId = FIRST_ID + this.players.size;
      player.openId = openId;
      player.gender = gender;
      player.registerTime = player.lastOfflineTime = this.now;
      player.openServerTime = this.saved.opened;
      player.nickname = this.freeName(player.playerId);
    });
    this.players.set(player.playerId, player);
    return player;
  }

  private freeName(playerId: number) {
    const taken = new Set([...this.players.values()].map(({ nickname }) => nickname));
    const names = Array.from({ length: TRIES }, () => CommonUtils.getRandomName());
    return names.find(name => !taken.has(name)) ?? `${names[0]}${playerId}`;
  }

  /** A player whom the running change may touch beside the one who asked. */
  involve(playerId: number) {
    const player = this.players.get(playerId);
    if (player) this.involved.add(player);
    return player;
  }

  /** All that the task does holds, or nothing. Nobody hears of it before it is on disk. */
  change(player: Player, task: () => void) {
    this.involved.clear();
    this.involved.add(player);
    try {
      task();
      const files: [string, string][] = [];
      for (const one of this.involved) {
        const text = one.prepare();
        if (text) files.push([`players/${one.playerId}.json`, text]);
      }
      this.write(files);
    } catch (fault) {
      for (const one of this.involved) one.restore();
      throw fault;
    }
    for (const one of this.involved) one.settle();
  }

  private write(files: [name: string, text: string][]) {
    save(files.map(([name, text]) => [join(this.folder, name), text]));
  }

  private read(name: string) {
    return JSON.parse(readFileSync(join(this.folder, name), 'utf8'));
  }
}
