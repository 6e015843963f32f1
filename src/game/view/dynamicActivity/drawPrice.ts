/*
 * Draws the buying part of a cell or row from one offer: card, stock, button and cost. The caller
 * shows the goods itself and passes itself as the nodes. A tap goes to takeOffer, which checks the
 * offer again, so the button stays bound when nothing is for sale and the tap tells why.
 */
import { ShopItemBuyTypeLang } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { isInWardrobe } from '@/game/view/item/askForSecond';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { Button, Image, Label } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { type Offer, productOf, takeOffer } from './offers';

interface PriceNodes {
  imgCard: Image;
  lblLimit: Label;
  btnBuy: Button;
  imgCost: Image;
  lblCost: Label;
  /** Where money is asked for. */
  lblVip?: Label;
}

/** Shows what is left of an offer, and what it costs. One price among many is green. */
export function drawPrice(nodes: PriceNodes, offer: Offer) {
  const { cost, left, limit, limitType, isOver } = offer;
  const { imgCard, lblLimit, btnBuy, imgCost, lblCost } = nodes;
  const product = productOf(offer);
  // An offer that names a product is for money, so it does not count as free although its cost may
  // be empty.
  const isFree = !cost && !offer.productId;
  const isOnSale = left > 0 && !isOver;
  const isOwned = isInWardrobe(offer.reward);
  const [price] = ItemUtils.design2itemList(cost);
  imgCard.skin = !isOnSale ? 'card-off' : isFree ? 'card-hot' : 'card';
  lblLimit.text = isOwned ? Language.p294 : `${ShopItemBuyTypeLang[limitType] ?? Language.zz40}${left}/${limit}`;
  btnBuy.skin = !isOnSale ? 'btn-grey' : isOwned && !isFree ? 'btn-white' : 'btn-green';
  const buy = product?.price ?? (cost ? '' : Language.p118);
  // The first match wins, in the order of takeOffer's checks: an offer that is both over and sold
  // out reads as over.
  btnBuy.label = isOver ? Language.p181 : !left ? Language.zz35 : isFree ? Language.p612 : buy;
  btnBuy.onClick(event => takeOffer(offer, event));
  RPMgr.setIcon(isFree && isOnSale, btnBuy);
  imgCost.visible = lblCost.visible = !!price && isOnSale;
  if (nodes.lblVip) {
    nodes.lblVip.visible = !!product;
    nodes.lblVip.text = product?.vipNote ?? '';
  }
  if (!price) return;
  imgCost.skin = price.getItemIcon();
  lblCost.text = MathUtil.brief(price.count);
  // Takes up the button's skin, so that must be set before.
  lblCost.style = `btnSmall ${btnBuy.skin}`;
}
