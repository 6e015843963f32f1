/*
 * Draws one piece of the shop and sells it. The colour of the price button and the answer to a tap
 * on it rest on the same facts: sold out, the day's limit on pieces for diamonds, and whether the
 * player owns it. A purchase passes these checks, then the price, then a question, before the
 * server is asked.
 */
import { CmdCode } from '@gen/net';
import { OfferCellUI } from '@gen/ui/dynamicActivity/item/OfferCellUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import type { ShopGoodsVO } from '@/game/view/shop/ShopGoodsVO';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { finePiecesLeft } from '../finePieces';

const { dressConfirmBuyClothes, dressHasClothes, dressCantBuyClothes } = Language.languageDress;

/**
 * The stock is handed over as a function, so it is looked up only for pieces that fall under the
 * daily limit.
 */
const leftToday = ({ ref }: ShopGoodsVO) =>
  finePiecesLeft(ref, () => ShopProxy.re.getShopExchangeVO(ref.shopId)!.getItems());

/** A piece in the shop. A tap tries it on, one on the price buys it. */
export class DressShopClothItem extends OfferCellUI {
  setData(goods: ShopGoodsVO, isWorn: boolean) {
    const { item } = goods;
    const price = goods.price();
    this.imgCard.skin = isWorn ? 'card-hot' : 'card';
    this.item.setData(item);
    this.item.setLabNum('');
    this.item.showTipsEnable = false;
    this.lblName.text = item.itemName;
    const isOwned = item.getBagCount() > 0;
    this.lblLimit.text = isOwned ? Language.p294 : '';
    // Grey wins over owned. A grey button still takes taps, and `buy` then says why nothing is
    // sold.
    this.btnBuy.skin = goods.isSoldOut || !leftToday(goods) ? 'btn-grey' : isOwned ? 'btn-white' : 'btn-green';
    this.imgCost.skin = price.getItemIcon();
    this.lblCost.text = MathUtil.brief(price.count);
    // Reads the skin chosen above, so it must come after it.
    this.lblCost.style = `btnSmall ${this.btnBuy.skin}`;
    this.btnBuy.onClick(event => this.buy(goods, event));
  }

  private buy(goods: ShopGoodsVO, { target }: ClickEvent) {
    const { ref, item } = goods;
    const price = goods.price();
    if (goods.isSoldOut) return UIHelper.showTips(item.getBagCount() ? Language.p294 : dressCantBuyClothes);
    const left = leftToday(goods);
    if (!left) return UIHelper.showTips('今天用钻石买的够多了，明天再来');
    if (!ItemUtils.checkAndShowConsumeEnough([price])) return;
    const question = item.getBagCount()
      ? dressHasClothes
      : GameUtil.javaFormat(dressConfirmBuyClothes, price.count, price.itemName);
    // With 5 of the 7 fine pieces bought, `left` is 2 and the question says so. Other goods have
    // an infinite `left` and get no such line.
    const limit = Number.isFinite(left) ? `<br>今天用钻石还能买${left}件` : '';
    UIHelper.showConfirmView(question + limit, async () => {
      BeMgr.it.bindCode(target, CmdCode.ShopPurchaseItem);
      showReward((await ShopProxy.re.requestShopPurchaseItem(ref.shopId, ref.refId)).reward);
    });
  }
}
