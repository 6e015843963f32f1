/*
 * Walks a stage step by step and opens whatever waits on the way. `go` either pays for a step and
 * plays the walk or hands over to `meet`, which picks the scene, dialog or fight for the event.
 * After an arrival, a scene or a closed window, `walkOn` lets automatic walking continue. `isBusy`
 * ties these paths together: it keeps two actions from overlapping and holds back `draw` while the
 * figure moves, so whoever sets it must clear it before drawing again.
 */
import { CmdCode } from '@gen/net';
import { MainlineMapViewUI } from '@gen/ui/mainline/MainlineMapViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { MainlineEventRefMgr } from '@/data/ref/MainlineEventRefMgr';
import { levelOf, STEPS, StepEvent } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { dressUp } from './dressUp';
import { skipsEventShow, switchEventShow } from './eventShow';
import { fightRival } from './fightRival';
import { MainlineDecisionView } from './MainlineDecisionView';
import { MainlineDispatchPersonView } from './MainlineDispatchPersonView';
import { MainlineMemoryView } from './MainlineMemoryView';
import { MainlineMonthCardDialog } from './MainlineMonthCardDialog';
import { MainlineNegotiateView } from './MainlineNegotiateView';
import { MainlineProxy } from './MainlineProxy';
import { strangerOf } from './people';
import { explainCost, showRewards } from './stageHelp';
import { chapterTitle, stageName } from './stageTexts';
import { tellScenes } from './tellScenes';

const GOOD = '#1EA009';
const BAD = '#EE423F';
const WALK_MS = 900;
/** Between an arrival and the scene that begins there. */
const BREATH_MS = 700;
/** Between two steps that follow by themselves. */
const PAUSE_MS = 150;
/** Which function opens each speed after the first. */
const SPEEDS = [0, eOpenRefId.mainlineSpeed2, eOpenRefId.mainlineSpeed3];
const { DOLLAR } = eCURRENCY_INITIAL_TYPE;

/** A stage that is walked, step by step. */
export class MainlineMapView extends BaseMediator<MainlineMapViewUI> {
  static readonly NAME = 'MainlineMapView';
  static readonly fnId = eOpenRefId.main;

  /** The player is on his way, or fights; the map waits for him. */
  private isBusy = false;

  init() {
    this.setViewComponent(new MainlineMapViewUI());
  }

  override async load() {
    const { chapterId } = MainlineProxy.re;
    // Both are needed before anything is shown: `draw` does nothing without a `stepRef`, and the
    // event dialogs expect their event to be present.
    await Promise.all([StepRefMgr.it.loadStepRef(chapterId), MainlineEventRefMgr.it.loadEventRef(chapterId)]);
    this._pictures = await modelPictures(DressProxy.re.shownLook);
    this._atlasNames = ['mainline'];
    await super.load();
  }

  override listNotificationInterests() {
    return [
      CmdCode.MainGetCurrentStage,
      CmdCode.MainForward,
      CmdCode.MainOptSelect,
      CmdCode.MainTalentSelect,
      CmdCode.MainClothingBattle,
      CmdCode.ItemBc,
      CmdCode.MonthlyCardBc,
      CmdCode.MonthlyCardInfo,
      NotifyName.FIGHT_ATTR_CHANGE,
      QJNotifyName.SEND_BE_OPEN_CMD,
    ];
  }

  override handleNotification(notification: Notification) {
    // A window opening or closing changes no data on the map, so it causes no redraw. It still
    // leads to `walkOn`, which is how automatic walking resumes after a dialog has closed.
    if (notification.getName() !== QJNotifyName.SEND_BE_OPEN_CMD) this.draw();
    this.walkOn();
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.viewRes.dataSource = DOLLAR;
    bindView(ui.btnMemory, MainlineMemoryView);
    bindView(ui.btnMonthCard, MainlineMonthCardDialog);
    // Needs both: the function must be open and recharging must not be hidden.
    ui.btnMonthCard.visible = OpenMgr.it.checkOpenId(eOpenRefId.monthCard) && !SdkUtils.hideRecharge;
    UIHelper.bindClick(ui.btnReward, showRewards);
    UIHelper.bindClick(ui.boxPower, explainCost);
    UIHelper.bindClick(ui.btnShow, () => {
      switchEventShow();
      this.drawSettings();
    });
    ui.btnForward.onClick(() => this.go());
    ui.btnSpeed.onClick(() => this.changeSpeed());
    ui.checkAuto.onChange = status => this.switchAuto(status);
    this.drawLocks();
    // Entering counts as an arrival, so a scene that waits at the current step begins, or
    // automatic walking goes on.
    this.arrive();
  }

