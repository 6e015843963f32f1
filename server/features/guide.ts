import { CmdCode } from '@gen/net';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { type GuideLesson, GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, onStat, type Stats } from '../stats';

const state = {
  /** The last step that is done. */
  guideRefId: 0,
  /** Lessons of functions that have opened and were not taken yet. */
  waitingLessons: [] as number[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const isReached = (player: Player, { stat, count }: GuideLesson) =>
  !!stat && countOf(player, stat as keyof Stats) >= count;

const finish = (player: Player, { steps }: GuideLesson) => {
  player.guideRefId = steps.at(-1)!.refId;
};

/** Passes over lessons whose goal is reached, however the player came there. */
function advance(player: Player) {
  const next = () => GuideRefMgr.it.getLessonAfter(player.guideRefId);
  for (let lesson = next(); lesson && isReached(player, lesson); lesson = next()) {
    finish(player, lesson);
    player.push(CmdCode.GuideBirdCompleteBc, { guideRefId: player.guideRefId });
  }
}

onStat(player => advance(player));

const trigger = (player: Player, { steps }: GuideLesson) =>
  player.push(CmdCode.GuideFuncTriggerBc, { guideRefId: steps[0]!.refId });

/** Functions that have just opened may have something to teach. */
export function teachFunctions(player: Player, fnIds: number[]) {
  for (const fnId of fnIds) {
    const lesson = GuideRefMgr.it.getLessonOfFunction(fnId);
    if (lesson) trigger(player, lesson);
  }
}

/** Notes what functions teach that open with a new level, for whoever leaves before he has learned it. */
export function noteLessons(player: Player, isNew: (level: number) => boolean) {
  for (const lesson of GuideRefMgr.it.getFunctionLessons()) {
    const { level } = FunctionOpenRefMgr.it.getFunctionOpenRefById(lesson.fnId)!;
    if (isNew(level)) player.waitingLessons.push(lesson.phaseId);
  }
}

/** Whoever comes back is taught what he has missed. */
export function teachMissed(player: Player) {
  const { waitingLessons } = player;
  for (const lesson of GuideRefMgr.it.getFunctionLessons()) {
    if (waitingLessons.includes(lesson.phaseId)) trigger(player, lesson);
  }
}

/** A moment has come at which the player wants to know more of a function. */
export function teach(player: Player, fnId: number) {
  const lesson = GuideRefMgr.it.getLessonOfFunction(fnId)!;
  player.waitingLessons.push(lesson.phaseId);
  trigger(player, lesson);
}

function drop(player: Player, { phaseId }: GuideLesson) {
  player.waitingLessons = player.waitingLessons.filter(id => id !== phaseId);
}

export function setGuideStep(player: Player, guideRefId: number) {
  player.guideRefId = guideRefId;
}

export const guide = feature(FOR_ALL, state, {
  GuideBirdUpdate(player, { guideRefId }) {
    const taken = GuideRefMgr.it.getLessonOfStep(guideRefId);
    if (taken?.fnId) drop(player, taken);
    const lesson = GuideRefMgr.it.getLessonAfter(player.guideRefId);
    if (lesson && !lesson.stat && guideRefId === lesson.steps.at(-1)!.refId) {
      finish(player, lesson);
      advance(player);
    }
    return { guideRefId: player.guideRefId };
  },

  GuideEnterStage(player, stage) {
    advance(player);
    return stage;
  },

  GuideOpera(player, opera) {
    const lesson = GuideRefMgr.it.getLessonOfStep(opera.refId) ?? refuse(ResultCode.badRequest);
    drop(player, lesson);
    if (opera.jump) Object.assign(player, { guideRefId: GuideRefMgr.it.lastStep, waitingLessons: [] });
    else if (lesson === GuideRefMgr.it.getLessonAfter(player.guideRefId)) {
      finish(player, lesson);
      advance(player);
    }
    return opera;
  },
});
