/*
 * Shows one soulmate's chapters, with a garden for every stage and a sheet for the one in focus.
 * Opening asks the server for the chapters and settles on one; later draws read everything from
 * SoulmateProxy.re.dates. The dialog itself keeps only the chapter in view and the stage that was
 * picked. Tapping a garden moves the focus, and tapping the focused one opens
 * SoulmateFlowerDialog. While another full view lies on top, draws are held back, and comeBack
 * makes up for them.
 */
import { CmdCode } from '@gen/net';
import type { SoulmateChapterRef, SoulmateStageRef } from '@gen/refs';
import { SoulmateHoneyClubDialogUI } from '@gen/ui/soulmate/SoulmateHoneyClubDialogUI';
import { CommonName, eOpenRefId, eSystemType } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { SoulmateFigure } from '@/game/view/soulmate/item/SoulmateFigure';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { claimChapter } from './claimChapter';
import { clearsLeft, goOnDate } from './goOnDate';
import { DATE_COST, ENERGY, wordsOf } from './honeyRules';
import { HoneyCouple, letBeesFly, SPOTS, type Spot } from './honeyWalk';
import { SoulmateHoneyClubItem } from './item/SoulmateHoneyClubItem';
import { SoulmateClearanceRewardDialog } from './SoulmateClearanceRewardDialog';
import { SoulmateFlowerDialog } from './SoulmateFlowerDialog';
import { SoulmateHoneyClubMainDialog } from './SoulmateHoneyClubMainDialog';
import { SoulmateHoneyFastPass } from './SoulmateHoneyFastPass';
import { SoulmateRankingDialog } from './SoulmateRankingDialog';
import { SoulmateRewardPreviewDialog } from './SoulmateRewardPreviewDialog';

/**
 * The point within an unscaled garden item that is to lie on its spot.
 */
const GARDEN = { x: 150, y: 210 };
const SCALE = 1.12;
/** From the middle of a garden to where a bridge begins. */
const BRIDGE = { y: 12, height: 64 };

/** The honey club of one soulmate: chapters of dates for which the player dresses up. */
export class SoulmateHoneyClubDialog extends BaseMediator<SoulmateHoneyClubDialogUI, number> {
  static readonly NAME = 'SoulmateHoneyClubDialog';
  static readonly fnId = eOpenRefId.soulmate;

  /**
   * Set in prepare, and changed only to chapters that are open; drawChapter relies on this.
   */
  private chapter!: SoulmateChapterRef;
  /** The date that is chosen; nothing until the player has chosen one. */
  private stage?: SoulmateStageRef;
  /**
   * In the order of SPOTS, so that cell i shows stage i.
   */
  private cells: SoulmateHoneyClubItem[] = [];
  private couple!: HoneyCouple;

  init() {
    this.setViewComponent(new SoulmateHoneyClubDialogUI());
  }

  override async prepare() {
    await SoulmateProxy.re.dates.sendChapterList(this.getArgs());
    const open = this.chapters.filter(({ refId }) => SoulmateProxy.re.dates.getChapter(refId));
    // Takes the first open chapter that is not passed, or the last open one when all are. A
    // chapter already in view is kept if prepare runs again. At least one chapter has to be open.
    this.chapter ??= open.find(({ refId }) => !SoulmateProxy.re.dates.getChapter(refId)!.pass) ?? open.at(-1)!;
  }

  override listNotificationInterests() {
    return [
      CmdCode.SoulmateChapterUnlockBc,
      CmdCode.SoulmateStageList,
      CmdCode.SoulmateStageBattle,
      CmdCode.SoulmateStageReward,
      CmdCode.SoulmateChapterReward,
      CmdCode.PlayerAppendInfoSave,
    ];
  }

  /** Flowers open before the player's eyes, not while he is away. */
  override handleNotification() {
    // A dialog leaves the club visible behind it, so it does not hold back the draw as a full view
    // does.
    const [top] = ViewMgr.it.views.slice(-1);
    if (top === this || top?.isDialog) this.draw();
  }

  /**
   * An arrow function, as it is handed out as a bare callback and must keep its this. By the time
   * it is called the club may be closed.
   */
  private readonly comeBack = () => {
    if (this.isOpen) this.draw();
  };

  private get hisPicture() {
    return SoulmateFigure.pictureOf(SoulmateProxy.re.getInfo(this.getArgs())!.clothingRefId);
  }

  private get chapters() {
    return SoulmateChapterRefMgr.it.getChaptersOf(this.getArgs());
  }

  private get stages() {
    return SoulmateStageRefMgr.it.getStagesOf(this.chapter.refId);
  }

