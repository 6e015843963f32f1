/*
 * Sells the gifts one tab at a time and hands back their deposits. The selected tab decides the
 * gift and its record, and nearly everything shown derives from these two in draw. A tap sends a
 * request through ZeroBuyProxy, which stores the reply; the matching command then leads to a new
 * draw. While a deposit is out, tick renews the countdown every second.
 */
import { CmdCode } from '@gen/net';
import type { ZeroBuyRef } from '@gen/refs';
import { ZeroMoneyShoppingDialogUI } from '@gen/ui/rechargeActivity/zeroMoneyShopping/ZeroMoneyShoppingDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { ZeroBuyRefMgr } from '@/data/ref/ZeroBuyRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ZeroBuyProxy } from './ZeroBuyProxy';
import { flagOf, RPZeroBuyPath, zeroBuyCtrl } from './zeroBuyCtrl';
import { daysLeft, dueDays, timeLeft } from './zeroBuyRules';

const FIRST = 1;
/** Its picture has a label for the day. */
const ON_HANGER = 3;
/**
 * Pictures count from 1, tabs from 0: tab 0 takes the one ending in 01.
 */
const pictureOf = (i: number) => `ui/rechargeActivity/zeroMoneyShopping/img_lyg_0${i + 1}.png`;

/** Three gifts, each for a deposit that comes back on its day. */
export class ZeroMoneyShoppingDialog extends BaseMediator<ZeroMoneyShoppingDialogUI> {
  static readonly NAME = 'ZeroMoneyShoppingDialog';
  static readonly fnId = eOpenRefId.zeroBuy;

  /**
   * Tabs, gifts and pictures share one index, so the order of this array must match that of the
   * tabs.
   */
  private readonly gifts = [...ZeroBuyRefMgr.it.zeroBuyRefDict.values()];

  init() {
    this.toDialog();
    this.setViewComponent(new ZeroMoneyShoppingDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ZeroBuyInfo, CmdCode.ZeroBuy, CmdCode.ZeroBuyDailyReward, CmdCode.ZeroBuyReturnReward];
  }

  override onInitUI() {
    const { tab, btnConfirm, boxDaily } = this.ui;
    for (const { refId, name } of this.gifts) RPMgr.setNode(tab.addItem(name), RPZeroBuyPath.tab(refId));
    RPMgr.setNode(btnConfirm, RPZeroBuyPath.select);
    // Set before onSelect is bound, so that merely opening the dialog does not mark the first gift
    // as seen.
    tab.selectedIndex = 0;
    tab.onSelect = index => this.look(index);
    // The first gift is there before anybody has asked for it: its tab keeps the mark until it is tapped, too.
    tab.items[0]!.onClick(() => this.look(0));
    btnConfirm.onClick(event => this.confirm(event));
    UIHelper.bindClick(boxDaily, event => this.takeDaily(event));
  }

  /**
   * The dialog can be drawn from the records already held; the reply replaces them.
   */
  override askServer() {
    ZeroBuyProxy.re.sendZeroBuyInfo();
  }

  private look(index: number) {
    // The badge check takes a missing flag as true, that is unseen. Saving false ends the mark for
    // this gift, and the draw that follows has the tabs checked again.
    PlayerAppendInfoProxy.re.sendPlayerAppendInfoSave(flagOf(this.gifts[index]!.refId), 'false');
    this.draw();
  }

  private get gift() {
    return this.gifts[this.ui.tab.selectedIndex]!;
  }

  /**
   * Undefined as long as the gift is not bought; the methods below tell the two cases apart by
   * that.
   */
  private get info() {
    return ZeroBuyProxy.re.getZeroBuyInfo(this.gift.refId);
  }

  override draw() {
    const { ui, gift } = this;
    const { contents, desc, reward, cost, returnReward, days, vipLevel } = gift;
    // Only the first item of the cost and of the return is shown.
    const [price] = ItemUtils.design2itemList(cost);
    const [back] = ItemUtils.design2itemList(returnReward);
    ui.imgPicture.skin = pictureOf(ui.tab.selectedIndex);
    ui.lblTag.text = gift.refId === ON_HANGER ? StringUtil.format(Language.p649, days) : '';
    ui.imgVip.visible = ui.lblVip.visible = vipLevel > 0;
    ui.lblVip.text = `VIP${vipLevel}`;
    ui.listReward.array = ItemUtils.design2itemList(reward);
    ui.lblContents.text = contents;
    ui.lblDesc.text = desc;
    // Both icons come from the cost, so a deposit has to return as the same kind of item.
    ui.imgCost.skin = ui.imgReturn.skin = price!.getItemIcon();
    ui.lblCost.text = `${price!.count}`;
    ui.lblReturn.text = `${back!.count}`;
    // One day has a wording of its own; otherwise the number is one less, so 7 days show a 6.
    ui.lblDays.text = days === 1 ? Language.p853 : `${days - 1}${Language.p854}`;
    this.drawButton(gift);
    this.drawDaily(gift);
    // The button's badge belongs to the shown gift and must follow the tab; the tabs' own badges
    // are checked after it.
    zeroBuyCtrl.checkSelectState(ui.tab.selectedIndex);
    zeroBuyCtrl.checkTabState();
    // Started before the direct tick below, which clears it again when nothing is left to count.
    // The other way round, the loop would outlive that clearing.
    this.ui.timer.loop(1000, this.tick);
    // Fills in the time at once instead of a second later.
    this.tick();
  }

