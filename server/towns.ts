import { net } from '@gen/net';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { chance } from './battle/chance';
import { type Made, madeTeam } from './battle/teams';
import type { Player } from './Player';
import { levelAfter, type Temper } from './residents';
import { readWords } from './words';

type Occasion = 'ahead' | 'behind' | 'level' | 'won' | 'lost' | 'chat';

const PEOPLE = readWords<'town' | 'name' | 'sex' | 'temper' | 'guild'>('town-people');
const GUILDS = readWords<'town' | 'name' | 'temper' | 'text'>('town-guilds');
const TEASING = readWords<'town' | 'when' | 'text'>('town-teasing');

/** Ids of a town's people and guilds begin with its own number, far above those of this city. */
const IDS_A_TOWN = 10_000_000;
const FIRST_GUILD = 1000;
/** What people of a level are worth: their strength, and what their shops earn a second. Between the rows it grows evenly. */
const GROWTH = [
  [1, 2e4, 1e3],
  [18, 1.7e5, 2e5],
  [44, 1.2e6, 1.8e7],
  [57, 2.2e6, 1.2e8],
  [96, 4.7e6, 5.5e8],
  [119, 1.1e7, 1.3e9],
  [132, 1.8e7, 2.5e9],
  [170, 7e7, 1e10],
] as const;
/** They had moved in before the first player came. */
const HEAD_START = 3;
const TEAM = 12;
const LEVELS_A_STAR = 8;

/** In which part of a contest people do most: above 1 at its end, below 1 at its beginning. */
const PACE: Record<Temper, number> = {
  counter: 0.5,
  foodie: 0.8,
  warm: 1,
  dandy: 1.1,
  rival: 1.2,
  joker: 1.5,
  owl: 1.8,
  shy: 2.5,
};

function grown(level: number, column: 1 | 2) {
  const next = Math.max(
    GROWTH.findIndex(row => row[0] > level),
    1,
  );
  const [from, to] = [GROWTH[next - 1]!, GROWTH[next]!];
  const share = (level - from[0]) / (to[0] - from[0]);
  return from[column] * (to[column] / from[column]) ** share;
}

/**
 * Somebody of a neighbouring town. He is no player and nothing of him is kept: all that he has follows from who he is and
 * from the time at which he is looked at.
 */
export class Neighbour {
  readonly serverId: number;
  readonly playerId: number;
  readonly playerName: string;
  readonly isMale: boolean;
  readonly temper: Temper;
  readonly guildName: string;
  /** From 0 to 1, as diligent people are. */
  private readonly diligence: number;

  constructor(
    number: number,
    private readonly days: number,
  ) {
    const { town, name, sex, temper, guild } = PEOPLE[number]!;
    this.serverId = TownRefMgr.it.getAllRefs().find(row => row.name === town)!.refId;
    this.playerId = this.serverId * IDS_A_TOWN + number + 1;
    this.playerName = name;
    this.isMale = sex === 'm';
    this.temper = temper as Temper;
    this.guildName = guild;
    this.diligence = chance(this.playerId)();
  }

  get guildId() {
    return this.serverId * IDS_A_TOWN + FIRST_GUILD + GUILDS.findIndex(({ name }) => name === this.guildName);
  }

  get level() {
    return levelAfter((this.days + HEAD_START) * (0.1 + 0.9 * this.diligence));
  }

  get identityRefId() {
    return Math.min(1 + Math.floor(this.level / 10), 10);
  }

  get vipLevel() {
    return Math.floor(this.diligence * 50) % 7;
  }

  get power() {
    return this.worth(1);
  }

  get makeMoneySpeed() {
    return this.worth(2);
  }

  /** People of one level are not all alike. */
  private worth(column: 1 | 2) {
    return Math.round(grown(this.level, column) * (0.9 + 0.2 * chance(this.playerId + 2 + column)()));
  }

  private get suit() {
    const suits = ClothingSuitRefMgr.it
      .getRefs()
      .filter(({ male, star }) => !!male === this.isMale && star * LEVELS_A_STAR <= this.level + 24);
    return suits[Math.floor(chance(this.playerId + 1)() * suits.length)]!;
  }

  get look() {
    return ClothingSuitRefMgr.it.getPieces(this.suit);
  }

  get playerPersonality(): net.ICmdPlayerPersonality[] {
    return [{ type: net.CmdPlayerPersonalityType.avatar, refId: this.suit.refId }];
  }

  /** His best people first. */
  get talentRefIds() {
    const talents = TalentRefMgr.it.getAllRefs();
    const first = Math.floor(chance(this.playerId + 2)() * talents.length);
    return Array.from({ length: TEAM }, (_, i) => talents[(first + i * 7) % talents.length]!.refId);
  }

  /** His people in a battle; or those whom he has sent, and what is left of their strength. */
  team(sent: Partial<Pick<Made, 'power' | 'talentRefIds'>> = {}) {
    const { playerId, serverId, playerName: nickname, level, power, identityRefId, talentRefIds } = this;
    const looks = { figure: this.suit.refId, playerPersonality: this.playerPersonality };
    return madeTeam({ playerId, serverId, nickname, level, power, identityRefId, talentRefIds, ...looks, ...sent });
  }
}

const daysOf = ({ world, now }: Player) => Math.max((now - world.opened) / TimerUtils.oneDayMilliseconds, 0);

/** Everybody of all neighbouring towns, or of one. */
export function neighboursOf(player: Player, serverId?: number) {
  const days = daysOf(player);
  const all = PEOPLE.map((_, i) => new Neighbour(i, days));
  return serverId ? all.filter(one => one.serverId === serverId) : all;
}

export function neighbourOf(player: Player, playerId: number) {
  const number = (playerId % IDS_A_TOWN) - 1;
  const one = PEOPLE[number] && new Neighbour(number, daysOf(player));
  return one?.playerId === playerId ? one : undefined;
}

interface Contest {
  start: number;
  end: number;
}

/** Somebody of a town, or of this city. */
type Contestant = Pick<Neighbour, 'playerId' | 'serverId' | 'temper'>;

/**
 * What somebody has reached in a contest by now: 1 is what the best do. Each contest has other winners, among people and
 * among towns, and each temper has its own way of getting there. A feature says what a 1 is worth in its points.
 */
export function resultOf(one: Contestant, { start, end }: Contest, now: number) {
  const seed = Math.floor(start / TimerUtils.oneDayMilliseconds);
  const gift = chance(one.playerId + seed)();
  const form = 0.7 + 0.3 * chance(one.serverId * 1000 + seed)();
  const passed = Math.min(Math.max((now - start) / (end - start), 0), 1);
  return (0.05 + 0.95 * gift ** 3) * form * passed ** PACE[one.temper];
}

/** What a town says to ours. */
export const teaseOf = (serverId: number, when: Occasion) => {
  const { name } = TownRefMgr.it.getTownRefById(serverId)!;
  return TEASING.find(row => row.town === name && row.when === when)!.text;
};
