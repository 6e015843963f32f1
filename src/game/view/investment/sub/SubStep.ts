/*
 * Draws the project under way and drives its injections, either tap by tap or in a loop that keeps
 * itself going. Taps pass through invest to inject, the automatic mode passes through toggleAuto
 * to goOn, and both end in InvestmentProxy.sendInjection. The result shows when the notification
 * comes: strike compares the project's progress with the copy kept here, then draw repaints the
 * texts and buttons. The form, the finished state and the bar are read from that copy, so they
 * move only once strike has run.
 */
import { CmdCode, type net } from '@gen/net';
import { SubStepUI } from '@gen/ui/investment/sub/SubStepUI';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { Sound } from '@/sound/Sound';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { RPInvestmentPath } from '../investmentCtrl';
import { STEP, STEPS, stepOf, WHOLE } from '../investmentRules';
import { FINISHED, writeName } from '../item/InvestmentItem';
import { stepNames } from '../item/StepItem';

/**
 * Milliseconds between the answer to an automatic injection and the next one.
 */
const AGAIN_MS = 800;
/** Where the way to the products stands beside the automatic mode. */
const BESIDE = 228;
/**
 * Index of the container's tab that both product buttons switch to.
 */
const PRODUCTS = 1;
/** From this gain on somebody had an idea. */
const IDEA = 130;

/** The project in progress: four steps, and what is done for them. */
export class SubStep extends BaseSubMediator<SubStepUI> {
  static readonly NAME = 'SubStep';

  /**
   * The progress last shown, kept apart from the project's own so that strike can tell how much an
   * answer has added.
   */
  private progress = 0;
  /** Taps that have no answer yet. */
  private taps = 0;

  init() {
    this.setViewComponent(new SubStepUI());
  }

  override listNotificationInterests() {
    const { InvestmentInjection, InvestmentAutoFlag, InvestmentInfoBc, ItemBc } = CmdCode;
    return [InvestmentInjection, InvestmentAutoFlag, InvestmentInfoBc, ItemBc, CmdCode.InvestmentQuickListing];
  }

  private get project() {
    return InvestmentProxy.re.projects.current;
  }

  override onInitUI() {
    const { ui, project } = this;
    // Without a project no button gets a handler and the loop is not started.
    if (!project) return;
    this.progress = project.progress;
    ui.bench.show(project.baseInfo, this.look);
    ui.btnInvest.onClick(event => this.invest(event));
    ui.btnAuto.onClick(event => this.toggleAuto(event));
    RPMgr.setNode(ui.btnProducts, RPInvestmentPath.rewardBasePath());
    ui.btnProducts.onClick(() => {
      this.container.tab.selectedIndex = PRODUCTS;
    });
    ui.btnCard.onClick(() => {
      this.container.tab.selectedIndex = PRODUCTS;
    });
    // Takes up the automatic mode again if the project was left in it; otherwise goOn returns at
    // once.
    this.goOn();
  }

  getBtnInvest() {
    return this.ui.btnInvest;
  }

  /** The form that the piece has: the sketch until the first step is done. */
  private get look() {
    // Whole steps done, with FINISHED as the ceiling: a progress of STEP - 1 still gives 0, STEP
    // gives 1.
    return Math.min(Math.floor(this.progress / STEP), FINISHED);
  }

  private get isDone() {
    return this.progress >= WHOLE;
  }

  private get isAuto() {
    return !!this.project?.injectionInfo?.autoFlag;
  }

  override handleNotification(notification: Notification) {
    // Only the injection carries a gain; the other codes just repaint. It has to come before draw,
    // which reads the progress that strike moves on.
    if (notification.getName() === CmdCode.InvestmentInjection)
      this.strike(notification.getBody<net.CmdInvestmentInjectionRspMsg>());
    this.draw();
  }

