/*
 * Shows the current chapter with its landscape, its final rival and its five stages, and leads
 * into the stage that is next. A tap on a stage goes through `select` to `go`, which opens the
 * automatic run, tells waiting scenes or opens the map. Progress is read from MainlineProxy at
 * each draw, so notifications simply cause a redraw. New chapters and results of automatic runs
 * are announced when the screen begins and, for chapters, again when something above it closes.
 */
import { CmdCode } from '@gen/net';
import { MainlineChapterViewUI } from '@gen/ui/mainline/MainlineChapterViewUI';
import { CGuideUid, eGetWayType, eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { isWalked, stageIdOf, walkedStages } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showIconLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { LimitGiftDialog } from '@/game/view/limitGift/LimitGiftDialog';
import { LimitGiftProxy } from '@/game/view/limitGift/LimitGiftProxy';
import { DyFirstChargeProxy } from '@/game/view/rechargeActivity/DyFirstChargeProxy';
import { beginSeen } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { wish } from '@/qj/util/wish';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { personPicture } from './item/MainlineRoad';
import { landscapeOf, lightOf } from './landscapes';
import { showAutoFightAward } from './MainLineAutoFightAwardView';
import { MainLineAutoFightMgr } from './MainLineAutoFightMgr';
import { MainLineAutoView } from './MainLineAutoView';
import { announceChapter } from './MainlineChapterEffectView';
import { MainlineClothesView } from './MainlineClothesView';
import { MainlineMapView } from './MainlineMapView';
import { MainlineMemoryView } from './MainlineMemoryView';
import { MainlineProxy } from './MainlineProxy';
import { rivalOf } from './mainlineRules';
import { chapterTitle } from './stageTexts';
import { isEndWaiting, showBrought, tellScenes } from './tellScenes';

const LEVELS = [1, 2, 3, 4, 5];

/** The chapter that the player is in, stage by stage. */
export class MainlineChapterView extends BaseMediator<MainlineChapterViewUI> {
  static readonly NAME = 'MainlineChapterView';
  static readonly fnId = eOpenRefId.main;

  init() {
    this.setViewComponent(new MainlineChapterViewUI());
  }

  override async load() {
    // The step data of the chapter is loaded before the view itself, so it is there for the first
    // draw.
    await StepRefMgr.it.loadStepRef(MainlineProxy.re.chapterId);
    this._atlasNames = ['mainline'];
    await super.load();
  }

  override listNotificationInterests() {
    return [
      CmdCode.MainGetCurrentStage,
      CmdCode.PlayerDynamicInfoChangeBc,
      CmdCode.LimitGiftBc,
      NotifyName.LIMIT_GIFT_REMOVE,
      QJNotifyName.SEND_BE_OPEN_CMD,
    ];
  }

  override handleNotification(notification: Notification) {
    const isOverlaid = notification.getName() === QJNotifyName.SEND_BE_OPEN_CMD;
    // The same notification tells of opening and of closing. Opening changes nothing here; closing
    // redraws and may bring the chapter announcement.
    if (isOverlaid && notification.getBody<{ isOpen: boolean }>().isOpen) return;
    this.draw();
    // Whatever has closed may have been the last thing that lay over the chapter.
    if (isOverlaid) announceChapter();
  }

  override collectGuideNode() {
    // Asked for through a function, so the guide gets the state of that moment: no button while a
    // stage reward is still waiting.
    this.setGuideUI(CGuideUid.uid151, () => (MainlineProxy.re.stageReward ? null : this.ui.btnClose));
  }

  override onInitUI() {
    const { ui } = this;
    bindView(ui.btnMemory, MainlineMemoryView);
    ui.btnClothes.visible = OpenMgr.it.checkOpenId(eOpenRefId.mainlineClothes);
    bindView(ui.btnClothes, MainlineClothesView);
    showIconLock(ui.btnAuto, OpenMgr.it.opensAt(eOpenRefId.mainlineAutoFight));
    // The button is bound even while it shows a lock. Whether the view opens is decided at the
    // tap, so a function that opens in the meantime works without building the screen anew.
    UIHelper.bindClick(ui.btnAuto, () => {
      if (OpenMgr.it.checkTipsOpen(eOpenRefId.mainlineAutoFight)) ViewMgr.it.push(MainLineAutoView);
    });
    ui.btnFirst.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.DyFirstRecharge, event));
    bindView(ui.btnGift, LimitGiftDialog);
    UIHelper.bindClick(ui.btnGo, () => wish(() => this.go()));
    ui.list.onSelect = (_, stageId) => wish(() => this.select(stageId));
    beginSeen(announceChapter);
    // Catches up on a run that ended while its own view was closed. Without news the call does
    // nothing.
    beginSeen(showAutoFightAward);
  }

  override async draw() {
    const { ui } = this;
    const { chapterId } = MainlineProxy.re;
    // Only what was paid for and waits; nobody is asked to buy on the road.
    ui.btnFirst.visible = !!DyFirstChargeProxy.re.findFirstOpenActivity()?.hasRedPoint();
    // Set before the await below, so both buttons are right even while step data is still loading.
    ui.btnGift.visible = LimitGiftProxy.re.isOffering;
    // The chapter may have changed since the screen was opened.
    await StepRefMgr.it.loadStepRef(chapterId);
    // The screen can be closed during the await, and its parts must not be touched after that.
    if (this.isShut) return;
    const theme = landscapeOf(chapterId);
    // The rival shown is the one of the last walked stage. If `walkedStages` gives [2, 4], level 4
    // is taken. The list must not be empty, as its last entry is used without a check.
    const rival = rivalOf({ chapterId, level: walkedStages(chapterId).at(-1)!, step: 1 });
    this.setTitle(chapterTitle(chapterId));
    ui.imgSky.skin = `ui/mainline/${theme}-sky.png`;
    ui.imgLand.skin = `ui/mainline/${theme}.png`;
    const light = lightOf(chapterId);
    ui.imgSky.color = light.sky;
    ui.imgLand.color = light.land;
    ui.imgBoss.skin = personPicture(rival.figure);
    ui.lbBoss.text = `本章对手：${rival.nickname}`;
    // The list holds stage ids, not levels, which is why `select` can compare its argument with
    // the proxy's stage directly.
    ui.list.array = LEVELS.map(level => stageIdOf({ chapterId, level }));
  }

  private select(stageId: number) {
    const { re } = MainlineProxy;
    // Ids are compared by size: with stage 12 current, 12 goes on, 11 gets the hint about memories
    // and 13 the one about the road ahead.
    if (stageId === re.stageId) return this.go();
    UIHelper.showTips(stageId < re.stageId ? '这一关已经走过了，可以去回忆里看看' : '先走完前面的路吧');
  }

  private async go() {
    // The checks run from what blocks to what follows: a running automatic fight, a stage reward,
    // the end of a chapter, a walked stage, and last a stage that consists of talk. Moving one of
    // them would let a later step begin over something unfinished.
    const { re } = MainlineProxy;
    // Two can't walk the same way at once: the player stops the run, or lets it go on.
    if (MainLineAutoFightMgr.it.isRunning) return ViewMgr.it.push(MainLineAutoView);
    // His battle is about to open, or what follows it.
    if (re.stageReward) return;
    // A waiting end is told by itself. The next stage does not begin with the same tap; the player
    // has to tap again.
    if (isEndWaiting()) {
      await tellScenes();
      return announceChapter();
    }
    if (isWalked(re.place)) return ViewMgr.it.push(MainlineMapView);
    // Both are kept from before the scenes and the request, so the reward is still shown for the
    // chapter it was won in if the proxy has moved on to the next.
    const { stageId, chapterId } = re;
    // When the scenes report false nothing is sent. The stage is not completed and can be entered
    // again.
    if (!(await tellScenes())) return;
    const { reward } = await re.sendDialogStage(stageId);
    await showBrought(reward, chapterId);
    // Comes after the reward has been shown, because the announcement is dropped unless the
    // chapter screen is in front.
    announceChapter();
  }
}
