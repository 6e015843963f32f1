/*
 * Lets players go on dates with their soulmates, in chapters made up of stages. A chapter opens
 * with enough intimacy and the chapter before it passed, a stage when those before it in the
 * chapter are passed. A date is checked, paid for, judged and counted, and its best result is kept
 * in one record for each stage. Those records then decide what is open, which star rewards may be
 * taken and how the ranking stands. Residents gain records of the same kind as days go by.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { DATE_COST, dropOf, ENERGY, judgeDate, STARS } from '@/game/view/soulmateHoney/honeyRules';
import { onChange } from '../changes';
import { ofToday } from '../days';
import { type Door, feature } from '../feature';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { tally } from '../stats';
import { checkLook } from './dress';
import { checkOpen, hasFunction } from './funcOpen';
import { listed } from './rank';
import { soulmateOf, soulmatesOf } from './soulmate';

/**
 * The best results stay for good, while the clears are kept for the day and are held against each
 * stage's daily limit.
 */
const state = {
  honey: {
    /** The best that came of each date. */
    stages: recordOf({ star: 0, score: 0, isRewarded: false }),
    rewardedChapters: [] as number[],
  },
  honeyToday: ofToday({ clears: {} as Record<number, number> }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * The most places that a ranking sends.
 */
const ROWS = 100;
/** From this level on residents have dates, so many a day at most. */
const GROWN_UP = 60;
const PACE = 3;

const getChaptersOf = (soulmateRefId: number) => SoulmateChapterRefMgr.it.getChaptersOf(soulmateRefId);
const getStagesOf = (chapterRefId: number) => SoulmateStageRefMgr.it.getStagesOf(chapterRefId);
/**
 * An id from the client that names no chapter is refused here, so callers can use the row without
 * asking.
 */
const chapterRef = (refId: number) =>
  SoulmateChapterRefMgr.it.getChapterRefById(refId) ?? refuse(ResultCode.badRequest);
const stageRef = (refId: number) => SoulmateStageRefMgr.it.getStageRefById(refId) ?? refuse(ResultCode.badRequest);
/**
 * Holds undefined for each stage that was not passed yet; the two helpers below rely on that.
 */
const recordsOf = (player: Player, chapterRefId: number) =>
  getStagesOf(chapterRefId).map(({ refId }) => player.honey.stages[refId]);
/**
 * A stage counts as passed once it has a record, however few its stars.
 */
const isPassed = (player: Player, chapterRefId: number) => recordsOf(player, chapterRefId).every(Boolean);
/**
 * Stages without a record count as nothing: 3, 2 and none make 5.
 */
const starsOf = (player: Player, chapterRefId: number) =>
  recordsOf(player, chapterRefId).reduce((sum, record) => sum + (record?.star ?? 0), 0);

/** The chapters that are open with a soulmate: each needs the one before it, and some intimacy. */
function openChapters(player: Player, soulmateRefId: number) {
  const { level } = soulmateOf(player, soulmateRefId);
  const chapters = getChaptersOf(soulmateRefId);
  // Looks for the first chapter that is closed; all after it are closed too, even if their own
  // level is reached. With levels 1, 5 and 10 needed, level 7 and the first chapter passed, the
  // third is the first closed and two are open.
  const closed = chapters.findIndex(
    ({ intimacyLevel }, i) => level < intimacyLevel || (i > 0 && !isPassed(player, chapters[i - 1]!.refId)),
  );
  return closed < 0 ? chapters : chapters.slice(0, closed);
}

/**
 * The field chapterReward tells that the reward has been taken, not that it is ready.
 */
const describeChapter = (player: Player, chapterRefId: number): net.ICmdSoulmateChapterInfo => ({
  chapterRefId,
  starCount: starsOf(player, chapterRefId),
  chapterReward: player.honey.rewardedChapters.includes(chapterRefId),
  pass: isPassed(player, chapterRefId),
});

function describeStage({ honey, honeyToday }: Player, stageRefId: number): net.ICmdSoulmateInfoStageInfo {
  const record = honey.stages[stageRefId];
  return {
    stageRefId,
    passed: !!record,
    dailyPassedCount: honeyToday.clears[stageRefId] ?? 0,
    starCount: record?.star ?? 0,
    stageReward: record?.isRewarded ?? false,
  };
}

function checkChapter(player: Player, chapterRefId: number) {
  checkOpen(player, eOpenRefId.mihui);
  // The soulmate is read from the chapter's own row. Asking for his open chapters also refuses if
  // he is still a stranger.
  const { soulmateRefId } = chapterRef(chapterRefId);
  if (!openChapters(player, soulmateRefId).some(({ refId }) => refId === chapterRefId)) refuse(ResultCode.honeyClosed);
}

/** A stage that may be gone to: those before it have been passed. */
function openStage(player: Player, stageRefId: number) {
  const stage = stageRef(stageRefId);
  checkChapter(player, stage.chapterRefId);
  // The order of stages within a chapter is that of their ids, so those with a lower id have to be
  // passed.
  const before = getStagesOf(stage.chapterRefId).filter(({ refId }) => refId < stageRefId);
  if (!before.every(({ refId }) => player.honey.stages[refId])) refuse(ResultCode.honeyClosed);
  return stage;
}

/** Keeps the best of all dates there. */
function keep(player: Player, stageRefId: number, star: number, score: number) {
  const { stages } = player.honey;
  // A first date creates the record, which also marks the stage as passed.
  stages[stageRefId] ??= { star, score, isRewarded: false };
  const record = stages[stageRefId];
  // Stars and score are kept apart and may come from different dates: 2 stars with 900 and then 3
  // with 800 leave 3 and 900. Whether the reward was taken is not touched.
  record.star = Math.max(record.star, star);
  record.score = Math.max(record.score, score);
  return record;
}

const bestScore = (player: Player, stageRefId: number) => player.honey.stages[stageRefId]?.score ?? 0;

function totalScore(player: Player, stageRefId: number) {
  // Goes from the stage up to its soulmate and adds up the stages of all his chapters.
  const { soulmateRefId } = chapterRef(stageRef(stageRefId).chapterRefId);
  const stages = getChaptersOf(soulmateRefId).flatMap(({ refId }) => getStagesOf(refId));
  return stages.reduce((sum, { refId }) => sum + bestScore(player, refId), 0);
}

// The first function lists the open chapters, and the second compares that list with the one from
// before. Rows are matched by identity, so both lists must hold the same objects from the table.
onChange(
  player => soulmatesOf(player).flatMap(refId => openChapters(player, refId)),
  (player, open, before) => {
    const opened = hasFunction(player, eOpenRefId.mihui) ? open.filter(chapter => !before.includes(chapter)) : [];
    for (const { soulmateRefId, refId } of opened)
      player.push(CmdCode.SoulmateChapterUnlockBc, { soulmateRefId, chapter: describeChapter(player, refId) });
  },
);

/** Each resident goes out with one of the four, and gets on by a date or two a day. */
onLife((resident, draw, days) => {
  if (resident.level < GROWN_UP) return;
  // The remainder gives 0 to 3, so a resident with id 10 goes out with soulmate 3.
  const stages = getChaptersOf((resident.playerId % 4) + 1).flatMap(({ refId }) => getStagesOf(refId));
  const done = stages.findIndex(({ refId }) => !resident.honey.stages[refId]);
  // Nothing left undone gives -1, which is turned into the full length; otherwise the slice below
  // would be cut short.
  const next = done < 0 ? stages.length : done;
  // Starts from the first stage again, so old dates are repeated and may improve. With 5 done, a
  // draw of 2 and 3 days, the first 5 + 6 = 11 stages are dated; fewer than one day counts as one.
  for (const { refId, target } of stages.slice(0, next + draw(0, PACE) * Math.max(days, 1))) {
    const score = Math.floor((target * draw(40, 130)) / 100);
    // A score at the target or above gives all the stars, and one far below still gives a single
    // star.
    keep(resident, refId, Math.min(Math.max(Math.floor((score * STARS) / target), 1), STARS), score);
  }
});

const door: Door = {
  fnId: eOpenRefId.mihui,
  looks: ['SoulmateChapterList', 'SoulmateStageList', 'SoulmateStageScoreRank'],
};

export const soulmateHoney = feature(door, state, {
  SoulmateChapterList(player, { soulmateRefId }) {
    const open = openChapters(player, soulmateRefId).map(({ refId }) => refId);
    // Stages are sent for the open chapters alone.
    return {
      soulmateRefId,
      chapter: open.map(refId => describeChapter(player, refId)),
      stage: open.flatMap(getStagesOf).map(({ refId }) => describeStage(player, refId)),
    };
  },

  SoulmateStageList(player, { soulmateRefId, chapterRefId }) {
    return {
      soulmateRefId,
      chapterRefId,
      stage: getStagesOf(chapterRefId).map(({ refId }) => describeStage(player, refId)),
    };
  },

  SoulmateStageBattle(player, { stageRefId, clothingRefId, quickBattle }) {
    // All that can be refused is checked before energy is taken, so a refused date costs neither
    // energy nor one of the day's clears.
    const stage = openStage(player, stageRefId);
    const { clears } = player.honeyToday;
    if ((clears[stageRefId] ?? 0) >= stage.dailyLimit) refuse(ResultCode.honeyDone);
    if (player.count(ENERGY) < DATE_COST) refuse(ResultCode.honeyTired);
    const known = player.honey.stages[stageRefId];
    // A quick date is not judged but repeats the best stars, so there must be a record to take
    // them from.
    if (quickBattle && !known) refuse(ResultCode.honeyClosed);
    // Clothes matter just where the date is judged.
    if (!quickBattle) checkLook(player, clothingRefId);
    const judged = quickBattle ? undefined : judgeDate(clothingRefId, stage);
    const star = judged?.star ?? known!.star;
    player.pay(ENERGY, DATE_COST);
    clears[stageRefId] = (clears[stageRefId] ?? 0) + 1;
    tally(player, 'soulmateDates');
    tally(player, 'honeyClubStars', star);
    // A quick date passes a score of 0, which the maximum in keep ignores. The returned starCount
    // is the best so far, while the reward goes by this date's stars: with a best of 3 and 2
    // today, it is granted for 2.
    const { star: starCount } = keep(player, stageRefId, star, judged?.total ?? 0);
    return {
      stageRefId,
      battleInfo: judged && { look: { clothingRefId }, scoreInfo: judged.scoreInfo, star },
      reward: player.grant(dropOf(stage, star)),
      quickBattle,
      starCount,
    };
  },

  SoulmateStageReward(player, { stageRefId }) {
    const { reward } = stageRef(stageRefId);
    const record = player.honey.stages[stageRefId];
    // The stage's reward needs all the stars, reached in a single date, since records keep the
    // best and do not add up.
    if (!record || record.star < STARS) refuse(ResultCode.honeyStarsShort);
    if (record.isRewarded) refuse(ResultCode.alreadyTaken);
    // The mark is set on the kept record itself, so a second request is refused.
    record.isRewarded = true;
    return { stageRefId, reward: player.grant(reward) };
  },

  SoulmateChapterReward(player, { soulmateRefId, chapterRefId }) {
    const { rewardedChapters } = player.honey;
    const { star, reward } = chapterRef(chapterRefId);
    // The stars of the whole chapter are added up and compared with what its row asks for.
    if (starsOf(player, chapterRefId) < star) refuse(ResultCode.honeyStarsShort);
    if (rewardedChapters.includes(chapterRefId)) refuse(ResultCode.alreadyTaken);
    rewardedChapters.push(chapterRefId);
    return { soulmateRefId, chapterRefId, reward: player.grant(reward) };
  },

  SoulmateStageScoreRank(player, { stageRefId, completeRank }) {
    // Called just to refuse an unknown stage.
    stageRef(stageRefId);
    // Either the sum over all of the soulmate's stages or the best score of this one.
    const score = completeRank ? totalScore : bestScore;
    // Players without a score are left out, and of two equal scores the lower player id stands
    // first, so the order is the same at each request.
    const places = player.everybody
      .map(one => ({ one, value: score(one, stageRefId) }))
      .filter(({ value }) => value > 0)
      .sort((a, b) => b.value - a.value || a.one.playerId - b.one.playerId);
    // Searched in the full list and not in the rows that are sent, so somebody at place 250 still
    // learns his place. Without a score there is none to tell.
    const mine = places.findIndex(({ one }) => one === player);
    return {
      stageRefId,
      completeRank,
      rank: places.slice(0, ROWS).map(({ one, value }) => listed(one, value)),
      myRank: mine < 0 ? undefined : { myRank: mine + 1, myScore: places[mine]!.value, dailyReward: false },
    };
  },
});
