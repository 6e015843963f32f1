/*
 * Shows the egg machine and runs its two-step play: one press lays a ball, the next opens it and
 * gives the reward. The numbers come from DyRechargeEggProxy, and draw copies them to the screen.
 * The same button serves both steps, and curBallId decides which one is due. While a step runs,
 * isBusy holds back redraws and further presses, and play redraws once it is over.
 */
import { CmdCode, net } from '@gen/net';
import { WelfareRechargeEggViewUI } from '@gen/ui/welfare/WelfareRechargeEggViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawPoolDialog } from '@/game/view/draw/DrawPoolDialog';
import { percent } from '@/game/view/draw/describeOdds';
import { oddsOf } from '@/game/view/draw/drawRules';
import { untilSeen } from '@/game/view/draw/moment';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { DyRechargeEggProxy } from './DyRechargeEggProxy';

/**
 * So many of the prizes with the highest grades are listed.
 */
const BEST = 5;

/** A hen that lays balls with prizes. It says what is left in her, and how likely each ball is. */
export class WelfareRechargeEggView extends BaseActivityMediator<WelfareRechargeEggViewUI> {
  static readonly NAME = 'WelfareRechargeEggView';
  static readonly fnId = eOpenRefId.rechargeEgg;

  /** While she lays and while a ball opens, the picture is ahead of the numbers. */
  private isBusy = false;

