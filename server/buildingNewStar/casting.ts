import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { starOf } from '../features/talent';
import type { Player } from '../Player';
import { shared } from '../records';
import { actorsOf, type Entrant } from './actors';
import { currentSeason, isAudition, type Season, seasonOf } from './season';

/** Casts that can be looked up later. */
const REMEMBERED = 14;
/** Who is seen on stage: the first who have a role, in their clothes. */
const LEADS = 3;

/** What a player does in the season that he was in last. */
export const seasonState = {
  theatre: {
    season: 0,
    clothing: [] as number[],
    talents: [] as number[],
    /** Best score by act. */
    acts: {} as Record<number, number>,
    scoreRewards: [] as number[],
    rankRewardTaken: false,
    /** Places that he has had in the audition. */
    places: [] as number[],
    /** The role that he knows of. */
    seenRank: -1,
    reports: [] as net.ICmdBuildingStarNewReport[],
  },
};

type Kept = typeof seasonState;
declare module '../Player' {
  interface Player extends Kept {}
}

const casts = shared('casts', { cast: [] as net.ICmdBuildingStarNewRankVO[] });

export const heatOf = (player: Player) => player.count(eCURRENCY_INITIAL_TYPE.AUDITION_HEAT);

export const schemeOf = ({ theatre, talents }: Player): net.ICmdBuildingStarNewScheme => ({
  clothingRefId: theatre.clothing,
  partner: theatre.talents
    .filter(id => talents[id])
    .map(talentRefId => ({ talentRefId, star: starOf(talentRefId, talents[talentRefId]!).star })),
});

export const entrantOf = (player: Player): Entrant => ({
  playerId: player.playerId,
  playerName: player.nickname,
  serverId: player.world.serverId,
  playerPersonality: player.playerPersonality,
  vipLevel: player.vipLevel,
  heat: heatOf(player),
  scheme: schemeOf(player),
});

/** Everybody who takes part, the hottest first. */
export function entrantsOf(player: Player, season: Season, now = player.now) {
  const players = player.everybody.filter(({ theatre }) => theatre.season === season.id && theatre.clothing.length);
  const all = [...players.map(entrantOf), ...actorsOf(player, season, now)];
  return all.sort((a, b) => b.heat - a.heat || a.playerId - b.playerId);
}

const vacant = (rank: number): net.ICmdBuildingStarNewRankVO => ({
  rank,
  playerId: 0,
  playerName: '',
  playerPersonality: [],
  vipLevel: 0,
  serverId: 0,
  score: 0,
  clothingRefId: [],
});

/** Clothes are only put together for who is seen in them. */
export const rowOf = (one: Entrant, rank: number, isSeen = false): net.ICmdBuildingStarNewRankVO => ({
  rank,
  playerId: one.playerId,
  playerName: one.playerName,
  playerPersonality: one.playerPersonality,
  vipLevel: one.vipLevel,
  serverId: one.serverId,
  score: one.heat,
  clothingRefId: isSeen ? one.scheme.clothingRefId : [],
});

/** The hottest gets the best role whose heat he has. A role that asks too much of everybody stays vacant. */
export function castBy(entrants: readonly Entrant[]) {
  let next = 0;
  return BuildingStarNewRankRefMgr.it.getRefs().map(({ refId, heat }) => {
    const one = entrants[next];
    if (!one || one.heat < Math.max(heat, 1)) return vacant(refId);
    return rowOf(one, refId, next++ < LEADS);
  });
}

const closedCast = (player: Player, seasonId: number) => casts.all(player).find(({ id }) => id === seasonId)?.cast;

/** What was decided stays as it was, whatever becomes of the people. */
function close(player: Player, season: Season) {
  if (closedCast(player, season.id)) return;
  casts.of(player, season.id).cast = castBy(entrantsOf(player, season, season.auditionEnd));
}

/** Notes the casts of all auditions that have ended since somebody looked. */
export function closeAuditions(player: Player) {
  const season = currentSeason(player);
  const last = isAudition(player, season) ? season.id - 1 : season.id;
  for (let id = Math.max(last - REMEMBERED, 1); id <= last; id++) close(player, seasonOf(player, id));
  casts.remove(player, last - REMEMBERED - 1);
}

/** Who plays what, or would if the audition ended now. */
export const castOf = (player: Player, season: Season) =>
  closedCast(player, season.id) ?? castBy(entrantsOf(player, season));

export const placeIn = (cast: readonly net.ICmdBuildingStarNewRankVO[], playerId: number) =>
  cast.find(row => row.playerId === playerId)?.rank ?? -1;

/** The dramas of before, the latest first. */
export const pastCasts = (player: Player) =>
  casts
    .all(player)
    .filter(({ id }) => id < currentSeason(player).id)
    .sort((a, b) => b.id - a.id);
