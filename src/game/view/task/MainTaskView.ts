/*
 * Draws the bar with the current main task on the city screen. It listens to the event centre
 * itself and redraws from TaskProxy whenever the task or the player changes. A tap on the bar
 * opens the dialog, while the button goes straight to doTask. The listeners are bound to the life
 * of the bar: added in the constructor, removed in destroy.
 */
import { CmdCode, net } from '@gen/net';
import { MainTaskViewUI } from '@gen/ui/task/MainTaskViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { MainTaskRefMgr } from '@/data/ref/MainTaskRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { doTask } from './doTask';
import { MainTaskDialogView } from './MainTaskDialogView';
import { MainTaskTipMgr } from './MainTaskTipMgr';
import { mainTaskKind } from './mainTaskKind';
import { mainTaskTitle } from './mainTaskTitle';
import { TaskProxy } from './TaskProxy';

/** What it pays grows with the income. */
const CAUSES = [CmdCode.TaskInfoVobc, CmdCode.TaskMainSweep, CmdCode.PlayerBc];
/**
 * Milliseconds within which a second tap on the bar is ignored.
 */
const TAP_EVERY = 500;
/**
 * Milliseconds until the bar is back at its full size after a tap.
 */
const SPRUNG_BACK = 200;

/** The main task, on the main city. */
export class MainTaskView extends MainTaskViewUI {
  /**
   * Minus infinity lets the first tap through however early it comes; 0 would swallow a tap in the
   * first half second of the page.
   */
  private tappedAt = Number.NEGATIVE_INFINITY;
  private belongs = true;

  constructor() {
    super();
    UIHelper.bindClick(this, event => this.openDialog(event));
    this.btnGo.onClick(event => this.go(event));
    for (const cause of CAUSES) EventCenter.ED.on(cause, this, this.draw);
    // The reminder runs on this bar's timer and lets go of the stage when the bar is destroyed.
    MainTaskTipMgr.it.init(this);
    if (GlobalData.player.sweepTaskFlag) this.askForSweep();
    this.draw();
  }

  override destroy() {
    // Must match the registration in the constructor, or a later push would redraw a destroyed
    // bar.
    for (const cause of CAUSES) EventCenter.ED.off(cause, this, this.draw);
    super.destroy();
  }

  /** It belongs to the city, not to the pages behind it. */
  set isInCity(belongs: boolean) {
    this.belongs = belongs;
    this.draw();
  }

  private draw() {
    const task = TaskProxy.re.getFirstMainTask();
    const row = task && MainTaskRefMgr.it.getMainTaskRefById(task.taskRefId);
    // Two conditions decide: the city must be in front, and there must be a task with a row in the
    // table. Both setter and pushes come through here, so neither can show the bar against the
    // other.
    this.visible = this.belongs && !!row;
    if (!row) return;
    const { target } = row.finishCondition;
    const isAchieved = task.state === net.TaskState.Achieved;
    this.lbDesc.text = mainTaskTitle(row.desc);
    this.pbTask.value = task.progress / target;
    this.pbTask.label = MathUtil.briefOf(task.progress, target);
    // The bar has room for one reward and takes the first; the dialog lists them all.
    this.itemReward.setData(ItemUtils.design2itemList(row.reward)[0]!);
    this.btnGo.skin = isAchieved ? 'btn-green' : 'btn-blue';
    this.btnGo.label = isAchieved ? '领取' : '前往';
    this.boxEffectTop.visible = isAchieved;
  }

  /** New tasks were put in before the one that he is at. */
  private askForSweep() {
    // Makes a handler for either answer. A no is sent to the server as well, not just dropped.
    const answer = (sweep: boolean) => () => TaskProxy.re.taskMainSweep(sweep);
    UIHelper.showConfirmView(`${Language.p790}?`, answer(true), answer(false));
  }

  private openDialog({ target }: ClickEvent) {
    const now = performance.now();
    // After a tap at 1000 ms, one at 1400 is ignored and one at 1500 counts.
    if (now - this.tappedAt < TAP_EVERY) return;
    this.tappedAt = now;
    this.timer.once(SPRUNG_BACK, () => this.scale.set(1));
    BeMgr.it.bindView(MainTaskDialogView.NAME, BeTransVO.create(target));
    ViewMgr.it.push(MainTaskDialogView);
  }

  private go(event: ClickEvent) {
    const task = TaskProxy.re.getFirstMainTask()!;
    EventCenter.eventAll(NotifyName.MAIN_TASK_CLICK, mainTaskKind(task.taskRefId));
    doTask(task, MainTaskRefMgr.it.getMainTaskRefById(task.taskRefId)!.targetLocation, event);
  }
}
