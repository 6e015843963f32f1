/*
 * Sells one more visit to a talent. The offer is worked out anew from the visits already bought,
 * the price table and the VIP level whenever it is read, so draw() and buy() both see the current
 * numbers. buy() checks the cost and the limit, sends the request and closes without waiting; the
 * proxy stores the reply.
 */
import { CmdCode } from '@gen/net';
import { CommonVipBuyCountDialogUI } from '@gen/ui/common/CommonVipBuyCountDialogUI';
import { CommonUtils } from '@/data/CommonUtils';
import { eActivityCopyPrice } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GlobalTalentProxy } from './GlobalTalentProxy';

/** Buys one more visit to somebody; `_args` is the talent. */
export class GlobalTalentBuyGift extends BaseMediator<CommonVipBuyCountDialogUI, number> {
  static readonly NAME = 'GlobalTalentBuyGift';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonVipBuyCountDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GlobalTalentBuyGiftStrength];
  }

  override onInitUI() {
    this.ui.btnCancel.onClick(() => this.onBtnClose());
    this.ui.btnConfirm.onClick(event => this.buy(event));
  }

  /**
   * The visits already bought pick the price and are taken from the VIP limit: 2 bought of 5 leave
   * 3. A talent without gift data counts as 0 bought.
   */
  private get offer() {
    const bought = GlobalTalentProxy.re.getTalent(this.getArgs())?.giftVO?.buyGiftCount ?? 0;
    const price = CommonUtils.getActivityCopyPrice(eActivityCopyPrice.globalTalentStrength, bought)!;
    const [cost] = ItemUtils.design2itemList(price.cost);
    const { globalTalentBuyLimit } = VipLevelRefMgr.it.getVipLevelRefById(GlobalData.player.vipLevel)!;
    return { cost: cost!, left: globalTalentBuyLimit - bought };
  }

  override draw() {
    const { lb1, imgIcon, lb2, lb3, btnConfirm } = this.ui;
    const { cost, left } = this.offer;
    lb1.text = Language.p117;
    imgIcon.skin = cost.getItemIcon();
    lb2.text = `${cost.count}${Language.y119}`;
    lb3.text = `(${StringUtil.format(Language.y164, left)})`;
    btnConfirm.gray = left <= 0;
  }

  private buy(event: ClickEvent) {
    const { cost, left } = this.offer;
    // The cost comes before the limit, so a player short of both doesn't get as far as the tip
    // about the limit.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([cost], event, GlobalTalentBuyGift.NAME)) return;
    if (left <= 0) return UIHelper.showTips(Language.Lang.l11);
    BeMgr.it.bindCode(event.target, CmdCode.GlobalTalentBuyGiftStrength);
    GlobalTalentProxy.re.sendGlobalTalentBuyGiftStrength(this.getArgs());
    this.onBtnClose();
  }
}
