/*
 * Offers the first gift of `LimitGiftProxy` and sells it for money or for items. The notifications
 * listed here lead back to `draw`, which reads the gifts again each time. So after a purchase or
 * an ending the same dialog goes on to the next gift, or closes when none is left. The way of
 * paying is decided in `draw` by whether the gift has a recharge product.
 */
import { CmdCode } from '@gen/net';
import { LimitGiftDialogUI } from '@gen/ui/limitGift/LimitGiftDialogUI';
import { eOpenRefId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { CommonBuyPackConfirmDialog } from '@/game/view/common/CommonBuyPackConfirmDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { LimitGiftProxy } from './LimitGiftProxy';
import type { LimitGiftVO } from './LimitGiftVO';

/** The gift that ends next: what is in it, what it costs, and how one gets on without it. */
export class LimitGiftDialog extends BaseMediator<LimitGiftDialogUI> {
  static readonly NAME = 'LimitGiftDialog';
  static readonly fnId = eOpenRefId.limitGift;

  /** It may have been bought, or have ended, before it is announced. */
  override isThere() {
    return LimitGiftProxy.re.gifts.length > 0;
  }

  init() {
    this.toDialog();
    this.setViewComponent(new LimitGiftDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.LimitGiftInfo, CmdCode.LimitGiftBc, CmdCode.LimitGiftBuy, NotifyName.LIMIT_GIFT_REMOVE];
  }

  override onInitUI() {
    this.ui.btnLeave.onClick(() => this.onBtnClose());
  }

  override draw() {
    const { ui } = this;
    const [gift] = LimitGiftProxy.re.gifts;
    // The last gift can go while the dialog is open, and then there is nothing left to draw.
    if (!gift) return this.destroy();
    const { name, desc, otherwise, reward, cost, productId } = gift.limitGiftRef;
    const product = RechargeProxy.re.getRechargeVOByProductId(productId);
    // Only the first item of the cost is shown. An empty cost gives no price, and the cost box is
    // hidden.
    const [price] = ItemUtils.design2itemList(cost);
    this.setTitle(name);
    ui.lbTime.setData(gift.endTime, '还剩{0}');
    ui.lbDesc.text = desc;
    ui.lbOtherwise.text = otherwise;
    ui.listReward.array = ItemUtils.design2itemList(reward);
    ui.boxCost.visible = !!price;
    // Without a product the label is blank, and the price stands in the cost box instead.
    ui.btnBuy.label = product ? `${product.price} 购买` : '';
    ui.lbNote.text = product?.vipNote ?? '用钻石换，不花钱。';
    ui.boxCost.lblCost.text = price ? MathUtil.brief(price.count) : '';
    // Bound while drawing because the handler holds the gift and product just shown, which may
    // differ from those of the last drawing.
    ui.btnBuy.onClick(event => (product ? buyForMoney(product, event) : this.buy(gift, event)));
  }

  private buy({ limitGiftRef }: LimitGiftVO, { target }: ClickEvent) {
    const { refId, name, cost } = limitGiftRef;
    // Checked before the question, so a player who cannot pay is not asked to confirm.
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    // Runs only on a yes. The reply is not awaited here, as `LimitGiftBuy` is among the
    // notifications this dialog listens to.
    const confirm = () => {
      BeMgr.it.bindCode(target, CmdCode.LimitGiftBuy);
      LimitGiftProxy.re.sendLimitGiftBuy(refId);
    };
    ViewMgr.it.push(CommonBuyPackConfirmDialog, { text: `买下“${name}”？`, cost, confirm });
  }
}
