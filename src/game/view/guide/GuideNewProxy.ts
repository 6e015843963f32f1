import { CmdCode } from '@gen/net';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { type GuideLesson, GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

enum GuideType {
  firstSteps = 1,
  function,
}

const typeOf = ({ fnId }: GuideLesson) => (fnId ? GuideType.function : GuideType.firstSteps);

/** How far the player has come with the tutorial. */
export class GuideNewProxy extends BaseProxy {
  static readonly NAME = 'GuideNewProxy';
  static get re() {
    return proxy(GuideNewProxy);
  }

  /** Functions have opened that have something to teach. */
  private waiting: GuideLesson[] = [];
  /** The player is in the city, so there is somebody to teach. */
  private isAllowed = false;
  private isRunning = false;

  override onRegister() {
    NetClient.it.on(CmdCode.GuideBirdCompleteBc, this, ({ guideRefId }) => {
      GlobalData.player.guideRefId = guideRefId;
    });
    NetClient.it.on(CmdCode.GuideFuncTriggerBc, this, ({ guideRefId }) => {
      const lesson = GuideRefMgr.it.getLessonOfStep(guideRefId)!;
      if (!this.waiting.includes(lesson)) this.waiting.push(lesson);
      this.begin();
    });
  }

  override clear() {
    this.end();
  }

  /** What is being taught: the first steps before anything else. */
  get lesson() {
    if (!GameConfig.enableGuide) return undefined;
    return GuideRefMgr.it.getLessonAfter(GlobalData.player.guideRefId) ?? this.waiting[0];
  }

  /** The player will soon be shown what a function is for. */
  isToTeach(fnId: number) {
    return GameConfig.enableGuide && this.waiting.some(lesson => lesson.fnId === fnId);
  }

  /** From now on the guide comes whenever there is something to learn. */
  start() {
    this.isAllowed = true;
    this.begin();
  }

  private begin() {
    if (!this.isAllowed || this.isRunning || !this.lesson) return;
    this.isRunning = true;
    this.sendNotification(NotifyName.GuideInit);
  }

  end() {
    if (!this.isRunning) return;
    this.isRunning = false;
    this.sendNotification(NotifyName.GuideClear);
  }

  sendGuideEnterStage(lesson: GuideLesson) {
    return NetClient.it.send(CmdCode.GuideEnterStage, { type: typeOf(lesson), param: lesson.phaseId });
  }

  /** The last step of the lesson was taken. */
  async finishLesson(lesson: GuideLesson) {
    this.drop(lesson);
    await NetClient.it.send(CmdCode.GuideBirdUpdate, { guideRefId: lesson.steps.at(-1)!.refId });
  }

  /** Goes on without the lesson, or without any. */
  async leaveLesson(lesson: GuideLesson, jump: boolean) {
    if (jump) this.waiting = [];
    else this.drop(lesson);
    await NetClient.it.send(CmdCode.GuideOpera, { type: typeOf(lesson), refId: lesson.steps[0]!.refId, jump });
  }

  private drop(lesson: GuideLesson) {
    this.waiting = this.waiting.filter(other => other !== lesson);
  }
}
