import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { CITIES, TEAM } from '@/game/view/buildingNewStar/starRules';
import { startLook } from '@/game/view/dress/dressRules';
import type { Player } from '../Player';
import { residentsOf } from '../residents';
import { readWords } from '../words';
import type { Season } from './season';

/** Somebody who takes part in an audition. */
export interface Entrant {
  playerId: number;
  playerName: string;
  serverId: number;
  playerPersonality: net.ICmdPlayerPersonality[];
  vipLevel: number;
  heat: number;
  scheme: net.ICmdBuildingStarNewScheme;
}

const TROUPE = readWords<'name' | 'sex'>('troupe');
const FIRST_GUEST = 900_001;
const HEADS = 12;

/** What the best earns in an audition, and how steeply it falls below him. */
const TOP_HEAT = 1700;
const LEAST_HEAT = 40;
const STEEPNESS = 6;
/** Any numbers that have no divisor in common with the size of the troupe. */
const STEP = 17;
const TURN = 7;
const PLAIN = 0.35;
const FIRST_SUIT = 2;
const SUITS = 6;

/** From 0 to 1, the same for the same numbers. */
function chance(...seeds: number[]) {
  let state = 17;
  for (const seed of seeds) state = ((state + seed) * 48271) % 2147483647;
  return ((state * 48271) % 2147483647) / 2147483647;
}

function costume(isMale: boolean, gift: number, luck: number) {
  if (gift < PLAIN) return startLook(isMale);
  const stars = FIRST_SUIT + Math.floor(((gift - PLAIN) / (1 - PLAIN)) * SUITS);
  const suits = ClothingSuitRefMgr.it.getRefs().filter(({ male, star }) => !!male === isMale && star === stars);
  return suits.length ? ClothingSuitRefMgr.it.getPieces(suits[Math.floor(luck * suits.length)]!) : startLook(isMale);
}

function crew(gift: number, luck: number) {
  const talents = TalentRefMgr.it.getAllRefs();
  const first = Math.floor(luck * talents.length);
  return Array.from({ length: 2 + Math.round(gift * (TEAM - 2)) }, (_, i) => ({
    talentRefId: talents[(first + i * 7) % talents.length]!.refId,
    star: Math.floor(gift * 4),
  }));
}

type Person = Omit<Entrant, 'heat' | 'scheme'>;

/** What a season makes of somebody whom nobody plays. It follows from the clock alone, so it goes on while nobody looks. */
function act(season: Season, now: number, person: Person, isMale: boolean, gift: number): Entrant {
  const luck = chance(season.id, person.playerId);
  const share = Math.min(Math.max((now - season.start) / (season.auditionEnd - season.start), 0), 1);
  return {
    ...person,
    heat: Math.floor((LEAST_HEAT + TOP_HEAT * gift ** STEEPNESS) * share),
    get scheme() {
      return { clothingRefId: costume(isMale, gift, luck), partner: crew(gift, luck) };
    },
  };
}

const avatar = (refId: number) => [{ type: net.CmdPlayerPersonalityType.avatar, refId }];

/** People of this city whom the stage attracts, and guests from the others. */
export function actorsOf(player: Player, season: Season, now = player.now) {
  const { serverId } = player.world;
  const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.BuildingStar)!;
  const own = residentsOf(player)
    .filter(one => one.level >= level && chance(season.id, one.playerId, 3) < 0.5)
    .map(({ playerId, nickname: playerName, playerPersonality, vipLevel, gender }) =>
      act(
        season,
        now,
        { playerId, playerName, serverId, playerPersonality, vipLevel },
        gender === net.CmdGenderEnum.MALE,
        chance(playerId, season.id),
      ),
    );
  const others = CITIES.filter(id => id !== serverId);
  const guests = TROUPE.map(({ name, sex }, i) => {
    const isMale = sex === 'm';
    const head = 1 + ((2 * i + (isMale ? 1 : 0)) % HEADS);
    const person = {
      playerId: FIRST_GUEST + i,
      playerName: name,
      serverId: others[i % others.length]!,
      playerPersonality: avatar(head),
      vipLevel: i % 5,
    };
    // They take turns at being the best.
    const turn = (i * STEP + season.id * TURN) % TROUPE.length;
    return act(season, now, person, isMale, (turn + 0.5) / TROUPE.length);
  });
  return [...own, ...guests];
}
