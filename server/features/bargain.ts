/*
 * Lets a player sell goods stage by stage. A run is opened by `BargainIntoStage`, moved on by
 * tricks and events, and closed by `BargainFinish`, which turns the score into a grade; the state
 * between requests lies in `player.bargain.run`. One tap and sweeping give grades without a run.
 * All three ways end in `reward` and `grade`, and the best grades kept in `stars` decide which
 * stages may be entered or swept.
 */
import { CmdCode, type net } from '@gen/net';
import type { BargainStageRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import {
  A,
  EARLY_GRADE,
  effectSum,
  GRADE_SALES,
  GUEST_TALENTS,
  gradeOf,
  guestFavour,
  guestPower,
  guestSales,
  runLength,
  S,
  SS,
  SWEEPS,
} from '@/game/view/bargain/bargainRules';
import { GameUtil } from '@/game/view/common/GameUtil';
import { bringAlong } from '../bargain/finds';
import {
  answerEvent,
  describeEffects,
  describeRun,
  freshRun,
  isSoldOut,
  type Run,
  replaceEffect,
  sell,
  startRun,
} from '../bargain/run';
import { fight } from '../battle/fight';
import { madeTeam, strengthened, teamOf } from '../battle/teams';
import { onLogin } from '../changes';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { reach, tally } from '../stats';
import { talentTeam } from '../talents';
import { checkOpen, hasFunction } from './funcOpen';

const { BargainNum } = eCURRENCY_INITIAL_TYPE;
/** What an event brings besides its effect. */
const EVENT_REWARD = '1_100008_1';
const TICKET = '1_200151_1';
/** Chance of a ticket for each star of a run. */
const TICKET_CHANCE = 0.015;
/** One tap never sells as well as somebody who listens: it opens the next stage only to who is so much stronger. */
const EASY = 1.5;
const GUEST_COMPANY = 4;

const state = {
  bargain: {
    /** Best grades by stage. */
    stars: {} as Record<number, number>,
    run: freshRun,
  },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const starOf = ({ bargain }: Player, stageRefId: number) => bargain.stars[stageRefId] ?? 0;
/**
 * The first stage is open to everybody; each other one needs an s on the stage numbered just
 * before it. A stage without a grade counts as 0.
 */
const isUnlocked = (player: Player, stageRefId: number) => stageRefId === 1 || starOf(player, stageRefId - 1) >= S;

const stageOf = (stageRefId: number) => BargainRefMgr.it.getStage(stageRefId) ?? refuse(ResultCode.badRequest);

/**
 * A `stageRefId` of 0 means that no run is open. Whatever acts on a run gets it from here and is
 * refused without one.
 */
function runOf({ bargain }: Player) {
  return bargain.run.stageRefId ? bargain.run : refuse(ResultCode.badRequest);
}

/** A stage that he may play now. */
function checkStart(player: Player, { refId, preStageRefId }: BargainStageRef) {
  // Looks at the predecessor named in the stage's own data, while `isUnlocked` goes by the number.
  // Both have to hold, and each has its own message.
  if (BargainRefMgr.it.getStage(preStageRefId) && starOf(player, preStageRefId) < S) refuse(ResultCode.bargainGrade);
  if (!isUnlocked(player, refId)) refuse(ResultCode.bargainLocked);
}

/**
 * The chance of a ticket grows with the grade: five stars give 5 × 0.015, or 7.5 percent.
 */
function rewardStars(player: Player, { starReward }: BargainStageRef, star: number) {
  const stars = player.grant(timesCell(starReward, star));
  return Math.random() < star * TICKET_CHANCE ? [...stars, ...player.grant(TICKET)] : stars;
}

/**
 * Hands over the full number of stages at s or better, counted from the stored grades, and not an
 * increase by one.
 */
const countStages = (player: Player) =>
  reach(player, 'saleStages', Object.values(player.bargain.stars).filter(star => star >= S).length);
onLogin(player => countStages(player));

/** Notes a grade; the first s opens the next stage. */
function grade(player: Player, stageRefId: number, star: number) {
  const { stars } = player.bargain;
  const next = stageRefId + 1;
  // Has to be read before the new grade is stored: afterwards the stage would already stand at s
  // and the news would never be sent. After the last stage there is nothing to announce.
  const isNews = star >= S && starOf(player, stageRefId) < S && BargainRefMgr.it.getStage(next);
  // A worse run never lowers a grade.
  stars[stageRefId] = Math.max(starOf(player, stageRefId), star);
  countStages(player);
  if (isNews) player.push(CmdCode.BargainStageUnlockBc, { stageRefId: [next] });
}

/** The rich guest brings people of the trades that he likes. */
function receiveGuest(player: Player, { stageRefId, effects }: Run, talentRefIds: number[]) {
  const stage = BargainRefMgr.it.getStage(stageRefId)!;
  const { refId, name, figure, trades } = BargainRefMgr.it.getGuest(stage.guest)!;
  const { lineUp } = talentTeam(player);
  // Naming a talent twice does not make him count twice. An empty list, too many talents or one
  // outside the line-up is refused.
  const sent = [...new Set(talentRefIds)];
  if (!sent.length || sent.length > GUEST_TALENTS || sent.some(id => !lineUp.includes(id))) {
    refuse(ResultCode.badRequest);
  }
  // Trades are compared as whole entries of the list, so trade 1 is not found in an entry 11. Of
  // those who match, the last `GUEST_COMPANY` in the table come along, and the set keeps the guest
  // from standing beside himself.
  const company = TalentRefMgr.it.getAllRefs().filter(({ trade }) => trades.split('|').includes(`${trade}`));
  const rival = madeTeam({
    nickname: name,
    figure,
    level: player.level,
    power: guestPower(stage),
    talentRefIds: [...new Set([figure, ...company.slice(-GUEST_COMPANY).map(({ refId }) => refId)])],
  });
  const team = strengthened(teamOf(player, sent), guestFavour(refId, sent, effects));
  return fight(team, rival, Math.floor(Math.random() * 2 ** 31));
}

/** Whether the customers liked a trick, in the form of a battle without a blow. */
function verdict(player: Player, isVictory: boolean): net.ICmdBattleResultInfo {
  const lineup = { player: teamOf(player).player, talent: [] };
  return { selfLineup: lineup, enemyLineup: lineup, reportInfo: [], isVictory };
}

/** What a run of this grade brings. */
function reward(player: Player, stage: BargainStageRef, star: number, more = 0) {
  if (!star) return { reward: [], starReward: [] };
  tally(player, 'livesSold');
  return {
    reward: [...player.grant(timesCell(stage.reward, 1 + more / 100)), ...bringAlong(player)],
    starReward: rewardStars(player, stage, star),
  };
}

export const bargain = feature({ fnId: eOpenRefId.Bargain, looks: ['BargainInfo', 'BargainStageList'] }, state, {
  BargainInfo: ({ bargain }) => ({ currStageRefId: bargain.run.stageRefId }),

  BargainStageList(player) {
    const stage = [];
    // Ends at the first stage that is locked or does not exist, so the list has no gaps.
    for (let id = 1; BargainRefMgr.it.getStage(id) && isUnlocked(player, id); id++) {
      stage.push({ stageRefId: id, star: starOf(player, id) });
    }
    return { stage };
  },

  /** Goes on with the run that is open, too. */
  BargainIntoStage(player, { stageRefId }) {
    const stage = stageOf(stageRefId);
    const { run } = player.bargain;
    // Only one run can be open. Entering its stage again skips the checks and the price; another
    // stage has to wait until it is finished.
    if (run.stageRefId && run.stageRefId !== stageRefId) refuse(ResultCode.bargainWaits);
    if (!run.stageRefId) {
      checkStart(player, stage);
      player.pay(BargainNum, 1);
      startRun(run, stageRefId, runLength(talentTeam(player).power, stage.recommendPower));
    }
    return { stageInfo: describeRun(run) };
  },

  BargainSelectTrick(player, { trickRefId }) {
    const run = runOf(player);
    const { isLiked, newEffectRefId } = sell(run, trickRefId);
    return { stageInfo: describeRun(run), result: verdict(player, isLiked), newEffectRefId };
  },

  BargainSelectEvent(player, { eventRefId }) {
    const run = runOf(player);
    // A gift effect doubles what one event brings and is used up by it. It is looked for before
    // the answer, so an effect gained by this answer cannot double its own reward.
    const gifts = run.effects.findIndex(({ effectRefId }) => effectSum([{ effectRefId }], 'gift'));
    if (gifts >= 0) run.effects.splice(gifts, 1);
    const newEffectRefId = answerEvent(run, eventRefId);
    const reward = player.grant(timesCell(EVENT_REWARD, gifts >= 0 ? 2 : 1));
    return { stageInfo: describeRun(run), reward, newEffectRefId };
  },

  BargainReplaceEffect(player, { index }) {
    const run = runOf(player);
    replaceEffect(run, index);
    return { effects: describeEffects(run) };
  },

  BargainFinish(player, { attackBoss, talentRefId }) {
    const run = runOf(player);
    const { stageRefId, effects } = run;
    // Goods left or an event without an answer make the finish early: no guest may come, and the
    // grade is capped at `EARLY_GRADE` however high the score is.
    const isEarly = !isSoldOut(run) || run.eventRefId > 0;
    if (attackBoss && isEarly) refuse(ResultCode.badRequest);
    const result = attackBoss ? receiveGuest(player, run, talentRefId) : undefined;
    // The guest adds sales only if the fight against him is won; a defeat costs nothing of the
    // score.
    const score = run.score + (result?.isVictory ? guestSales(run.score, effects) : 0);
    const star = isEarly ? Math.min(gradeOf(score), EARLY_GRADE) : gradeOf(score);
    const stage = BargainRefMgr.it.getStage(stageRefId)!;
    const won = reward(player, stage, star, effectSum(effects, 'reward'));
    grade(player, stageRefId, star);
    // Closes the run in place. The copy matters: otherwise the next run would change the lists
    // inside `freshRun`, which serves as the template.
    Object.assign(run, structuredClone(freshRun));
    return { stageRefId, score, star, result, reward: [...won.reward, ...won.starReward] };
  },

  BargainOneKeyPass(player, { stageRefId }) {
    const stage = stageOf(stageRefId);
    if (player.bargain.run.stageRefId) refuse(ResultCode.bargainWaits);
    checkStart(player, stage);
    const { power } = talentTeam(player);
    checkOpen(player, eOpenRefId.bargainAuto);
    if (power < stage.recommendPower) refuse(ResultCode.bargainWeak);
    player.pay(BargainNum, 1);
    // With a recommended power of 1000, a player of 999 has been refused above, 1200 gets an a and
    // 1500 an s. An ss is out of reach this way.
    const star = power < stage.recommendPower * EASY ? A : S;
    const won = reward(player, stage, star);
    grade(player, stageRefId, star);
    // No goods were sold, so the score shown is the entry for this grade; the list starts with
    // grade 1.
    return { stageRefId, score: GRADE_SALES[star - 1]!, star, reward: [...won.reward, ...won.starReward] };
  },

  /** The last stage has none after it from which it could be swept: the one before it answers for it. */
  BargainFastFinish(player, { stageRefId, count }) {
    const stage = stageOf(stageRefId);
    // For the last stage an ss on the stage before is enough, even if the last was never played.
    // The sweep then notes an ss for it too.
    const known = stageRefId === BargainRefMgr.it.stageCount ? [stageRefId, stage.preStageRefId] : [stageRefId];
    if (count < 1 || count > SWEEPS) refuse(ResultCode.badRequest);
    if (!known.some(id => starOf(player, id) === SS)) refuse(ResultCode.bargainSweep);
    if (!canSweep(player)) refuse(ResultCode.badRequest);
    player.pay(BargainNum, count);
    grade(player, stageRefId, SS);
    // Each run is rewarded on its own, with its own chance of a ticket.
    return { stageRefId, reward: Array.from({ length: count }, () => reward(player, stage, SS)) };
  },
});

/**
 * Either the opened function or a high enough VIP level will do. Standing below its user is fine,
 * as it is called only when a request arrives.
 */
const canSweep = (player: Player) =>
  hasFunction(player, eOpenRefId.BargainQuick) ||
  player.vipLevel >= GameUtil.getConstantRefNumber('AcquisitionQuickNeedVipLevel');
