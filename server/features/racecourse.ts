/*
 * Runs the racecourse: its buildings, the teams of vehicles, their races and the prizes. Building
 * levels decide which teams are open, how many places they have and how long they rest. A team is
 * lined up, then started; the result is worked out at once and stored with the team, and
 * startRaceTime begins the rest that blocks changes and new starts. Prizes gather as text on the
 * team until they are taken.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { RacecourseTeamRefMgr } from '@/data/ref/RacecourseRefMgr';
import {
  BUILDINGS,
  buildCost,
  isCapped,
  OPEN_LEVEL,
  placesOf,
  prizeOf,
  restOf,
  TOP_LEVEL,
  teamSpeed,
  teamsOf,
} from '@/game/view/racecourse/racecourseRules';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import { recordOf } from '../grow';
import { toItems } from '../items';
import type { Player } from '../Player';
import { type Entrant, race } from '../racecourse/rivals';
import { ResultCode, refuse } from '../refuse';
import { checkLevel } from './funcOpen';

const { HORSE_MONEY } = eCURRENCY_INITIAL_TYPE;

/**
 * The shape of a fresh team, cloned on first use so that teams do not share its arrays.
 */
const newTeam = {
  /** By place; 0 where nobody stands. */
  vehicles: [] as number[],
  startRaceTime: 0,
  /** Won and not taken yet, as a cell, and who ran for it. */
  prize: '',
  entrants: [] as Entrant[],
};