  private strike({ info }: net.CmdInvestmentInjectionRspMsg) {
    // The old form must be taken here: look is worked out from this.progress, which is overwritten
    // below, and the comparison after that would find no change.
    const { project, look } = this;
    if (!project) return;
    const { bench } = this.ui;
    const gain = project.progress - this.progress;
    this.progress = project.progress;
    bench.strike(`注入 +${gain}%`);
    if (this.look !== look) {
      bench.grow(project.baseInfo, this.look);
      Sound.play('taskDone');
    } else Sound.play('furniture');
    // The first match wins: a slip silences the other remarks, and a big gain goes before the
    // finish. A gain of 130 is not yet an idea, 131 is.
    if (info.injectionInfo?.isSlip) bench.say(project.baseInfo.ref.wrong);
    else if (gain > IDEA) bench.say('有了！一口气干完了一整步。');
    else if (this.isDone) bench.say('成了！快想句吆喝。');
  }

  override draw() {
    const { ui, project } = this;
    if (!project) return;
    const { baseInfo } = project;
    // A finished project gets an index past the last step, so no name is found below and the label
    // says that all is done.
    const current = this.isDone ? STEPS : stepOf(this.progress);
    const names = stepNames(baseInfo);
    ui.listSteps.array = names.map((_, step) => ({ base: baseInfo, step, current }));
    const name = names[current];
    ui.lbStep.text = !name ? '全部完成' : name.length > 2 ? name : `${name}进度`;
    // At the very end the remainder could be 0 and the bar would look empty, so a finished project
    // counts as one full step.
    const part = this.isDone ? STEP : this.progress % STEP;
    ui.bar.value = part / STEP;
    ui.bar.label = `${part}%`;
    ui.lbStep.maxWidth = ui.bar.x - ui.lbStep.x - 8;
    // After a slip, and once the work is done, the risk is shown as 0.
    const risk = project.injectionInfo?.isSlip || this.isDone ? 0 : baseInfo.investmentOrderRef.risk;
    ui.lbRisk.text = `${risk}%`;
    ui.lbRisk.color = risk > 10 ? '#D07414' : '#1EA009';
    this.drawCard(project);
    this.drawButtons(project);
  }

  /** Something to sell, or what this is about. */
  private drawCard({ baseInfo }: InvestmentInfoVO) {
    const { ui } = this;
    // Only the first product gets the card; without one the card describes the project itself.
    const [product] = InvestmentProxy.re.projects.products;
    const shown = product?.baseInfo ?? baseInfo;
    ui.viewProduct.setData(shown, product ? FINISHED : 0);
    writeName(ui.lbCard, shown);
    ui.lbCardHint.text = !product
      ? baseInfo.ref.desc
      : product.hasReward
        ? '卖出去了，钱在柜上'
        : '摆在柜子里，等着上市';
    ui.lbCardHint.maxWidth = product ? 390 : 550;
    ui.btnCard.visible = !!product;
    ui.btnCard.label = product?.hasReward ? '领取' : '上市';
    RPMgr.setIcon(!!product?.hasReward, ui.btnCard);
  }

  private drawButtons({ baseInfo }: InvestmentInfoVO) {
    const { ui, isDone, isAuto } = this;
    const { products } = InvestmentProxy.re.projects;
    ui.btnProducts.label = `成品 ${products.length}/${GameUtil.getConstantRefValue('investmentCapacity')}`;
    ui.btnAuto.visible = !isDone;
    // When finished, the automatic button is hidden and this one takes its place. The width is
    // worked out from x, so x has to be set first.
    ui.btnProducts.x = isDone ? ui.btnAuto.x : BESIDE;
    ui.btnProducts.width = ui.btnInvest.x - ui.btnProducts.x - 14;
    ui.btnInvest.label = isDone ? '收工' : isAuto ? Language.m229 : '注入';
    ui.btnInvest.labelY = isDone || isAuto ? -4 : -18;
    ui.boxCost.visible = !isDone && !isAuto;
    const cost = this.costOf(baseInfo);
    ui.imgCost.skin = cost.getItemIcon();
    ui.lbCost.text = MathUtil.brief(cost.count);
  }

