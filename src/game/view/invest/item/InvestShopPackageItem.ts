/*
 * Draws one package and wires its buy button. setData works out the copies left, the price and the
 * money product once, and the click handler keeps these values until the next setData. A tap is
 * tested in a fixed order: the show state, nothing left, a product for money, and last a purchase
 * with items, which askHowMany hands to a confirm dialog.
 */
import { CmdCode, net } from '@gen/net';
import type { InvestPackageRef } from '@gen/refs';
import { ShopPackageItemUI } from '@gen/ui/shop/item/ShopPackageItemUI';
import { Language } from '@/data/Language';
import { CommonBuyConfirmDialog2 } from '@/game/view/common/CommonBuyConfirmDialog2';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestProxy } from '../InvestProxy';

/** A package that is sold for diamonds or for money. */
export class InvestShopPackageItem extends ShopPackageItemUI {
  setData(ref: InvestPackageRef) {
    // A limit of 5 with 2 bought leaves 3.
    const left = ref.limit - InvestProxy.re.supplies.getBought(ref.refId);
    // Only the first cost entry counts. An empty cost leaves price undefined, which hides the icon
    // and the amount.
    const [price] = ItemUtils.design2itemList(ref.cost);
    const product = RechargeProxy.re.getRechargeVOByProductId(ref.productId);
    this.lbName.text = ref.name;
    this.lbLimit.text = `本周还剩${left}份`;
    this.listReward.array = ItemUtils.design2itemList(ref.reward);
    this.imgCost.visible = this.lbCost.visible = !!price;
    if (price) this.imgCost.skin = price.getItemIcon();
    this.lbCost.text = price ? `${price.count}` : '';
    this.btnBuy.label = left ? (product?.price ?? '购买') : '售罄';
    this.btnBuy.skin = left ? 'btn-yellow' : 'btn-grey';
    this.btnBuy.onClick(event => {
      if (InvestProxy.re.getInvestInfoVO().state === net.InvestState.show) return UIHelper.showTips(Language.m199);
      if (!left) return UIHelper.showTips('这周的卖完了，周一再来');
      if (product) return buyForMoney(product, event);
      // Without a product the package must have a cost, since the buy callback reads the price
      // unchecked.
      this.askHowMany(ref, price!, left, event);
    });
  }

  private askHowMany({ refId, reward }: InvestPackageRef, price: ItemVO, left: number, { target }: ClickEvent) {
    const buy = async (count: number) => {
      // The price is for one copy: at 30 each, 4 copies need 120. If the player has too little, no
      // request is sent.
      if (!ItemUtils.checkAndShowConsumeEnough([new ItemVO(price.itemRefId, price.count * count)])) return;
      BeMgr.it.bindCode(target, CmdCode.InvestBuyPackage);
      showReward((await InvestProxy.re.supplies.sendInvestBuyPackage(refId, count)).reward);
    };
    ViewMgr.it.push(CommonBuyConfirmDialog2, [ItemUtils.design2itemList(reward)[0]!, price, buy, null, left]);
  }
}
