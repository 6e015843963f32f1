/*
 * Answers what players ask of the sea: they form teams, station them at points, fight for points
 * that are held, and collect what was earned. A player's teams, stays and fights lie on the
 * Player, while the holders of points and the scores lie in the sea he shares with others.
 * Requests that send a team out get the sea from workingSea, which adds the check of the season to
 * those of openSea. Points are described after the change, so the answer shows the new holder.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import {
  EXTRA_FIGHTS,
  FIGHT_PRICE,
  FIGHTS,
  longestStay,
  seasonAt,
  TEAM_SIZE,
  TEAMS,
} from '@/game/view/invest/investRules';
import { checkFree, talentsOut } from '../duties';
import { type Door, feature } from '../feature';
import { describeBuildings, donatedBy } from '../invest/buildings';
import { livelySea } from '../invest/life';
import { raid } from '../invest/raids';
import { describePlayer, describePoint, freeIds, placesOf, ranksOf, standingsOf, tellPoint } from '../invest/sea';
import { collect, investment, leave, log, offerFor, pointOf, station, stationOf } from '../invest/stays';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { talentTeam } from '../talents';
import { shownOutfit } from './dress';
import { checkOpen, hasFunction } from './funcOpen';
import { packagesOf } from './investPackages';

const { early } = net.CmdInvestLogKind;
const { DOLLAR } = eCURRENCY_INITIAL_TYPE;
const ENEMIES = 20;
const LISTED = 50;

/** The sea for somebody who takes part. */
export function openSea(player: Player) {
  checkOpen(player, eOpenRefId.Invest);
  if (!player.guildId) refuse(ResultCode.guildMissing);
  return livelySea(player);
}

/** The same while teams go out. */
function workingSea(player: Player) {
  const sea = openSea(player);
  // While results are shown no team goes out. Handlers that use openSea directly, such as
  // InvestCollect and InvestRank, still answer then.
  if (seasonAt(player.now).state === net.InvestState.show) refuse(ResultCode.investShut);
  return sea;
}

const describeTeams = ({ investTeams }: Player) =>
  Object.entries(investTeams).map(([id, talents]) => ({
    id: Number(id),
    talents: talents.map(talentId => ({ talentId })),
  }));

const describeFights = ({ investToday: { fights } }: Player) =>
  Object.entries(fights).map(([id, count]) => ({ talentId: Number(id), count }));

/**
 * A team that doesn't exist counts as one without members, so it is refused as too short, like a
 * team that lost somebody to another.
 */
function teamOf(player: Player, teamId: number) {
  const talents = player.investTeams[teamId] ?? [];
  if (talents.length < TEAM_SIZE) refuse(ResultCode.investTeamShort, `${TEAM_SIZE}`);
  return talents;
}

const hasAll = (player: Player, talentIds: readonly number[]) => talentIds.every(id => player.talents[id]);

/** A team that is at home, with everybody there and nothing left to unload. */
function freeTeam(player: Player, teamId: number) {
  const talents = teamOf(player, teamId);
  if (player.investStays[teamId]) refuse(ResultCode.investTeamOut);
  checkFree(player, talents);
  return talents;
}

const knownPoint = (pointId: number) => pointOf(pointId) ?? refuse(ResultCode.badRequest);

/**
 * Adds a fight to each member, then compares, so the limit itself may still be reached. If FIGHTS
 * were 3 and one more had been bought, the fourth fight would pass and the fifth would be refused.
 */
function sendTired(player: Player, talents: readonly number[]) {
  const { fights, bought } = player.investToday;
  for (const id of talents) {
    fights[id] = (fights[id] ?? 0) + 1;
    if (fights[id]! > FIGHTS + bought) refuse(ResultCode.investTired);
  }
}

const door: Door = { fnId: eOpenRefId.Invest, looks: ['InvestInfo', 'InvestLog', 'InvestRank'] };