  override onInitUI() {
    const { ui } = this;
    const soulmateRefId = this.getArgs();
    this.fitItemsTopHeight = [ui.boxTop];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.honeyClub;
    ui.boxSky.soulmate = soulmateRefId;
    ui.viewEnergy.dataSource = ENERGY;
    ui.boxRestore.setData(ENERGY);
    Object.assign(ui.boxRestore.lbTime, { style: 'iconLabel', fontSize: 20 });
    ui.lbCost.text = `${DATE_COST}`;
    // Chapters are compared as objects, which works because this.chapter is itself taken from the
    // same list.
    ui.listTab.renderHandler = (cell, _, chapter) => cell.setData(chapter, chapter === this.chapter);
    ui.listTab.onSelect = (_, chapter) => this.turnTo(chapter);
    this.plant();
    letBeesFly(ui);
    this.couple = new HoneyCouple(ui.boxCouple);
    this.couple.dress(this.hisPicture);
    // Arguments are given as functions here, so a tap gets the stage in focus at that moment and
    // not the one from when the view was built.
    bindView(ui.btnRank, SoulmateRankingDialog, () => [this.current.refId, true]);
    // With a single friend there is nobody to switch to.
    ui.btnWho.visible = SoulmateProxy.re.friends.length > 1;
    bindView(ui.btnWho, SoulmateHoneyClubMainDialog, () => soulmateRefId);
    UIHelper.bindClick(ui.boxReward, () => ViewMgr.it.push(SoulmateRewardPreviewDialog, this.current));
    bindView(ui.btnFast, SoulmateHoneyFastPass, () => soulmateRefId);
    ui.btnDate.onClick(event => goOnDate(this.current, SoulmateHoneyClubDialog.NAME, this.comeBack, event));
    UIHelper.bindClick(ui.boxChapter, event => this.tapChapter(event));
    ui.boxGift.showTipsEnable = false;
    // Sent only while the day's first visit is still unmarked, so opening the club again does not
    // repeat it.
    if (PlayerAppendInfoProxy.re.getIsDayFirst(CommonName.SoulmateMH)) {
      PlayerAppendInfoProxy.re.sendDayFirst(CommonName.SoulmateMH);
    }
  }

  /** The gardens and the bridges between them. */
  private plant() {
    const { boxCells, boxMarks, imgBridge1, imgBridge2, imgBridge3 } = this.ui;
    for (const [i, bridge] of [imgBridge1, imgBridge2, imgBridge3].entries()) {
      // Ordered from left to right, so the angle stays within a quarter turn and no bridge hangs
      // upside down. From (300, 100) to (100, 200) it starts at (100, 200) and turns by
      // atan2(-100, 200), about -27 degrees, instead of 153.
      const [from, to] = [SPOTS[i]!, SPOTS[i + 1]!].sort((a, b) => a.x - b.x) as [Spot, Spot];
      bridge.height = BRIDGE.height;
      bridge.position.set(from.x, from.y + BRIDGE.y);
      // Half of 64 is 32: the bridge turns about the middle of its left edge, which lies on the
      // line between the gardens.
      bridge.pivot.y = BRIDGE.height / 2;
      bridge.rotation = Math.atan2(to.y - from.y, to.x - from.x);
    }
    // What is nearer stands before the rest.
    for (const { x, y } of SPOTS.toReversed()) {
      const cell = boxCells.addChild(new SoulmateHoneyClubItem());
      // Names lie over all gardens, for balloons are tall.
      for (const node of [cell, boxMarks.addChild(cell.boxMark)]) {
        node.scale.set(SCALE);
        // The offset grows with the scale: 150 * 1.12 = 168 to the left and 210 * 1.12 = 235.2 up,
        // which brings the GARDEN point exactly onto the spot.
        node.position.set(x - GARDEN.x * SCALE, y - GARDEN.y * SCALE);
      }
      // The loop runs backwards for the sake of depth, so each cell goes to the front of the list
      // to restore the order of SPOTS.
      this.cells.unshift(cell);
    }
  }

  private isStageOpen(index: number) {
    // The first garden has none before it and is open at once; each later one waits until its
    // predecessor is passed.
    const before = this.stages[index - 1];
    return !before || !!SoulmateProxy.re.dates.getStage(before.refId)?.passed;
  }

  /** The date that the sheet tells of: the chosen one, or the next. */
  private get current() {
    // Worked out anew on each read, so passing a date moves the focus on by itself while no stage
    // is picked. When all are passed, the last one stays in focus.
    const next = this.stages.find(({ refId }) => !SoulmateProxy.re.dates.getStage(refId)?.passed);
    return this.stage ?? next ?? this.stages.at(-1)!;
  }

  private async turnTo(chapter: SoulmateChapterRef) {
    if (!SoulmateProxy.re.dates.getChapter(chapter.refId)) return UIHelper.showTips(this.whyClosed(chapter));
    this.chapter = chapter;
    // The picked stage belongs to the old chapter and would not be found among the new stages. No
    // draw is made here; it comes with SoulmateStageList.
    this.stage = undefined;
    await SoulmateProxy.re.dates.sendStageList(this.getArgs(), chapter.refId);
  }

