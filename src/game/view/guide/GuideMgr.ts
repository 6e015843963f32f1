import type { GuideRef } from '@gen/refs';
import { GuideMainUI } from '@gen/ui/guide/GuideMainUI';
import type { GuideLesson } from '@/data/ref/GuideRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { Frame, Stage, type UIComponent } from '@/qj/engine';
import { BaseUIScript } from '@/qj/window/BaseUIScript';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuideMainScript } from './GuideMainScript';
import { GuideNewProxy } from './GuideNewProxy';

const LOOK_EVERY_MS = 120;
/** First the player sees where he is. */
const BEGIN_AFTER_MS = 1000;
/** A lesson whose targets stay away for so long is passed over. */
const PATIENCE_MS = 2500;
/** Who does not get on may leave. */
const STUCK_MS = 8000;

/**
 * Points at what is to be tapped next. It looks at what is on the screen and remembers no order: of the steps of a
 * lesson it takes the last one whose target is in front, so the player may wander about, and nothing has to be there.
 */
export class GuideMgr {
  static readonly it = new GuideMgr();

  private ui: GuideMainUI | null = null;
  private lesson?: GuideLesson;
  /** Since when the lesson's targets are away, and since when the same one has been shown. */
  private awayFor = 0;
  private shownFor = 0;
  private step = 0;
  private target?: UIComponent;
  /** The last step that the player took, and for how long there was nothing to learn where it had led him. */
  private taken = 0;
  private idleFor = 0;

  start() {
    const ui = new GuideMainUI();
    this.ui = ViewMgr.it.layer(EQJWinType.guide).addChild(ui);
    this.lesson = undefined;
    UserLocalStore.set(UserLocalStore.GET_INTO_GUIDE_NUM, this.timesGuided + 1);
    ui.btnSkip.onClick(() => this.askToLeave());
    ui.timer.once(BEGIN_AFTER_MS, () => ui.timer.loop(LOOK_EVERY_MS, () => this.look()));
    Stage.it.on('tapped', this.onTapped, this);
  }

  stop() {
    Stage.it.off('tapped', this.onTapped, this);
    this.ui?.destroy();
    this.ui = null;
  }

  private get script() {
    return BaseUIScript.regScript(this.ui!, GuideMainScript);
  }

  /** How often somebody was guided on this device. */
  private get timesGuided() {
    return Number(UserLocalStore.get(UserLocalStore.GET_INTO_GUIDE_NUM)) || 0;
  }

  private look() {
    const { lesson } = GuideNewProxy.re;
    if (!lesson) return GuideNewProxy.re.end();
    if (lesson !== this.lesson) this.enter(lesson);
    // Until a dialog is seen, its buttons only seem to rest.
    if (Frame.late) return;
    // What it points at now would be covered at once.
    if (ViewMgr.it.sign.isLoading) return this.script.rest();
    const front = ViewMgr.it.views.at(-1);
    const targetOf = (uid: number) => front?.getGuideUI(uid);
    const step = lesson.steps.findLast(({ uid }) => targetOf(uid)?.displayed);
    if (step) return this.point(step, targetOf(step.uid)!);
    this.step = 0;
    this.script.rest();
    // Elsewhere the player is on his own; at home the target has to be.
    const isHome = front?.getMediatorName() === ViewMgr.it.home;
    this.awayFor = isHome ? this.awayFor + LOOK_EVERY_MS : 0;
    if (!isHome) this.idleFor += LOOK_EVERY_MS;
    if (this.awayFor > PATIENCE_MS) this.pass(lesson);
  }

  private enter(lesson: GuideLesson) {
    this.lesson = lesson;
    this.awayFor = this.taken = 0;
    GuideNewProxy.re.sendGuideEnterStage(lesson);
  }

  private askToLeave() {
    const leave = () => GuideNewProxy.re.leaveLesson(this.lesson!, true);
    UIHelper.showConfirmView('现在的引导都跳过，新功能开放时再来带路。确定吗？', leave);
  }

  private pass(lesson: GuideLesson) {
    this.awayFor = this.idleFor = 0;
    GuideNewProxy.re.leaveLesson(lesson, false);
  }

  private point(step: GuideRef, target: UIComponent) {
    const { refId } = step;
    // Whoever has sent all his red packets finds none to send.
    if (refId === this.taken && this.idleFor > PATIENCE_MS) return this.pass(this.lesson!);
    if (refId !== this.taken) this.taken = this.idleFor = 0;
    this.awayFor = 0;
    this.shownFor = refId === this.step ? this.shownFor + LOOK_EVERY_MS : 0;
    this.step = refId;
    this.target = target;
    this.ui!.btnSkip.visible = this.timesGuided > 1 || this.shownFor > STUCK_MS;
    this.script.point(target, step);
  }

  /** Only the target lets taps through, once it is pointed at. A quick finger may be on the last one before that. */
  private onTapped(node: UIComponent) {
    const { lesson, step, target, ui } = this;
    if (node === target) this.taken = step;
    if (!lesson || lesson.stat || node === ui!.btnSkip) return;
    const { refId, uid } = lesson.steps.at(-1)!;
    const isPointedAt = ui!.visible && step === refId;
    if (isPointedAt || node === ViewMgr.it.getGuideUI(uid)) GuideNewProxy.re.finishLesson(lesson);
  }
}
