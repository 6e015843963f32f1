/*
 * Offers one discounted article of the mystery shop at its full and its reduced price, and buys a
 * single one when the player agrees. The static getter picks the goods from what ShopProxy holds,
 * the instance keeps that pick from construction on, and both the drawing and the purchase read
 * it. A bargain must therefore exist before the dialog is created.
 */
import { CmdCode } from '@gen/net';
import { ShopPromoteDialogUI } from '@gen/ui/building/ShopPromoteDialogUI';
import { eShopId } from '@/data/constants';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FULL_PRICE, ShopItemPriceRefMgr } from './ShopItemPriceRefMgr';
import { ShopProxy } from './ShopProxy';

/** A salesman in the street offers the best bargain of the mystery shop. */
export class ShopPromoteDialog extends BaseMediator<ShopPromoteDialogUI> {
  static readonly NAME = 'ShopPromoteDialog';

  /** The goods with the largest discount; none when nothing is cheaper today. */
  static get bargain() {
    const goods = ShopProxy.re.getShopExchangeVO(eShopId.MysteryShop)?.getGoods() ?? [];
    // The filter makes a new array, so sorting leaves the shop's own list alone. A discount counts
    // the tenths still to pay, so ascending order puts 5 (half price) before 8.
    return goods
      .filter(({ isSoldOut, state }) => !isSoldOut && state.discount < FULL_PRICE)
      .sort((a, b) => a.state.discount - b.state.discount)[0];
  }

  private readonly goods = ShopPromoteDialog.bargain!;

  init() {
    this.toDialog();
    this.setViewComponent(new ShopPromoteDialogUI());
  }

  override onInitUI() {
    const { ui, goods } = this;
    // Without the discount argument the cost falls back to FULL_PRICE. Where nothing else scales
    // the price, 100 at discount 7 gives 100 here and 70 from goods.price().
    const [full] = ShopItemPriceRefMgr.it.calcBuyShopItemCost(goods.ref, goods.state.purchaseTimes, 1);
    ui.uiItem.setData(goods.item);
    ui.uiItem.setLabNum('');
    ui.labCount.text = `${goods.item.itemName} x${goods.item.count}`;
    ui.imgOriginal.skin = ui.imgPresent.skin = full!.getItemIcon();
    ui.labOriginalPrice.text = MathUtil.brief(full!.count);
    ui.labPresentPrice.text = MathUtil.brief(goods.price().count);
    ui.btnPur.onClick(event => this.buy(event));
  }

  private async buy(event: ClickEvent) {
    const { goods } = this;
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([goods.price()], event, ShopPromoteDialog.NAME)) return;
    BeMgr.it.bindCode(event.target, CmdCode.ShopPurchaseItem);
    // The dialog closes before the answer is there, so the reward appears over whatever is open by
    // then.
    this.onBtnClose();
    const { reward } = await ShopProxy.re.requestShopPurchaseItem(eShopId.MysteryShop, goods.ref.refId);
    showReward(reward);
  }
}
