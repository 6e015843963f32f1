/*
 * Draws one article of a shelf and starts its purchase. setData turns the state of the goods into
 * texts, skins and badges, and ties the button to exactly these goods. A tap then takes one of
 * three ways: a tip when sold out, an immediate request when free, and otherwise askForSecond
 * followed by the confirmation view.
 */
import { CmdCode } from '@gen/net';
import { ShopGoodsItemUI } from '@gen/ui/shop/item/ShopGoodsItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { askForSecond, isInWardrobe } from '@/game/view/item/askForSecond';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent, UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { limitText } from '../limitText';
import { ShopConfirmBuySingleView } from '../ShopConfirmBuySingleView';
import type { ShopGoodsVO } from '../ShopGoodsVO';
import { FULL_PRICE } from '../ShopItemPriceRefMgr';
import { ShopProxy } from '../ShopProxy';

/** Goods on the shelf, with their price and what is left of them. */
export class ShopGoodsItem extends ShopGoodsItemUI {
  setData(goods: ShopGoodsVO) {
    const price = goods.price();
    const { discount } = goods.state;
    this.item.setData(goods.item);
    this.lbName.text = goods.item.itemName;
    const isOwned = isInWardrobe(goods.ref.item);
    this.lbLimit.text = isOwned ? Language.p294 : limitText(goods);
    this.imgCard.skin = goods.isSoldOut ? 'card-off' : 'card';
    // Sold out outranks the rest. White marks something already owned that still costs money,
    // while a free article stays green even when owned.
    this.btnBuy.skin = goods.isSoldOut ? 'btn-grey' : isOwned && !goods.isFree ? 'btn-white' : 'btn-green';
    this.imgPrice.visible = !goods.isSoldOut && !goods.isFree;
    this.imgPrice.skin = price.getItemIcon();
    // Sold out is tested before free, since goods with no stock left can still work out at a price
    // of 0.
    this.lbPrice.text = goods.isSoldOut ? Language.p344 : goods.isFree ? '免费' : MathUtil.brief(price.count);
    this.lbPrice.style = `btnSmall ${this.btnBuy.skin}`;
    // A discount of 10 is the full price and shows no tag; 7 shows one.
    this.imgDiscount.visible = discount < FULL_PRICE;
    this.lbDiscount.text = StringUtil.format(Language.l12, discount);
    RPMgr.setIcon(goods.isFree && !goods.isSoldOut, this.btnBuy);
    this.btnBuy.onClick(event => this.buy(goods, event));
  }

  private buy(goods: ShopGoodsVO, { target }: ClickEvent) {
    // The grey button still takes taps, so the case is answered here.
    if (goods.isSoldOut) return UIHelper.showTips(Language.Lang.l11);
    if (goods.isFree) return this.take(goods, target);
    // The confirmation view opens only from this callback; until askForSecond calls it, nothing is
    // bought.
    askForSecond(goods.ref.item, () => {
      BeMgr.it.bindView(ShopConfirmBuySingleView.NAME, BeTransVO.create(target));
      ViewMgr.it.push(ShopConfirmBuySingleView, [goods.state, goods.ref.shopId]);
    });
  }

  /** A present needs no question. */
  private async take({ ref }: ShopGoodsVO, target: UIComponent) {
    BeMgr.it.bindCode(target, CmdCode.ShopPurchaseItem);
    // Requests a single piece, the default count. A refused request throws before any reward is
    // shown.
    showReward((await ShopProxy.re.requestShopPurchaseItem(ref.shopId, ref.refId)).reward);
  }
}