  private whyClosed({ number, intimacyLevel }: SoulmateChapterRef) {
    // Numbers start at 1 and indexes at 0, so for chapter 3 the one before is at index 1. The
    // first chapter has none before it and must not get here.
    const before = this.chapters[number - 2]!;
    // The unfinished chapter is named first; intimacy is given as the reason only once that is
    // done.
    if (!SoulmateProxy.re.dates.getChapter(before.refId)?.pass) return `先走完“${before.name}”`;
    return `亲密度到${intimacyLevel}级，他才会约你`;
  }

  override draw() {
    const { ui, chapter, current, stages } = this;
    const index = stages.indexOf(current);
    ui.listTab.array = this.chapters;
    ui.lbChapter.text = chapter.name;
    ui.imgChapter.width = ui.lbChapter.width + 48;
    for (const [i, cell] of this.cells.entries()) {
      const stage = stages[i]!;
      cell.setData(stage, this.getArgs(), this.isStageOpen(i), stage === current);
      // Set again on each draw, because the same cells serve whichever chapter is in view.
      cell.onChoose = () => this.choose(i);
      cell.onGift = event => this.takeGift(stage, event);
    }
    this.couple.stand(index, true);
    const star = SoulmateProxy.re.dates.getStage(current.refId)?.starCount ?? 0;
    // He smiles from two stars on; with none or one his face stays as it is.
    ui.plot.setData(`${this.getArgs()}`, wordsOf(current, star), star > 1 ? 'smile' : '');
    this.drawStage(current, index);
    this.drawChapter();
  }

  private drawStage(stage: SoulmateStageRef, index: number) {
    const { ui } = this;
    const left = clearsLeft(stage);
    ui.lbNumber.text = `第${index + 1}场`;
    ui.lbStage.text = stage.name;
    // Shows what is used up, not what is left: a limit of 3 with 1 left reads 2/3.
    ui.lbToday.text = `今日 ${stage.dailyLimit - left}/${stage.dailyLimit}`;
    ui.lbToday.color = left ? '#1EA009' : '#94674A';
    ui.lbDesc.text = stage.desc;
    ui.listStyle.renderHandler = (tag, _, style) => {
      tag.label = ClothingStyleRefMgr.it.getRef(Number(style))!.name;
    };
    ui.listStyle.array = stage.styles.split(',');
    ui.listReward.renderHandler = (cell, _, item) => {
      cell.showTipsEnable = false;
      cell.setData(item);
    };
    ui.listReward.array = ItemUtils.design2itemList(stage.drop);
    // Only the look changes. The button still takes taps, and goOnDate has the say over what then
    // happens.
    ui.btnDate.skin = left ? 'btn-yellow' : 'btn-grey';
  }

  private drawChapter() {
    const { ui } = this;
    const { refId, star, reward } = this.chapter;
    const { starCount, chapterReward } = SoulmateProxy.re.dates.getChapter(refId)!;
    // Stars beyond the goal are not shown: 20 of 18 reads 18/18, and the bar stops at full.
    ui.lbFlowers.text = `${Math.min(starCount, star)}/${star}`;
    ui.barFlowers.value = Math.min(starCount / star, 1);
    ui.boxGift.setData(ItemUtils.design2itemList(reward)[0]!);
    ui.imgTaken.visible = chapterReward;
    RPMgr.setIcon(SoulmateProxy.re.dates.canTakeChapterReward(refId), ui.boxGift);
  }

  private choose(index: number) {
    const stage = this.stages[index]!;
    // The garden before can be named without a check, since index 0 is open in any case.
    if (!this.isStageOpen(index)) return UIHelper.showTips(`先去“${this.stages[index - 1]!.name}”`);
    if (stage === this.current)
      return ViewMgr.it.push(SoulmateFlowerDialog, { stageRefId: stage.refId, next: this.comeBack });
    // Whoever stands at the newest garden goes on from it by himself.
    this.stage = SoulmateProxy.re.dates.getStage(stage.refId)?.passed ? stage : undefined;
    // With gardens 1 and 2 passed, a tap on 1 holds the focus there. A tap on 3 clears the pick, 3
    // becomes current as the next one, and once it is passed the focus goes on to 4.
    this.draw();
  }

  private async takeGift({ refId }: SoulmateStageRef, { target }: ClickEvent) {
    BeMgr.it.bindCode(target, CmdCode.SoulmateStageReward);
    // The reward is shown only when the server has granted it; a failed request ends the method
    // here.
    const { reward } = await SoulmateProxy.re.dates.sendStageReward(refId);
    showReward(reward);
  }

  private tapChapter(event: ClickEvent) {
    // The same box claims the chapter's reward when it is due and otherwise opens the list of all
    // chapters' rewards.
    if (SoulmateProxy.re.dates.canTakeChapterReward(this.chapter.refId)) claimChapter(this.chapter, event);
    else ViewMgr.it.push(SoulmateClearanceRewardDialog, this.getArgs());
  }
}