  private drawLocks() {
    const { checkAuto, imgAutoLock, lbAutoLock, lbShowLock } = this.ui;
    lbAutoLock.text = OpenMgr.it.opensAt(eOpenRefId.mainlineAutoForward);
    lbShowLock.text = OpenMgr.it.opensAt(eOpenRefId.mainlineSkipEventShow);
    // An empty text from `opensAt` means that the function is open; the lock and the grey box both
    // depend on it.
    imgAutoLock.visible = checkAuto.gray = !!lbAutoLock.text;
  }

  override draw() {
    const { ui } = this;
    const { re } = MainlineProxy;
    const { place, stageId, chapterId, step, eventType, eventId, stepRef, cost } = re;
    // Skipped draws are not stored up. `go`, `tell` and `fight` draw by themselves once they have
    // cleared `isBusy`.
    if (!stepRef || this.isBusy) return;
    const { rival } = re;
    const own = FightUtil.getTotalTalentPower();
    this.setTitle(chapterTitle(chapterId));
    ui.lbStage.text = `第${levelOf(stageId)}关 ${stageName(stageId)}`;
    ui.boss.setData(rival);
    ui.lbNeeded.text = MathUtil.brief(rival.power);
    ui.lbPower.text = MathUtil.brief(own);
    // Equal power already counts as enough for the good colour.
    ui.lbPower.color = own >= rival.power ? GOOD : BAD;
    ui.lbStep.text = `第${step}/${STEPS}步`;
    // Without an event the last argument stays falsy, and no stranger is looked up.
    ui.road.show(place, DressProxy.re.shownLook, rival.figure, eventType && strangerOf(place, eventId));
    ui.boxCost.visible = !eventType;
    ui.lbCost.text = MathUtil.brief(cost);
    // Three cases: a boss is challenged, another event is looked at, and without an event the
    // button takes a step.
    ui.btnForward.label = eventType === StepEvent.boss ? '挑战' : eventType ? '查看' : '前进';
    ui.btnForward.labelY = eventType ? -4 : -26;
    this.drawSettings();
  }

  /** These answer also while he walks. */
  private drawSettings() {
    const { ui } = this;
    ui.checkAuto.selected = MainlineProxy.re.autoForward;
    ui.imgShow.gray = skipsEventShow();
    ui.lbShow.text = skipsEventShow() ? '动画：关' : '动画：开';
    ui.btnSpeed.label = `${this.speed + 1}倍`;
    showLock(ui.btnSpeed, eOpenRefId.mainlineSpeed2, 'btn-white');
  }

  private get speed() {
    // A missing or unreadable setting becomes 0. A stored speed whose function is not open also
    // falls back to 0, the first speed.
    const chosen = Number(UserLocalStore.get(UserLocalStore.Mainline_Walk_Speed_Index)) || 0;
    return OpenMgr.it.checkOpenId(SPEEDS[chosen]!) ? chosen : 0;
  }

  private changeSpeed() {
    // Goes round: 0, 1, 2, 0. If the next speed is still locked, the choice returns to the first
    // one, so at index 1 with the third speed locked it becomes 0.
    const next = (this.speed + 1) % SPEEDS.length;
    if (OpenMgr.it.checkOpenId(SPEEDS[next]!)) UserLocalStore.set(UserLocalStore.Mainline_Walk_Speed_Index, next);
    else {
      OpenMgr.it.checkTipsOpen(SPEEDS[next]!);
      UserLocalStore.set(UserLocalStore.Mainline_Walk_Speed_Index, 0);
    }
    this.drawSettings();
  }

  private async switchAuto(status: boolean) {
    const { checkAuto } = this.ui;
    // The box is set back to the stored state until the server has agreed. A refused or locked
    // change therefore leaves no wrong mark.
    checkAuto.selected = MainlineProxy.re.autoForward;
    if (status && !OpenMgr.it.checkTipsOpen(eOpenRefId.mainlineAutoForward)) return;
    await MainlineProxy.re.sendAutoForward(status);
    if (this.isShut) return;
    this.drawSettings();
    // Switching it on takes the first step at once, unless an event is waiting, which the player
    // should open himself.
    if (status && !MainlineProxy.re.eventType) this.go();
  }

