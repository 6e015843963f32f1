/*
 * Fills auditions with entrants whom no player controls: residents of the player's own city and a
 * fixed troupe of guests spread over the other cities. Both become the same plain record first,
 * then get heat from a contest that runs from the season's start to the end of its audition,
 * measured at the moment passed in. Clothes and crew follow from the person's lot in that contest
 * and from draws seeded with season and player id. Nothing is stored here, so callers ask again
 * whenever they need the list.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { CITIES, TEAM } from '@/game/view/buildingNewStar/starRules';
import { mainTypeOf, putOn, startLook } from '@/game/view/dress/dressRules';
import { lotOf, resultsAt } from '../contests';
import type { Player } from '../Player';
import { characterOf, residentsOf, type Temper } from '../residents';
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

const TROUPE = readWords<'name' | 'sex' | 'suit'>('troupe');
/**
 * Guests are numbered upwards from here, and faceOf tells them from residents by this bound alone,
 * so no resident may have an id this high.
 */
const FIRST_GUEST = 900_001;

/** What a good player earns in an audition. */
const GOOD_HEAT = 720;
const PLAIN = 0.35;
const FIRST_SUIT = 2;
const SUITS = 6;
/** Hair and make-up. */
const FACE = [1, 2];

/** From 0 to 1, the same for the same numbers. */
function chance(...seeds: number[]) {
  // The product stays near 10^14, well inside exact integers. The order of the seeds matters. For
  // seeds that are not negative the result is below 1, so Math.floor(luck * length) is always a
  // valid index.
  let state = 17;
  for (const seed of seeds) state = ((state + seed) * 48271) % 2147483647;
  return ((state * 48271) % 2147483647) / 2147483647;
}

function costume(isMale: boolean, gift: number, luck: number) {
  if (gift < PLAIN) return startLook(isMale);
  // A gift of 0.6 gives 0.25 / 0.65 * 6 = 2.3, so 2 steps above FIRST_SUIT: a suit of 4 stars.
  const stars = FIRST_SUIT + Math.floor(((gift - PLAIN) / (1 - PLAIN)) * SUITS);
  const suits = ClothingSuitRefMgr.it.getRefs().filter(({ male, star }) => !!male === isMale && star === stars);
  return suits.length ? ClothingSuitRefMgr.it.getPieces(suits[Math.floor(luck * suits.length)]!) : startLook(isMale);
}

/**
 * Between 2 and TEAM partners, more for a greater gift. Steps of 7 spread them over the list and
 * the remainder wraps round: with 20 talents and a luck of 0.5 they are at 10, 17, 4 and so on.
 */
function crew(gift: number, luck: number) {
  const talents = TalentRefMgr.it.getAllRefs();
  const first = Math.floor(luck * talents.length);
  return Array.from({ length: 2 + Math.round(gift * (TEAM - 2)) }, (_, i) => ({
    talentRefId: talents[(first + i * 7) % talents.length]!.refId,
    star: Math.floor(gift * 4),
  }));
}

/** Whatever a guest plays, he keeps his own hair and face. */
function faceOf({ playerId, playerPersonality }: Person) {
  // A guest's avatar id is also the id of his suit, since guests() builds one from the other. For
  // residents the list is left empty on purpose, so their own avatar is not taken for a suit.
  const [head] = playerId < FIRST_GUEST ? [] : playerPersonality;
  return ClothingSuitRefMgr.it
    .getPieces({ refId: head?.refId ?? 0 })
    .filter(refId => FACE.includes(mainTypeOf(ClothingRefMgr.it.getClothingRefById(refId)!)));
}

interface Person extends Omit<Entrant, 'heat' | 'scheme'> {
  isMale: boolean;
  temper: Temper;
}

const avatar = (refId: number) => [{ type: net.CmdPlayerPersonalityType.avatar, refId }];

/** People of this city whom the stage attracts. */
function amateurs(player: Player, season: Season) {
  // The stage attracts only those who have reached the level that opens it, and of these about
  // half. The extra seed 3 keeps that choice independent of the luck that actorsOf draws from the
  // same two ids.
  const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.BuildingStar)!;
  return residentsOf(player)
    .filter(one => one.level >= level && chance(season.id, one.playerId, 3) < 0.5)
    .map((one): Person => {
      const { playerId, nickname: playerName, playerPersonality, vipLevel, gender } = one;
      const isMale = gender === net.CmdGenderEnum.MALE;
      const { serverId } = player.world;
      return { playerId, playerName, serverId, playerPersonality, vipLevel, isMale, temper: characterOf(one)!.temper };
    });
}

/** Guests from the other cities, each with the face of a suit of his own. */
function guests({ world }: Player) {
  const others = CITIES.filter(id => id !== world.serverId);
  return TROUPE.map(
    ({ name, sex, suit }, i): Person => ({
      playerId: FIRST_GUEST + i,
      playerName: name,
      serverId: others[i % others.length]!,
      playerPersonality: avatar(Number(suit)),
      vipLevel: i % 5,
      isMale: sex === 'm',
      temper: 'warm',
    }),
  );
}

/** Everybody whom nobody plays. What they do follows from the clock alone, so it goes on while nobody looks. */
export function actorsOf(player: Player, season: Season, now = player.now) {
  const people = [...amateurs(player, season), ...guests(player)];
  const contest = { key: 'audition', start: season.start, end: season.auditionEnd, size: people.length };
  const resultOf = resultsAt(now, contest);
  return people.map((one): Entrant => {
    const { isMale, temper: _, ...person } = one;
    return {
      ...person,
      heat: Math.floor(GOOD_HEAT * resultOf(one)),
      // A getter, so sorting by heat costs no costumes. It works everything out again at each
      // read, with the same result within a season. The face goes on last, over whatever the
      // costume brought.
      get scheme() {
        const gift = 1 - lotOf(one, contest);
        const luck = chance(season.id, one.playerId);
        const clothingRefId = faceOf(one).reduce(putOn, costume(isMale, gift, luck));
        return { clothingRefId, partner: crew(gift, luck) };
      },
    };
  });
}