  /**
   * Price of one injection: the first item of onceCost, multiplied by the project's times. A cost
   * of 20 with times 3 gives 60.
   */
  private costOf({ ref, investmentRewardRef }: InvestmentInfoVO['baseInfo']) {
    const [once] = ItemUtils.design2itemList(investmentRewardRef.onceCost);
    return new ItemVO(once!.itemRefId, once!.count * ref.times);
  }

  /**
   * Looks at the injections left first, then at the money, and reports only the first that is
   * lacking. It opens tips and dialogs itself, so call it only when an injection is really about
   * to follow. The loops call it without an event.
   */
  private canInvest(event?: ClickEvent) {
    if (ItemUtils.getResItemNum(Item.INJECTION_NUM) <= 0) {
      UIHelper.showTips(Language.w90);
      UIHelper.commonBuySelectAdDialog(Item.INJECTION_NUM, Item.INJECTION_CARD, event);
      return false;
    }
    if (this.costOf(this.project!.baseInfo).isEnough) return true;
    UIHelper.showTips(Language.m240);
    ItemUtils.moneyNotEnough();
    return false;
  }

  private invest(event: ClickEvent) {
    const { uniqueId } = this.project!.baseInfo;
    // In automatic mode a tap on this button stops the mode and injects nothing.
    if (this.isAuto && !this.isDone) return void InvestmentProxy.re.sendAutoFlag(uniqueId, false);
    if (this.isDone) {
      BeMgr.it.bindCode(event.target, CmdCode.InvestmentEnd);
      return void InvestmentProxy.re.sendEnd(uniqueId);
    }
    if (!this.canInvest(event)) return;
    BeMgr.it.bindCode(event.target, CmdCode.InvestmentInjection);
    this.inject(uniqueId);
  }

  /** Taps that come while an answer is on its way follow it, as long as there is something to do and to do it with. */
  private async inject(uniqueId: number) {
    // The first tap finds 0 and starts the loop; later ones are merely counted and return. Three
    // quick taps make taps 3, and the loop sends three times while it counts down to 0. The
    // countdown is tested before canInvest, so no dialog opens when no tap is waiting.
    if (this.taps++) return;
    try {
      do await InvestmentProxy.re.sendInjection(uniqueId);
      while (--this.taps && !this.isShut && !this.isDone && this.canInvest());
    } finally {
      // Also reached when a request fails or the loop stops early. A count left above 0 would make
      // every later tap return at the top.
      this.taps = 0;
    }
  }

  private async toggleAuto(event: ClickEvent) {
    const { isAuto } = this;
    // Only switching on has conditions; switching off is possible without any injections or money
    // left.
    if (!isAuto && (!OpenMgr.it.checkTipsOpen(eOpenRefId.autoInvestor, event) || !this.canInvest(event))) return;
    // goOn reads the flag from the project, so it waits for the answer; after switching off it
    // returns at once.
    await InvestmentProxy.re.sendAutoFlag(this.project!.baseInfo.uniqueId, !isAuto);
    this.goOn();
  }

  /** While it is to go by itself, one injection follows the other. */
  private readonly goOn = async () => {
    // Asked anew each round, so closing the view, finishing or switching off ends the chain.
    if (this.isShut || !this.isAuto || this.isDone) return;
    const { uniqueId } = this.project!.baseInfo;
    // When something runs out, the mode itself is switched off too, not just this chain.
    if (!this.canInvest()) return void InvestmentProxy.re.sendAutoFlag(uniqueId, false);
    await InvestmentProxy.re.sendInjection(uniqueId);
    // Armed only after the answer has come, so a failed request ends the chain.
    this.ui.timer.once(AGAIN_MS, this.goOn);
  };
}
