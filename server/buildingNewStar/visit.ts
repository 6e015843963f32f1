/*
 * Brings players from one season into the next and describes where they stand. On entering, ended
 * auditions are closed first, then the rewards still owed for the player's former season are
 * worked out and mailed, and only then are his heat and season state cleared. The description
 * combines that state with the current season, so a player has to enter before he is described;
 * otherwise old acts would appear under the new season's number.
 */
import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { sendEmail } from '../features/email';
import { checkOpen } from '../features/funcOpen';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { castOf, closeAuditions, heatOf, placeIn, schemeOf, seasonState } from './casting';
import { currentSeason, isAudition, type Season, seasonOf } from './season';

/** What all acts of this season come to. */
export const totalOf = ({ theatre }: Player) => Object.values(theatre.acts).reduce((sum, score) => sum + score, 0);

/** Rewards of a season that he has earned and not taken. */
function unclaimed(player: Player, season: Season) {
  const { rankRewardTaken, scoreRewards } = player.theatre;
  // Without a role the place is -1, and the role's reward is left out below when no row is found.
  const role = rankRewardTaken
    ? undefined
    : BuildingStarNewRankRefMgr.it.getRef(placeIn(castOf(player, season), player.playerId));
  // Every threshold that has been reached counts, not just the highest: a total of 500 earns the
  // gifts at 200 and 400 together, less those already taken.
  const gifts = BuildingStarScoreRewardRefMgr.it
    .getRefs()
    .filter(({ refId, score }) => totalOf(player) >= score && !scoreRewards.includes(refId));
  return [...(role ? [role.reward] : []), ...gifts.map(({ reward }) => reward)];
}

/** Brings the player into the season that is on. What the last one owes him comes by mail. */
export function enter(player: Player) {
  checkOpen(player, eOpenRefId.BuildingStar);
  // This comes before unclaimed(), which then finds the noted cast and not one made from today's
  // heat.
  closeAuditions(player);
  const season = currentSeason(player);
  const last = player.theatre.season;
  if (last === season.id) return season;
  // Season 0 means that he has never taken part, so nothing can be owed.
  if (last) {
    const old = seasonOf(player, last);
    const reward = unclaimed(player, old).join(',');
    const title = '戏散了，您的东西还在';
    const content = `《${old.drama.name}》的布景拆完了，妆台上还放着您的一份。班主说，角儿可以忘词，不能忘了领赏。`;
    if (reward) sendEmail(player, { title, content, attachment: reward });
  }
  // All the heat he has left is paid away, so everybody starts the audition from nothing.
  player.pay(eCURRENCY_INITIAL_TYPE.AUDITION_HEAT, heatOf(player));
  // The clone gives each player arrays and acts of his own; a plain spread would share those of
  // the template. The clothing is emptied too, so checkScheme refuses him until he has a new
  // scheme.
  player.theatre = { ...structuredClone(seasonState.theatre), season: season.id };
  return season;
}

export function describe(player: Player): net.ICmdBuildingNewStarMainVO {
  const { theatre, stardom } = player;
  const season = currentSeason(player);
  const rank = placeIn(castOf(player, season), player.playerId);
  // isExceeded compares the role he last knew of with the present one while the audition is on:
  // after 3, both 5 and -1 count as exceeded, 2 does not. If he knew of no role, it stays false.
  return {
    season: season.id,
    dramaRefId: season.drama.refId,
    auditionEndTime: season.auditionEnd,
    showEndTime: season.showEnd,
    nextSeasonTime: season.end,
    popularityLevel: stardom.level,
    levelRewardRefIds: stardom.levelRewards,
    scheme: schemeOf(player),
    rank,
    act: Object.entries(theatre.acts).map(([id, score]) => ({ actRefId: Number(id), score })),
    scoreRewards: theatre.scoreRewards,
    canTakeRankReward: !isAudition(player, season) && rank > 0 && !theatre.rankRewardTaken,
    records: stardom.records,
    isExceeded: theatre.seenRank > 0 && (rank < 0 || rank > theatre.seenRank) && isAudition(player, season),
    lastReportTime: theatre.reports[0]?.time ?? 0,
  };
}

/** Nobody goes on stage without a scheme. */
export function checkScheme({ theatre }: Player) {
  if (!theatre.clothing.length) refuse(ResultCode.schemeMissing);
}
