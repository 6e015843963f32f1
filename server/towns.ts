import { net } from '@gen/net';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { chance } from './battle/chance';
import { type Made, madeTeam } from './battle/teams';
import { type Measure, measureAt } from './contests';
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
/** What people of a level are worth: their strength, and what their shops earn a second. */
const STRENGTH = [
  [1, 2e4],
  [18, 1.7e5],
  [44, 1.2e6],
  [57, 2.2e6],
  [96, 4.7e6],
  [119, 1.1e7],
  [132, 1.8e7],
  [170, 7e7],
] as const;
const INCOME = [
  [1, 1e3],
  [18, 2e5],
  [44, 1.8e7],
  [57, 1.2e8],
  [96, 5.5e8],
  [119, 1.3e9],
  [132, 2.5e9],
  [170, 1e10],
] as const;
/** They had moved in before the first player came. */
const HEAD_START = 3;
const TEAM = 12;
const LEVELS_A_STAR = 8;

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
    return this.worth(STRENGTH, 3);
  }

  get makeMoneySpeed() {
    return this.worth(INCOME, 4);
  }

  /** People of one level are not all alike. */
  private worth(measure: Measure, seed: number) {
    return Math.round(measureAt(measure, this.level) * (0.9 + 0.2 * chance(this.playerId + seed)()));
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

/** What a town says to ours. */
export const teaseOf = (serverId: number, when: Occasion) => {
  const { name } = TownRefMgr.it.getTownRefById(serverId)!;
  return TEASING.find(row => row.town === name && row.when === when)!.text;
};