  init() {
    this.setViewComponent(new WelfareRechargeEggViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.rechargeEgg;
  }

  override listNotificationInterests() {
    const { RechargeEggInfo, RechargeEggChange, RechargeEggLotteryBc, RechargeEggRechargeBc } = CmdCode;
    return [
      ...[RechargeEggInfo, RechargeEggChange, RechargeEggLotteryBc, RechargeEggRechargeBc],
      CmdCode.PlayerDynamicInfoChangeBc,
    ];
  }

  override onInitUI() {
    const { boxTop, btnTips, viewDiamond, lbTime, list, btnChange, btnCharge, btnDraw } = this.ui;
    this.fitItemsTopHeight = [boxTop];
    btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.rechargeEgg;
    viewDiamond.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    lbTime.setData(this.activity!.endTime, '剩余 {0}');
    list.renderHandler = (cell, _, item) => {
      cell.setData(item);
      // The pool is read at the click, not when the cell is rendered, so the dialog gets the one
      // of that moment.
      cell.onClick(() => ViewMgr.it.push(DrawPoolDialog, DyRechargeEggProxy.re.pool));
    };
    btnChange.onClick(event => this.change(event));
    btnCharge.onClick(() => UIHelper.showRechargeDiamondView());
    btnDraw.onClick(event => this.play(event));
  }

  override askServer() {
    DyRechargeEggProxy.re.sendRechargeEggInfo();
  }

  override draw() {
    const { ui } = this;
    const { info, config, progress } = DyRechargeEggProxy.re;
    // A redraw that arrives while busy is dropped, not queued. The one at the end of play makes up
    // for it.
    if (!info || this.isBusy) return;
    const odds = oddsOf(DyRechargeEggProxy.re.pool).sort((a, b) => b.prize.grade - a.prize.grade);
    const { length } = this.activity!.getRefs('eggBallRef');
    // An id of 0 means an empty nest, and a grade of 0 tells the machine the same.
    const laid = info.curBallId ? DyRechargeEggProxy.re.getBall(info.curBallId).grade : 0;
    // A ball in the nest can be taken even when no draws are left, since its draw was spent on
    // laying it.
    const ready = !!laid || (info.lotteryCount > 0 && odds.length > 0);
    // What counts towards the next draw. With 30 yuan a draw and 70 paid it is 10, so 20 are still
    // needed; with exactly 60 paid it is 0 and the full 30 are.
    const towards = progress.yuanPaid % config.yuan;
    // The second argument is the share of balls left: 3 of 12 give 0.25.
    ui.machine.show(info.lotteryRound, odds.length / length, laid);
    // An emptied machine has no first row to read a chance from.
    const chance = odds.length ? `，每个${percent(odds[0]!.once)}` : '';
    ui.lbBalls.text = StringUtil.format(Language.p840, odds.length) + chance;
    ui.lbFirst.visible = !info.lotteryLog.length;
    ui.listLog.array = info.lotteryLog;
    // The cut is by prize, not by item, so a prize of several items can make the list longer.
    ui.list.array = odds.slice(0, BEST).flatMap(({ prize }) => ItemUtils.design2itemList(prize.reward));
    ui.lbFree.text = `${progress.freeLeft}/${config.free}`;
    ui.pbYuan.value = towards / config.yuan;
    ui.lbYuan.text = `${towards}/${config.yuan}元`;
    ui.lbMore.text = `再充${config.yuan - towards}元得1次`;
    ui.btnDraw.skin = ready ? 'btn-yellow' : 'btn-grey';
    ui.btnDraw.label = laid ? Language.p200 : '扭一次';
    RPMgr.setIcon(ready, ui.btnDraw);
    ui.lbNote.text = odds.length
      ? `还能扭${info.lotteryCount}次。${this.goesOnTomorrow ? Language.y167 : '今晚母鸡回窝'}`
      : Language.y188;
  }

  private async play({ target }: ClickEvent) {
    const { info } = DyRechargeEggProxy.re;
    if (!info || this.isBusy) return;
    // Set before the first await, so a second press cannot start another step.
    this.isBusy = true;
    try {
      await (info.curBallId ? this.take(target) : this.lay(target));
    } finally {
      // Cleared even when the request fails, or the button would stay dead. It has to be cleared
      // before the redraw, which returns at once while busy.
      this.isBusy = false;
      if (!this.isShut) this.draw();
    }
  }

  private async lay(target: ClickEvent['target']) {
    const { re } = DyRechargeEggProxy;
    // An empty machine is named before missing draws, and in both cases nothing is sent.
    if (!re.info!.curBallIds.length) return UIHelper.showTips(Language.y188);
    if (re.info!.lotteryCount <= 0)
      return UIHelper.showTips(
        this.goesOnTomorrow ? '次数用完了，明天又有一次' : '次数用完了。今晚母鸡回窝，它说扭得挺好',
      );
    BeMgr.it.bindCode(target, CmdCode.RechargeEggLottery);
    const ball = await re.sendRechargeEggLottery();
    // Awaited, so that the view stays busy until the ball lies in the nest.
    await this.ui.machine.lay(re.getBall(ball).grade);
  }

  private async take(target: ClickEvent['target']) {
    const { re } = DyRechargeEggProxy;
    // Looked up before the request, while curBallId still names the ball being taken.
    const { grade, words } = re.getBall(re.info!.curBallId);
    BeMgr.it.bindCode(target, CmdCode.RechargeEggTake);
    const { reward } = await re.sendRechargeEggTake();
    // The ball opens first, then come its words and the reward, so the prize is not given away
    // early.
    await untilSeen(this.ui, this.ui.machine.open(grade));
    UIHelper.showTips(words);
    await showReward(reward);
  }

  private change({ target }: ClickEvent) {
    const { re } = DyRechargeEggProxy;
    const { info, config } = re;
    if (!info || this.isBusy) return;
    if (info.curBallId) return UIHelper.showTips('窝里还有一颗，先拿走吧');
    const change = () => {
      BeMgr.it.bindCode(target, CmdCode.RechargeEggChange);
      re.sendRechargeEggChange();
    };
    // An emptied machine is changed at once, without a look at changeCount and without asking
    // about the cost.
    if (!info.curBallIds.length) return change();
    if (!info.changeCount) return UIHelper.showTips(this.goesOnTomorrow ? Language.y189 : '换不动了，这就是最后一窝');
    const [cost] = ItemUtils.design2itemList(config.changeCost);
    UIHelper.showConfirmView(StringUtil.format(Language.p842, cost!.count), () => {
      // The cost is checked when the player agrees, as what he owns may have changed while the
      // question stood open.
      if (ItemUtils.checkAndShowConsumeEnough(config.changeCost)) change();
    });
  }
}