  private drawButton(gift: ZeroBuyRef) {
    const { btnConfirm } = this.ui;
    const { info } = this;
    const isWaiting = !!info && daysLeft(gift, info, TimerUtils.serverTime) > 0;
    // Before buying, only a level that is too low makes the button grey; afterwards it is grey
    // while the deposit is out and once it has returned. A grey button still takes taps, and
    // confirm answers them with a tip.
    const isOff = info ? isWaiting || info.receivedReturnReward : GlobalData.player.level < gift.limit;
    btnConfirm.label = !info ? Language.w51 : info.receivedReturnReward ? Language.p201 : Language.p200;
    btnConfirm.skin = isOff ? 'btn-grey' : info ? 'btn-green' : 'btn-yellow';
  }

  private drawDaily({ dailyReward }: ZeroBuyRef) {
    const { boxDaily, itemDaily, lblDaily } = this.ui;
    boxDaily.visible = !!dailyReward;
    if (!dailyReward) return;
    // Zero is used as false below: with nothing due, the item shows its tips on a tap, otherwise
    // the tap is left for claiming.
    const due = this.dailyDue.length;
    itemDaily.setData(ItemUtils.design2itemList(dailyReward)[0]!);
    itemDaily.showTipsEnable = !due;
    lblDaily.text = due ? '点我领取' : '每天另送';
    RPMgr.setIcon(due > 0, boxDaily);
  }

  /**
   * Empty before the gift is bought, so callers need no check of their own.
   */
  private get dailyDue() {
    return this.info ? dueDays(this.gift, this.info, TimerUtils.serverTime) : [];
  }

  /** The deposit is on its way back. */
  private readonly tick = () => {
    const { boxTime, lblTime, pbDays, timer } = this.ui;
    const { gift, info } = this;
    const now = TimerUtils.serverTime;
    const left = info ? timeLeft(gift, info, now) : 0;
    const waited = info ? now - Number(info.buyTime) : 0;
    boxTime.visible = left > 0;
    // The share of the whole wait that has passed: one day waited and three left give 0.25. A
    // negative rest counts as 0, which fills the bar.
    pbDays.value = info ? waited / (waited + Math.max(left, 0)) : 0;
    if (left <= 0) return timer.clear(this.tick);
    // From a full day upwards the time is written with days, except for the first gift, which
    // keeps the plain form.
    const isLong = left >= TimerUtils.oneDayMilliseconds && gift.refId !== FIRST;
    const time = isLong ? TimerUtils.leftTime(left, `d${Language.p71}hh:mm:ss`) : TimerUtils.leftTime(left);
    lblTime.text = time + (gift.refId === FIRST ? Language.p855 : Language.p856);
  };

  private confirm({ target }: ClickEvent) {
    const { gift, info } = this;
    const { refId, limit, vipLevel, cost, name } = gift;
    const { re } = ZeroBuyProxy;
    if (info) {
      if (info.receivedReturnReward) return UIHelper.showTips(Language.p201);
      // Repeats the countdown that tick keeps up to date, so the tip and the dialog agree.
      if (daysLeft(gift, info, TimerUtils.serverTime) > 0) return UIHelper.showTips(this.ui.lblTime.text);
      BeMgr.it.bindCode(target, CmdCode.ZeroBuyReturnReward);
      return re.sendZeroBuyReturnReward(refId);
    }
    // The checks run from level to VIP level to funds, and the first that fails ends the tap. Only
    // the callback of the confirmation sends the purchase.
    if (GlobalData.player.level < limit) return UIHelper.showTips(StringUtil.format(Language.p851, limit));
    if (GlobalData.player.vipLevel < vipLevel) return UIHelper.showTips(Language.p168);
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    const [price] = ItemUtils.design2itemList(cost);
    BeMgr.it.bindCode(target, CmdCode.ZeroBuy);
    UIHelper.showConfirmView(StringUtil.format(Language.Lang.lb74, price!.count, price!.itemName, name), () =>
      re.sendZeroBuy(refId),
    );
  }

  private takeDaily({ target }: ClickEvent) {
    // One tap claims one day, the first that is due: with days 2 and 3 open it asks for 2, and 3
    // waits for another tap.
    const [day] = this.dailyDue;
    // Nothing is due or nothing was bought, so no request goes out.
    if (!day) return;
    BeMgr.it.bindCode(target, CmdCode.ZeroBuyDailyReward);
    ZeroBuyProxy.re.sendZeroBuyDailyReward(this.gift.refId, day);
  }
}
