/*
 * Lets a player measure his scheme against another entrant's, and lets residents challenge players
 * who are away. Both ways judge the two schemes by the season's drama, turn the totals into a win,
 * a draw or a loss, grant heat and add a report. A player's own duel also earns fame, compares his
 * role before and after, and notes records. Heat decides the cast, so the order of reading and
 * granting matters throughout.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { judgeScheme, roleName } from '@/game/view/buildingNewStar/starRules';
import type { Player } from '../Player';
import { isResident, momentOf, onLife } from '../residents';
import type { Entrant } from './actors';
import { castBy, entrantOf, entrantsOf, heatOf, placeIn } from './casting';
import { isFine, note, Records } from './fame';
import { currentSeason, isAudition, type Season } from './season';

type Result = net.CmdBuildingStarNewPKResult;

const { TYPE_PK_WIN, TYPE_PK_LOST, TYPE_PK_DRAW } = net.CmdBuildingStarNewPKResult;
const { AUDITION_HEAT, ZI_MING } = eCURRENCY_INITIAL_TYPE;
/** Who is so close is as good. */
const CLOSE = 0.02;
const REPORTS = 30;
const LEAP = 10;
const GOOD_CREW = 2000;
const MANY_ROLES = 3;

const FAME = { [TYPE_PK_WIN]: 12, [TYPE_PK_DRAW]: 8, [TYPE_PK_LOST]: 5 };
const HEAT = { [TYPE_PK_WIN]: 60, [TYPE_PK_DRAW]: 35, [TYPE_PK_LOST]: 15 };
const WEAKEST = 0.5;
const STRONGEST = 1.5;
const DEFENCE_HEAT = 20;

/**
 * The margin is 2 percent of the greater score: 5000 against 4910 is a draw, as 90 is within 100.
 * Two zeros are a draw as well.
 */
function compare(own: number, other: number) {
  if (Math.abs(own - other) <= CLOSE * Math.max(own, other)) return TYPE_PK_DRAW;
  return own > other ? TYPE_PK_WIN : TYPE_PK_LOST;
}

const sideOf = ({ scheme, ...person }: Entrant, rank: number, season: Season) => ({
  ...person,
  rank,
  ...judgeScheme(scheme, season.drama),
  clothingRefId: scheme.clothingRefId!,
});

/**
 * The result and the heat are those of the player who gets the report; isHost says whether he was
 * the challenger. Challenges by residents carry a time of their own, so the list is sorted again
 * before it is cut to the latest 30.
 */
function report(
  { theatre }: Player,
  time: number,
  rival: Entrant,
  isHost: boolean,
  result: Result,
  changeHeat: number,
) {
  const { playerName, playerPersonality, serverId } = rival;
  theatre.reports = [{ time, isHost, playerName, playerPersonality, serverId, result, changeHeat }, ...theatre.reports]
    .sort((a, b) => b.time - a.time)
    .slice(0, REPORTS);
}

/** The better scheme wins. Heat comes from rivals who are worth it. */
export function duel(player: Player, season: Season, rival: Entrant) {
  // The cast has to be worked out before any heat is granted, or there would be nothing to compare
  // the new role with.
  const old = castBy(entrantsOf(player, season));
  const before = placeIn(old, player.playerId);
  const enemy = sideOf(rival, placeIn(old, rival.playerId), season);
  const judged = judgeScheme(entrantOf(player).scheme, season.drama);
  const result = compare(judged.totalScore, enemy.totalScore);
  // A rival with 6000 against 5000 is worth 1.2, so a win brings 72 heat. One with 12000 would be
  // worth 2.4 but is capped at 1.5. The inner maximum prevents a division by zero.
  const worth = Math.min(Math.max(enemy.totalScore / Math.max(judged.totalScore, 1), WEAKEST), STRONGEST);
  const originHeat = heatOf(player);
  const changeHeat = Math.round(HEAT[result] * worth);
  const reward = [...player.grant(AUDITION_HEAT, changeHeat), ...player.grant(ZI_MING, FAME[result])];
  const cast = castBy(entrantsOf(player, season));
  const rank = placeIn(cast, player.playerId);
  // Having no role counts as the place just after the last. With 20 roles, coming from none to
  // place 11 is 11 - 21 = -10, which is just enough for the leap record.
  const placeOr = (place: number) => (place > 0 ? place : cast.length + 1);
  const rankChange = placeOr(rank) - placeOr(before);
  report(player, player.now, rival, true, result, changeHeat);

  if (rank > 0) player.theatre.places.push(rank);
  // Several places may share one role name, so names are counted, not places.
  const roles = new Set(player.theatre.places.map(place => roleName(season.drama, place)));
  note(player, Records.threeRoles, roles.size >= MANY_ROLES);
  note(player, Records.draw, result === TYPE_PK_DRAW);
  note(player, Records.leap, rankChange <= -LEAP);
  note(player, Records.crew, judged.partnerPercent >= GOOD_CREW);
  note(player, Records.finery, isFine(player.theatre.clothing));
  // This must be asked before the next line overwrites lostTo. Meeting the rival again is enough,
  // whatever the result.
  note(player, Records.rematch, player.stardom.lostTo === rival.playerId);
  player.stardom.lostTo = result === TYPE_PK_LOST ? rival.playerId : 0;
  return { self: sideOf(entrantOf(player), rank, season), enemy, result, reward, originHeat, changeHeat, rankChange };
}

/** Now and then somebody challenges a player who is away. That costs him nothing. */
onLife((resident, draw, days) => {
  const season = currentSeason(resident);
  if (!days || !isAudition(resident, season)) return;
  const players = resident.everybody.filter(
    one => !isResident(one) && one.theatre.season === season.id && one.theatre.clothing.length,
  );
  const host = entrantsOf(resident, season).find(({ playerId }) => playerId === resident.playerId);
  // With 5 players the range is 0 to 59, and a number from 5 up finds nobody, so no challenge
  // takes place. The outer maximum keeps the range valid when there are no players.
  const chosen = players[draw(0, Math.max(players.length * 12 - 1, 0))];
  const player = host && chosen && resident.other(chosen.playerId)!;
  if (!player) return;
  const own = judgeScheme(entrantOf(player).scheme, season.drama).totalScore;
  const result = compare(own, judgeScheme(host.scheme, season.drama).totalScore);
  const heat = result === TYPE_PK_LOST ? 0 : DEFENCE_HEAT;
  player.grant(AUDITION_HEAT, heat);
  report(player, momentOf(resident), host, false, result, heat);
});