const state = {
  racecourse: {
    levels: Object.fromEntries(BUILDINGS.map(type => [type, 1])) as Record<number, number>,
    teams: recordOf(newTeam),
  },
  raceVictories: ofToday({ count: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const teamRefIds = () => RacecourseTeamRefMgr.it.getRefs().map(({ refId }) => refId);

/**
 * Creates the team if it is not there yet; code that only looks reads racecourse.teams with "?."
 * instead.
 */
function teamOf({ racecourse }: Player, teamRefId: number) {
  racecourse.teams[teamRefId] ??= structuredClone(newTeam);
  return racecourse.teams[teamRefId]!;
}

/** Those that are still in his garage. */
const runnersOf = (player: Player, teamRefId: number) =>
  (player.racecourse.teams[teamRefId]?.vehicles ?? []).map(id => (player.vehicles[id] ? id : 0));

const isResting = (player: Player, teamRefId: number) => {
  // A startRaceTime of 0 means that the team has not raced. The rest is worked out from the
  // present levels, so a change of level also affects a rest that has begun.
  const { startRaceTime } = teamOf(player, teamRefId);
  return startRaceTime > 0 && player.now < startRaceTime + restOf(player.racecourse.levels);
};

const describeTeams = (player: Player): net.IRacecourseTeamInfo[] =>
  teamsOf(player.racecourse.levels).map(({ refId }) => ({
    teamRefId: refId,
    vehicleBattleInfos: runnersOf(player, refId).flatMap((id, i) =>
      id ? { location: i + 1, vehicleUniqueId: id } : [],
    ),
    startRaceTime: player.racecourse.teams[refId]?.startRaceTime ?? 0,
  }));

const describeEntrants = (player: Player, teamRefId: number) =>
  teamOf(player, teamRefId).entrants.map(entrant => ({ ...entrant, teamRefId }));

/** The way there is shown from this level on. */
export function visit(player: Player) {
  checkLevel(player, OPEN_LEVEL);
}

/**
 * Refuses an unknown team, and one that needs a higher level of the horseRacing building; the
 * refusal carries that level.
 */
function checkTeam({ racecourse }: Player, teamRefId: number) {
  const { needLevel } = RacecourseTeamRefMgr.it.getTeamRef(teamRefId) ?? refuse(ResultCode.badRequest);
  if (needLevel > racecourse.levels[net.RacecourseBuildType.horseRacing]!) {
    refuse(ResultCode.raceTeamShut, `${needLevel}`);
  }
}

/** Who rests stays together; from any other team a vehicle comes over. */
function lineUp(player: Player, teamRefId: number, infos: readonly net.IVehicleBattleInfo[]) {
  checkTeam(player, teamRefId);
  if (isResting(player, teamRefId)) refuse(ResultCode.raceResting);
  const places = placesOf(player.racecourse.levels);
  // The line-up is built from nothing, so places not named become empty. With 3 places and vehicle
  // 7 at location 2 it is [0, 7, 0].
  const vehicles = Array.from({ length: places }, () => 0);
  for (const { location, vehicleUniqueId } of infos) {
    if (!player.vehicles[vehicleUniqueId]) refuse(ResultCode.vehicleGone);
    // Refuses a location outside 1 to places, and one already filled by this same request.
    if (location < 1 || location > places || vehicles[location - 1]) refuse(ResultCode.racePlaces);
    // Looked up before the vehicle is put in, so a hit means that it was named twice.
    if (vehicles.includes(vehicleUniqueId)) refuse(ResultCode.badRequest);
    vehicles[location - 1] = vehicleUniqueId;
  }
  for (const other of teamRefIds().filter(id => id !== teamRefId)) {
    const team = teamOf(player, other);
    // Empty places are 0 in both lists; without the test of id two empty places would pass for a
    // shared vehicle.
    if (!team.vehicles.some(id => id && vehicles.includes(id))) continue;
    if (isResting(player, other)) refuse(ResultCode.raceTaken);
    // Only the vehicles that move are taken out; the rest of that team keep their places.
    team.vehicles = team.vehicles.map(id => (vehicles.includes(id) ? 0 : id));
  }
  teamOf(player, teamRefId).vehicles = vehicles;
}

export const racecourse = feature(FOR_ALL, state, {
  RacecourseInfo: player => ({
    buildInfo: BUILDINGS.map(buildType => ({ buildType, level: player.racecourse.levels[buildType]! })),
    teamInfo: describeTeams(player),
    reward: Object.values(player.racecourse.teams).flatMap(({ prize }) => toItems([prize])),
  }),

  RacecourseBuildLevelUp(player, { buildType }) {
    visit(player);
    const { levels } = player.racecourse;
    const level = levels[buildType] ?? refuse(ResultCode.badRequest);
    if (level >= TOP_LEVEL) refuse(ResultCode.raceTop);
    // A building can be held back by the levels of the racecourse as a whole, not just by the top
    // level.
    if (isCapped(buildType, levels)) refuse(ResultCode.raceCapped);
    const cost = buildCost(buildType, level);
    // Checked ahead of pay so that the refusal is the racecourse's own.
    if (player.count(HORSE_MONEY) < cost) refuse(ResultCode.raceCoins);
    player.pay(HORSE_MONEY, cost);
    levels[buildType] = level + 1;
    return { buildInfo: { buildType, level: level + 1 } };
  },

  RacecourseVehicleOnBattle(player, { vehicleBattleInfos }) {
    visit(player);
    // Teams are lined up in the order sent, so a vehicle named for two of them ends up in the
    // later one.
    for (const { teamRefId, vehicleBattleInfos: infos } of vehicleBattleInfos) lineUp(player, teamRefId, infos);
    return { teamInfo: describeTeams(player), horseInfo: [] };
  },

  /** The race is decided at once; it only takes a while to watch. */
  RacecourseStart(player, { teamRefId }) {
    visit(player);
    checkTeam(player, teamRefId);
    if (isResting(player, teamRefId)) refuse(ResultCode.raceResting);
    const { levels } = player.racecourse;
    // Empty places and vehicles that are gone drop out here; one vehicle is enough to start.
    const runners = runnersOf(player, teamRefId).flatMap(id => player.vehicles[id] ?? []);
    if (!runners.length) refuse(ResultCode.raceEmpty);
    const team = teamOf(player, teamRefId);
    team.entrants = race(player, teamSpeed(runners, levels, player.now), levels);
    // The player's own entrant is the one with neither an aiRefId nor a driver. What race returns
    // must contain it, as nothing here handles its absence.
    const own = team.entrants.find(({ aiRefId, driver }) => !aiRefId && !driver)!;
    // The count rises only on a victory, because && stops at any other rank. The first win finds 0
    // and gives true, the next finds 1 and gives false.
    const isFirstVictory = own.rank === 1 && !player.raceVictories.count++;
    // A prize not yet taken is kept and the new one added after a comma. Empty ones are filtered
    // out, so no stray comma arises.
    team.prize = [team.prize, prizeOf(own.rank, levels, isFirstVictory)].filter(Boolean).join(',');
    team.startRaceTime = player.now;
    return { teamInfo: describeTeams(player), horseInfo: describeEntrants(player, teamRefId) };
  },

  RacecourseTakeReward(player) {
    // The ids are gathered before the prizes are cleared, and the reply needs them again
    // afterwards.
    const won = teamRefIds().filter(id => player.racecourse.teams[id]?.prize);
    if (!won.length) refuse(ResultCode.notCollected);
    const reward = won.flatMap(id => player.grant(teamOf(player, id).prize));
    // Cleared only after granting, which reads the same field. The entrants stay, so the result
    // can still be shown.
    for (const id of won) teamOf(player, id).prize = '';
    return { reward, teamInfo: describeTeams(player), horseInfo: won.flatMap(id => describeEntrants(player, id)) };
  },
});
