/*
 * Runs the performances of the season's drama and pays out what they earn. A play turns the
 * player's scheme into a score with some luck, keeps the best score of each act in theatre.acts,
 * and notes records in stardom. The sum of the scores opens score rewards, while the fame earned
 * buys levels, which open rewards of their own. Each request enters the season first and ends by
 * describing the player's new standing.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { judgeScheme, roleBonus, STAMINA, STARS, starsOf } from '@/game/view/buildingNewStar/starRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { schemeOf } from '../buildingNewStar/casting';
import { fameState, note, Records } from '../buildingNewStar/fame';
import { isShow } from '../buildingNewStar/season';
import { checkScheme, describe, enter, totalOf } from '../buildingNewStar/visit';
import { hasBorrowed } from '../clothingSuitShow/help';
import { feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

const { BUILDING_STAR_TI_LI, ZI_MING } = eCURRENCY_INITIAL_TYPE;
/** How much a performance differs from the one before. */
const MOOD = 0.1;
const FIRST_FAME = 20;
const FAME = 5;

/** Until this hour hardly anybody sits in the theatre. */
const MORNING = 6 * 3600_000;

/**
 * Runs from 0.9 up to just under 1.1, with 1 in the middle.
 */
const mood = () => 1 - MOOD + 2 * MOOD * Math.random();

/** The drama is on: acts, their applause, and what it makes of somebody. */
export const theatre = feature({ fnId: eOpenRefId.BuildingStar, looks: [] }, fameState, {
  BuildingStarNewPlay(player, { actRefId }) {
    const season = enter(player);
    if (!isShow(player, season)) refuse(ResultCode.stageDark);
    checkScheme(player);
    const acts = DramaRefMgr.it.getActs(season.drama.refId);
    const act = acts.find(({ refId }) => refId === actRefId) ?? refuse(ResultCode.badRequest);
    const { theatre, stardom } = player;
    // For the first act the index is -1, which gives undefined, so nothing has to be played before
    // it.
    const before = acts[acts.indexOf(act) - 1];
    if (before && !theatre.acts[before.refId]) refuse(ResultCode.badRequest);
    // Paid only after all the refusals above, but before the outcome is known: a failed
    // performance costs stamina too.
    player.pay(BUILDING_STAR_TI_LI, STAMINA);
    const { totalScore } = judgeScheme(schemeOf(player), season.drama);
    const { rank } = describe(player);
    // With a total of 1000, a bonus of 1.2 and a mood of 0.95 the score is 1140.
    const score = Math.round(totalScore * roleBonus(rank!) * mood());
    const star = starsOf(act, score);
    // Has to be asked before the score is stored below, or no performance would count as the
    // first.
    const isFirst = star > 0 && !theatre.acts[actRefId];
    const reward = player.grant(ZI_MING, isFirst ? FIRST_FAME : star ? FAME : 1);
    // Only the best counts: 700 after 900 leaves 900. A performance without a star stores nothing,
    // so the next act stays shut.
    if (star) theatre.acts[actRefId] = Math.max(theatre.acts[actRefId] ?? 0, score);

    note(player, Records.debut);
    note(player, Records.secondRole, rank === 2);
    note(player, Records.borrowed, hasBorrowed(player));
    note(player, Records.lateShow, star > 0 && player.now - TimerUtils.zeroPoint(player.now) < MORNING);
    // Judges the best scores, this one included, so the stars may come from different
    // performances. An act not yet passed counts as 0.
    note(
      player,
      Records.ovation,
      acts.every(each => starsOf(each, theatre.acts[each.refId] ?? 0) === STARS),
    );
    if (!stardom.dramas.includes(season.drama.refId)) stardom.dramas.push(season.drama.refId);
    note(player, Records.allDramas, stardom.dramas.length === DramaRefMgr.it.dramas.length);
    // Needs the failure of the performance just before, so it must be read before the next line
    // overwrites it. A play of another act in between spoils it.
    note(player, Records.secondTry, star > 0 && stardom.failed === actRefId);
    stardom.failed = star ? 0 : actRefId;
    // Comes after the new score is stored, so that the total includes it.
    stardom.bestScore = Math.max(stardom.bestScore, totalOf(player));
    return { actRefId, score, star, reward, main: describe(player) };
  },

  BuildingStarNewScoreReward(player, { refId }) {
    enter(player);
    const row = BuildingStarScoreRewardRefMgr.it.getRef(refId) ?? refuse(ResultCode.badRequest);
    if (totalOf(player) < row.score) refuse(ResultCode.notCollected);
    if (player.theatre.scoreRewards.includes(refId)) refuse(ResultCode.alreadyTaken);
    player.theatre.scoreRewards.push(refId);
    return { reward: player.grant(row.reward), main: describe(player) };
  },

  /** Fame is spent on the next 咖位. */
  BuildingStarNewLevelUp(player) {
    enter(player);
    // Levels go up one at a time; above the last one there is no row, and the request is refused.
    const level = player.stardom.level + 1;
    const next = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(level) ?? refuse(ResultCode.badRequest);
    player.pay(ZI_MING, next.needCount);
    player.stardom.level = level;
    return { main: describe(player) };
  },

  BuildingStarNewLevelReward(player, { level }) {
    enter(player);
    const { stardom } = player;
    const row = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(level) ?? refuse(ResultCode.badRequest);
    // Any level already reached can be claimed, in any order, but each only once.
    if (stardom.level < level) refuse(ResultCode.notCollected);
    if (stardom.levelRewards.includes(level)) refuse(ResultCode.alreadyTaken);
    stardom.levelRewards.push(level);
    return { reward: player.grant(row.reward), main: describe(player) };
  },
});
