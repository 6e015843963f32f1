/*
 * Shows the offer of NewHandGiftMgr as a dialog with its texts, rewards, price and countdown, and
 * hands the purchase to buyForMoney. The buy button does not close the dialog: that is done when
 * the NewHandGiftBuyBc notification comes, or by the callback of the countdown.
 */
import { CmdCode } from '@gen/net';
import { NewHandGiftViewUI } from '@gen/ui/newHandGift/NewHandGiftViewUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { NewHandGiftMgr } from './NewHandGiftMgr';

/** The package for a new shop. */
export class NewHandGiftView extends BaseMediator<NewHandGiftViewUI> {
  static readonly NAME = 'NewHandGiftView';

  init() {
    this.toDialog();
    this.setViewComponent(new NewHandGiftViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.NewHandGiftBuyBc];
  }

  override handleNotification() {
    this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    // An offer must be in the manager before the view is opened; without one there is no row and
    // this line throws.
    const { name, desc, otherwise, reward, productId } = NewHandGiftMgr.it.getNewHandGiftRef()!;
    // RechargeProxy must know the product too, as its note and price are read below without a
    // check.
    const product = RechargeProxy.re.getRechargeVOByProductId(productId)!;
    this.setTitle(name);
    ui.lbTime.setData(NewHandGiftMgr.it.endTime, '还剩{0}', () => this.destroy());
    ui.lbDesc.text = desc;
    ui.lbOtherwise.text = otherwise;
    ui.listReward.array = ItemUtils.design2itemList(reward);
    ui.lbNote.text = product.vipNote;
    ui.btnLeave.onClick(() => this.onBtnClose());
    ui.btnBuy.label = `${product.price} 购买`;
    ui.btnBuy.onClick(event => buyForMoney(product, event));
  }
}