export const invest = feature(door, investment, {
  /** Asked at every login, also by who is in no guild. */
  InvestInfo(player) {
    const { state, endTime } = seasonAt(player.now);
    // What a player without a guild, or without the function, gets: the season is real and the
    // rest is zero. That is why this handler asks livelySea directly, as openSea would refuse him.
    const bare = { state, endTime, boughtFights: 0, score: 0, guildScore: 0, guildRank: 0, hasNews: false };
    if (!player.guildId || !hasFunction(player, eOpenRefId.Invest)) return bare;
    const sea = livelySea(player);
    // The guild's place is its index plus one, so a guild that is not among the places gets rank
    // 0.
    const { guildScores } = standingsOf(player, sea);
    return {
      ...bare,
      points: InvestPointRefMgr.it.getRefs().map(({ refId }) => describePoint(player, sea, refId)),
      teams: describeTeams(player),
      stays: Object.values(player.investStays),
      buildings: describeBuildings(player, player.guildId),
      fights: describeFights(player),
      boughtFights: player.investToday.bought,
      score: Math.floor(sea.scores[player.playerId] ?? 0),
      guildScore: Math.floor(guildScores[player.guildId] ?? 0),
      guildRank: placesOf(guildScores).findIndex(({ id }) => id === player.guildId) + 1,
      packages: packagesOf(player),
      hasNews: player.investLog.some(({ time, battleId }) => battleId && time > player.investLogSeen),
    };
  },

  /** Who comes into one team leaves the other. */
  InvestSetTeam(player, { id, talentIds }) {
    openSea(player);
    // A talent named twice makes the set smaller than TEAM_SIZE, so it is refused like a team that
    // is too short.
    if (id < 1 || id > TEAMS || talentIds.length !== TEAM_SIZE || new Set(talentIds).size < TEAM_SIZE)
      refuse(ResultCode.investTeamShort, `${TEAM_SIZE}`);
    if (!hasAll(player, talentIds)) refuse(ResultCode.talentMissing);
    // Takes the chosen talents out of whatever team they are in. With teams of three, putting 7, 8
    // and 9 into team 2 leaves 5 and 6 of a team 1 that had 5, 6 and 7, and that team can't go out
    // until it is filled again.
    for (const [other, members] of Object.entries(player.investTeams)) {
      const isTouched = Number(other) === id || members.some(member => talentIds.includes(member));
      // Both the team that is set and a team that would lose a member must be off the sea, or the
      // members of a stationed team would change under its stay.
      if (isTouched && stationOf(player, Number(other))) refuse(ResultCode.investTeamFixed);
      player.investTeams[Number(other)] = members.filter(member => !talentIds.includes(member));
    }
    // Comes after the loop, which also filters the former members of this same team.
    player.investTeams[id] = talentIds;
    return { teams: describeTeams(player) };
  },

  InvestBreakupTeam(player, { id }) {
    if (stationOf(player, id)) refuse(ResultCode.investTeamFixed);
    delete player.investTeams[id];
    return { id };
  },

  InvestStation(player, { teamId, pointId, hours }) {
    const sea = workingSea(player);
    knownPoint(pointId);
    // Somebody was faster. This is no error: the answer shows the point with its holder and
    // carries no stay. It comes before freeTeam, so the state of the team doesn't matter here.
    if (sea.points[pointId]) return { point: describePoint(player, sea, pointId) };
    freeTeam(player, teamId);
    const stay = station(player, sea, teamId, pointId, hours);
    return { point: describePoint(player, sea, pointId), stay };
  },

  InvestStationAll(player) {
    const sea = workingSea(player);
    // The longest stay depends on what was donated to the guild, and it is the same for the teams
    // sent out now.
    const hours = longestStay(donatedBy(player, player.guildId));
    // Teams that are too short are kept in this list but not in ready, so that freeTeam can name
    // the reason when nobody can go.
    const home = Object.keys(player.investTeams)
      .map(Number)
      .filter(id => player.investTeams[id]!.length && !player.investStays[id]);
    const out = talentsOut(player);
    const ready = home.filter(id => {
      const talents = player.investTeams[id]!;
      return talents.length === TEAM_SIZE && !talents.some(talent => out.has(talent));
    });
    // He reads why nobody can go.
    if (home.length && !ready.length) freeTeam(player, home[0]!);
    const stays = [];
    for (const teamId of ready) {
      // Looked up anew for each team, because the one before has just taken a point. The highest
      // grade comes first, and best is undefined when no point is free.
      const [best] = freeIds(sea).sort((a, b) => pointOf(b)!.grade - pointOf(a)!.grade);
      // From the second team on, a lack of money ends the round quietly: with 40 left and an offer
      // of 60 it stops, and the teams already sent stay out. The first team goes on to station
      // without this check.
      if (!best || (stays.length && player.count(DOLLAR) < offerFor(player, sea, best, hours).coins)) break;
      stays.push(station(player, sea, teamId, best, hours));
    }
    return { stays, points: stays.map(({ pointId }) => describePoint(player, sea, pointId)) };
  },

  InvestSpy(player, { pointId }) {
    const sea = openSea(player);
    const point = describePoint(player, sea, pointId);
    const holding = sea.points[pointId];
    // Who was not looked at for days has grown stronger: he is seen as he would fight.
    const holder = holding && player.other(holding.playerId)!;
    // A free point has nobody to look at, so the answer is the point alone.
    if (!holder) return { point };
    const team = talentTeam(holder);
    return {
      point,
      look: shownOutfit(holder).outfit.look.clothingRefId,
      members: holding.talents.map(talentId => ({
        talentId,
        level: holder.talents[talentId]!.level,
        power: team.powerOf(talentId),
      })),
    };
  },

  // There are two ways to fight. A team from home needs to be free and able to pay, and moves in
  // if it wins. A team that is already stationed fights from its place, within the same city, and
  // stays where it is.
  InvestClear(player, { teamId, pointId, holderId, hours }) {
    const sea = workingSea(player);
    const { cityId } = knownPoint(pointId);
    const holding = sea.points[pointId];
    // Somebody else was faster, or the team has gone home.
    if (holding?.playerId !== holderId) return { point: describePoint(player, sea, pointId) };
    if (holding.guildId === player.guildId) refuse(ResultCode.investFriend);
    const from = stationOf(player, teamId);
    if (from && pointOf(from)!.cityId !== cityId) refuse(ResultCode.investElsewhere);
    // A stationed team is only checked for its size, since freeTeam would refuse it for the stay
    // it has.
    const talents = from ? teamOf(player, teamId) : freeTeam(player, teamId);
    // Who can't pay for his stay doesn't fight for it.
    if (!from && player.count(DOLLAR) < offerFor(player, sea, pointId, hours).coins) refuse(ResultCode.itemShort);
    // The fight is counted before the raid, so a defeat uses it up as well.
    sendTired(player, talents);
    const result = raid(player, sea, talents, pointId);
    // A team from home takes the point after a victory. One that came from another point gets no
    // second stay.
    const stay = result.isVictory && !from ? station(player, sea, teamId, pointId, hours) : undefined;
    return { point: describePoint(player, sea, pointId), result, stay, fights: describeFights(player) };
  },

  InvestEnd(player, { teamId }) {
    const sea = openSea(player);
    const pointId = stationOf(player, teamId) || refuse(ResultCode.investTeamHome);
    // The team leaves first, so that tellPoint and the answer describe the point after its
    // departure.
    const stay = leave(player, sea, pointId)!;
    log(player, early, pointId);
    tellPoint(player, sea, pointId);
    return { point: describePoint(player, sea, pointId), stay };
  },

  InvestCollect(player) {
    openSea(player);
    const { teamIds, cell } = collect(player);
    if (!teamIds.length) refuse(ResultCode.nothingEarned);
    return { teamIds, reward: player.grant(cell) };
  },

  InvestBuyFights(player) {
    const { investToday } = player;
    // One purchase helps each talent, because sendTired adds bought to the limit of whichever
    // talent it looks at.
    if (investToday.bought >= EXTRA_FIGHTS) refuse(ResultCode.investFightsBought);
    player.pay(FIGHT_PRICE);
    return { boughtFights: ++investToday.bought };
  },

  InvestLog(player, { keepsNews }) {
    const { reports } = openSea(player);
    // With keepsNews the log is read without moving the mark, so InvestInfo goes on reporting
    // battles that are newer than it.
    if (!keepsNews) player.investLogSeen = player.now;
    const { attacks, points } = player.investEnemies;
    // Sorted by the number of attacks, the most first, and cut to ENEMIES before players who are
    // gone are dropped, so fewer may remain.
    const enemies = Object.entries(attacks)
      .sort(([, a], [, b]) => b - a)
      .slice(0, ENEMIES)
      .flatMap(([id, count]) => {
        const one = player.world.players.get(Number(id));
        return one ? { player: describePlayer(one), attacks: count, pointId: points[Number(id)]! } : [];
      });
    return { server: reports, own: player.investLog, enemies };
  },

  InvestRank(player) {
    const sea = openSea(player);
    const { guild, personal } = ranksOf(player, sea);
    // Taken from the full list before it is cut: whoever is 73rd reads 73 though LISTED ends at
    // 50. Who is not in it gets 0.
    const personalRank = personal.findIndex(({ master }) => master!.playerId === player.playerId) + 1;
    return {
      guild: guild.slice(0, LISTED),
      personal: personal.slice(0, LISTED),
      lastGuild: sea.last.guild,
      lastPersonal: sea.last.personal,
      personalRank,
    };
  },
});
