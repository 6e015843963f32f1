/*
 * Lets the player leaf through the stages and start or sweep one. The page counts stages from 1
 * and is also kept in BargainProxy, so the view opens again where it was left. Turning fades the
 * page out, changes and draws it while it can't be seen, and fades it in; until then no sale or
 * sweep can be started. Replies that change a stage draw the whole page, while items and bought
 * attempts touch only the buttons.
 */
import { CmdCode } from '@gen/net';
import { BargainMainViewUI } from '@gen/ui/bargain/BargainMainViewUI';
import { CGuideUid, CommonName, eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType, JudgeColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import { UserLocalStore } from '@/data/UserLocalStore';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { type ClickEvent, Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BargainBattleView } from './BargainBattleView';
import { BargainProxy } from './BargainProxy';
import { BargainQuickDialog } from './BargainQuickDialog';
import { GRADES, SS } from './bargainRules';
import { gradeIcon } from './people';
import { canPassAtOnce, isStrongEnough, startSale } from './startSale';
import { attempts, sweepHindrance } from './sweep';

const { BargainNum, DIAMONDS } = eCURRENCY_INITIAL_TYPE;
/** How far ahead of the newest stage a player may look. */
const AHEAD = 2;
const FADE_MS = 175;
/**
 * A finger has to travel further than this, in pixels, to turn the page.
 */
const SWIPE = 100;
const UNLOCK_TIP = 'UnlockTip-BargainAuto';
/** What a preview says in place of a count. */
const AMOUNTS = ['', Language.p893, Language.p894, Language.p895, Language.w213];

/** The stages of live selling, a page each. */
export class BargainMainView extends BaseMediator<BargainMainViewUI> {
  static readonly NAME = 'BargainMainView';
  static readonly fnId = eOpenRefId.Bargain;

  private page = 1;
  private isTurning = false;

  init() {
    // The first visit begins at the newest stage; later ones find the page kept in the proxy.
    this.page = BargainProxy.re.idx ??= this.newest;
    this.setViewComponent(new BargainMainViewUI());
  }

  override listNotificationInterests() {
    const { BargainIntoStage, BargainOneKeyPass, BargainFinish, BargainFastFinish } = CmdCode;
    const { ItemBc, VipBuyModuleChallengeCount, FuncOpenBc } = CmdCode;
    return [
      ...[BargainIntoStage, BargainOneKeyPass, BargainFinish, BargainFastFinish, NotifyName.BargainUnlock],
      ...[ItemBc, VipBuyModuleChallengeCount, FuncOpenBc, NotifyName.FIGHT_ATTR_CHANGE],
    ];
  }

  override handleNotification(notification: Notification) {
    switch (notification.getName()) {
      case CmdCode.BargainIntoStage:
        // This view closes before the sale opens; the sale opens it again when it ends.
        this.onBtnClose();
        return ViewMgr.it.push(BargainBattleView);
      case NotifyName.BargainUnlock:
        return this.turn(1);
      case CmdCode.BargainOneKeyPass:
      case CmdCode.BargainFinish:
      case CmdCode.BargainFastFinish:
      case NotifyName.FIGHT_ATTR_CHANGE:
        return this.draw();
      case CmdCode.FuncOpenBc:
        return this.drawUnlockTip();
      default:
        // The notifications left over, for items and bought attempts, can only change what the
        // buttons allow.
        this.drawButtons();
    }
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.Bargain;
    this.setTitle(Language.p857);
    showCurrencies(ui, [BargainNum, DIAMONDS]);
    ui.lbReward.text = Language.w112;
    ui.imgCost.skin = new ItemVO(BargainNum).getItemIcon();
    ui.boxOneKey.visible = !SdkUtils.hideRecharge;
    UIHelper.addVipUnlockItem(ui.boxVip, eOpenRefId.bargainAuto);
    UIHelper.bindClick(ui.btnLeft, () => this.turn(-1));
    UIHelper.bindClick(ui.btnRight, () => this.turn(1));
    ui.lbNewest.onClick(() => this.turn(this.newest - this.page));
    ui.checkOneKey.selected = PlayerAppendInfoProxy.re.getJson(CommonName.BargainOneKey, false);
    ui.checkOneKey.onChange = () => this.tickOneKey();
    ui.btnSweep.onClick(event => this.sweep(event));
    ui.btnStart.onClick(event => this.start(event));
    this.bindSwipe();
    const open = BargainProxy.re.getCurStage();
    // Zero or less means there is no stage to ask for.
    if (open > 0) BargainProxy.re.send3603(open);
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid64, () => this.ui.btnStart);
  }

  private get lastPage() {
    const { re } = BargainProxy;
    // With 5 stages in the list and 40 in all, one may leaf to 7; with 6 in all, only to 6.
    return Math.min(re.getLevelList().length + AHEAD, re.getLevelTotalCount());
  }

  private get stage() {
    return BargainRefMgr.it.getStage(this.page)!;
  }

  /** The last stage has none after it: it is swept from its own page. */
  private get sweepsItself() {
    const { re } = BargainProxy;
    return this.page === re.getLevelTotalCount() && re.getLevelStar(this.page - 1) >= SS;
  }

  private get newest() {
    // At least 1, since an empty list would otherwise lead to page 0, which has no stage.
    return Math.max(BargainProxy.re.getLevelList().length, 1);
  }

  private turn(step: number) {
    // Steps beyond either end are cut off: from page 2 a step of -5 leads to 1.
    const page = Math.min(Math.max(this.page + step, 1), this.lastPage);
    if (this.isTurning) return;
    const { boxPage, timer } = this.ui;
    this.isTurning = true;
    Tween.to(boxPage, { alpha: 0 }, FADE_MS, undefined, () => {
      // Happens at the darkest point, after 175 ms, so the player doesn't see the contents jump.
      this.page = BargainProxy.re.idx = page;
      this.draw();
      Tween.to(boxPage, { alpha: 1 }, FADE_MS);
    });
    // Released after both fades, 350 ms. Until then further turns are dropped, not queued.
    timer.once(2 * FADE_MS, () => {
      this.isTurning = false;
    });
  }

  private bindSwipe() {
    this.ui.studio.touchHandler = {
      up: ({ x, startX }) => {
        // Pulling to the right brings back the page before, pulling to the left the next one.
        const step = x > startX ? -1 : 1;
        const page = this.page + step;
        // The limits are checked here too, because turn() would cut the step off and fade out and
        // in on the same page.
        if (Math.abs(x - startX) > SWIPE && page >= 1 && page <= this.lastPage) this.turn(step);
      },
    };
  }

  override draw() {
    const { ui, stage, page } = this;
    const { re } = BargainProxy;
    const star = re.getLevelStar(page);
    ui.studio.show(stage);
    ui.lbName.text = `${page} · ${stage.name}`;
    ui.lbDesc.text = stage.desc;
    ui.imgGrade.visible = star > 0;
    ui.lbGrade.visible = !star;
    if (star) ui.imgGrade.skin = gradeIcon(GRADES[star - 1]!);
    // Set before the array, so the cells are drawn with it. The count is no amount here but picks
    // a word: 2 shows AMOUNTS[2]. It has to lie between 0 and 4.
    ui.listReward.renderHandler = (cell, _, item: ItemVO) => {
      cell.setData(item);
      cell.setLabNum(AMOUNTS[item.count]!);
    };
    ui.listReward.array = ItemUtils.design2itemList(stage.previewReward);
    ui.lbRecommend.text = MathUtil.brief(stage.recommendPower);
    ui.lbPower.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    // Both numbers share one colour, which tells whether the player is strong enough for this
    // stage.
    ui.lbRecommend.color = ui.lbPower.color = JudgeColor(isStrongEnough(stage));
    ui.btnLeft.visible = page > 1;
    ui.btnRight.visible = page < this.lastPage;
    ui.lbNewest.visible = page !== re.getLevelList().length;
    this.drawUnlockTip();
    this.drawButtons();
  }

  /** Who can use the box is told so until he does. */
  private drawUnlockTip() {
    this.ui.boxUnlock.visible = canPassAtOnce(this.stage) && !UserLocalStore.isOn(UNLOCK_TIP);
  }

  private drawButtons() {
    const { ui, page, stage } = this;
    const { re } = BargainProxy;
    // sweepHindrance() gives nothing when sweeping is possible, and otherwise a function that
    // deals with the tap.
    const canSweep = !sweepHindrance(page);
    const isOneKey = ui.checkOneKey.selected && isStrongEnough(stage);
    ui.btnSweep.skin = canSweep ? 'btn-white' : 'btn-grey';
    ui.btnStart.skin = re.getLevel(page) ? 'btn-yellow' : 'btn-grey';
    // The sweep button of a page stands for the stage before it: on page 8 the dot shows when 7 is
    // the one found.
    ui.dotSweep.visible = canSweep && page - 1 === re.findLast5starStage();
    ui.dotStart.visible = re.canStartLastBargainVo()?.stageRefId === page;
    // Sweeping the stage itself goes before passing at once, in the same order as in start().
    ui.btnStart.label = this.sweepsItself ? Language.w162 : isOneKey ? Language.w258 : Language.w163;
  }

  private tickOneKey() {
    const { checkOneKey } = this.ui;
    // A tick that isn't allowed is taken back first, so what is saved below is what the box shows.
    if (checkOneKey.selected && !OpenMgr.it.checkTipsOpen(eOpenRefId.bargainAuto)) checkOneKey.selected = false;
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(CommonName.BargainOneKey, String(checkOneKey.selected));
    // Having used the box once, ticked or unticked, puts the tip away for good.
    if (canPassAtOnce(this.stage)) UserLocalStore.set(UNLOCK_TIP, true);
    this.drawUnlockTip();
    this.drawButtons();
  }

  private sweep(event: ClickEvent) {
    if (this.isTurning) return;
    // The grey button can still be tapped: the hindrance answers the tap, and nothing is swept.
    const hindrance = sweepHindrance(this.page);
    if (hindrance) return hindrance(event);
    const open = () => ViewMgr.it.push(BargainQuickDialog, [attempts(), this.page - 1]);
    // Whoever is strong enough for this stage is asked first, as he could play it instead of
    // sweeping the one before.
    if (isStrongEnough(this.stage)) UIHelper.showConfirmView(Language.w161, open);
    else open();
  }

  private start(event: ClickEvent) {
    // During a turn the page shown and the page stored may differ, so a tap could start the wrong
    // stage.
    if (this.isTurning) return;
    if (this.sweepsItself) return ViewMgr.it.push(BargainQuickDialog, [attempts(), this.page]);
    startSale(this.stage, this.ui.checkOneKey.selected, event);
  }
}