  /** One step, or what waits here. */
  private async go() {
    if (this.isBusy) return;
    const { re } = MainlineProxy;
    if (re.eventType) return this.meet();
    // Stops before the request when the coins do not cover the step.
    if (!ItemUtils.checkAndShowConsumeEnough(`1_${DOLLAR}_${re.cost}`)) return;
    const { road, btnForward } = this.ui;
    // Read before the request, because the walk has to begin at the step he leaves, not at the one
    // the proxy holds afterwards.
    const from = re.step;
    // Set before sending: the notification for the step also asks for a draw, which would
    // otherwise put the figure at its goal before the walk is played.
    this.isBusy = true;
    try {
      BeMgr.it.bindCode(btnForward, CmdCode.MainForward);
      const { reward, treasureReward } = await re.sendForward();
      // The time is divided by the speed: 900, 450 or 300 ms for the indexes 0, 1 and 2.
      await untilSeen(road, road.walk(from, WALK_MS / (this.speed + 1)));
      showReward([...reward, ...treasureReward]);
    } finally {
      // Also cleared when the request fails; otherwise the map would neither draw nor react again.
      // The error still leaves the method, so drawing and arriving are skipped.
      this.isBusy = false;
    }
    if (this.isShut) return;
    this.draw();
    this.arrive();
  }

  /** Scenes begin by themselves; whoever walks automatically goes on until something waits. */
  private arrive() {
    const { re } = MainlineProxy;
    // A scene waits a moment so that the arrival can be seen. In other cases `walkOn` is asked,
    // and `takeStep` refuses if an event is there.
    if (re.eventType === StepEvent.dialogue) this.ui.timer.once(BREATH_MS, () => this.tell());
    else this.walkOn();
  }

  /** Automatically, once all that was met is seen to and nothing lies over the map any more. */
  private walkOn() {
    this.ui.timer.once(PAUSE_MS, this.takeStep);
  }

  private readonly takeStep = () => {
    // The state is read after the pause, not when the step was asked for, so an event, a window or
    // a switched-off box in between still holds him. If several calls come due together, the first
    // makes the map busy and the others return.
    const { autoForward, eventType, cost } = MainlineProxy.re;
    if (!autoForward || eventType || this.isBusy || ViewMgr.it.views.at(-1) !== this) return;
    // With too few coins he gets a hint and no further step is planned, so the hint does not
    // repeat in a loop.
    if (ItemUtils.getResItemNum(DOLLAR) < cost) UIHelper.showTips('铜钱不够路费了');
    else this.go();
  };

  private meet() {
    const { eventType, isSeenTo } = MainlineProxy.re;
    // An event that has been dealt with already must not open again.
    if (isSeenTo) return;
    if (eventType === StepEvent.dialogue) return this.tell();
    if (eventType === StepEvent.decision) return ViewMgr.it.push(MainlineDecisionView);
    if (eventType === StepEvent.dispatch) return ViewMgr.it.push(MainlineDispatchPersonView);
    if (eventType === StepEvent.clothing) return dressUp();
    // What remains is handled as a rival: the negotiation gets a callback that begins the fight.
    return ViewMgr.it.push(MainlineNegotiateView, [() => this.fight()]);
  }

  /** Whoever taps while a scene is on its way does not begin it anew. */
  private async tell() {
    if (this.isBusy) return;
    this.isBusy = true;
    await tellScenes().finally(() => {
      // Cleared in `finally`, before the draw below, which would return early while busy. If
      // telling fails, the flag is free but nothing is drawn or walked.
      this.isBusy = false;
    });
    if (this.isShut) return;
    this.draw();
    this.walkOn();
  }

  private async fight() {
    if (this.isBusy) return;
    const { btnForward } = this.ui;
    // The flag stops further actions and drawing, and the disabled button shows it to the player.
    this.isBusy = btnForward.disabled = true;
    const won = await fightRival().finally(() => {
      this.isBusy = false;
      // The view may be gone when the fight ends, so its button is touched only while it is still
      // open.
      if (!this.isShut) btnForward.disabled = false;
    });
    // The next stage begins with its chapter, also for whoever has left meanwhile and is on the map again.
    if (won) ViewMgr.it.popByName(MainlineMapView.NAME);
    else if (!this.isShut) this.draw();
  }
}
