import { CmdCode } from '@gen/net';
import { type GuideLesson, GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { countOf, onStat, type Stats } from '../stats';

const state = {
  /** The last step that is done. */
  guideRefId: 0,
};

type Pupil = Player & typeof state;

const isReached = (player: Player, { stat, count }: GuideLesson) =>
  !!stat && countOf(player, stat as keyof Stats) >= count;

const finish = (player: Pupil, { steps }: GuideLesson) => {
  player.guideRefId = steps.at(-1)!.refId;
};

/** Passes over lessons whose goal is reached, however the player came there. */
function advance(player: Pupil) {
  const next = () => GuideRefMgr.it.getLessonAfter(player.guideRefId);
  for (let lesson = next(); lesson && isReached(player, lesson); lesson = next()) {
    finish(player, lesson);
    player.push(CmdCode.GuideBirdCompleteBc, { guideRefId: player.guideRefId });
  }
}

onStat(player => advance(player as Pupil));

/** Functions that have just opened may have something to teach. */
export function teachFunctions(player: Player, fnIds: number[]) {
  for (const fnId of fnIds) {
    const lesson = GuideRefMgr.it.getLessonOfFunction(fnId);
    if (lesson) player.push(CmdCode.GuideFuncTriggerBc, { guideRefId: lesson.steps[0]!.refId });
  }
}

export function setGuideStep(player: Player, guideRefId: number) {
  (player as Pupil).guideRefId = guideRefId;
}

export const guide = feature(state, {
  GuideBirdUpdate(player, { guideRefId }) {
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
    if (opera.jump) player.guideRefId = GuideRefMgr.it.lastStep;
    else if (lesson === GuideRefMgr.it.getLessonAfter(player.guideRefId)) {
      finish(player, lesson);
      advance(player);
    }
    return opera;
  },
});
