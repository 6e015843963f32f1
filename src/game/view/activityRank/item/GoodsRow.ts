/*
 * Paints one row of goods and connects its button to the purchase. Subclasses turn their data into
 * an offer and call draw, which shows the first item of the reward and of the cost; a cost without
 * items means free.
 */
import { GoodsRowUI } from '@gen/ui/activityRank/GoodsRowUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { type Offer, takeOffer } from '@/game/view/dynamicActivity/offers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';

interface Goods extends Offer {
  name: string;
  text: string;
}

/** Something that lies in the square for a few days. Pages say what is marked, and how often one can have it. */
export abstract class GoodsRow extends GoodsRowUI {
  protected draw(goods: Goods, mark: string, limit: string) {
    const { name, text, reward, cost, left, isOver } = goods;
    const [item] = ItemUtils.design2itemList(reward);
    const [price] = ItemUtils.design2itemList(cost);
    // With 2 left and no price the card is hot and the button has a red icon. Once it is over, the
    // button stays but turns grey; with 0 left it goes and the stamp appears.
    const isOnSale = left > 0 && !isOver;
    this.item.setData(item!);
    this.lbName.text = name;
    this.lbText.text = text;
    this.lbMark.text = mark;
    this.lbMark.visible = this.imgMark.visible = !!mark;
    this.lbLimit.text = `${limit}${left}`;
    this.imgCard.skin = !isOnSale ? 'card-off' : price ? 'card' : 'card-hot';
    this.imgSold.visible = !left;
    this.imgSold.lbStamp.text = price ? Language.p344 : Language.p201;
    this.btnBuy.visible = left > 0;
    this.btnBuy.skin = isOver ? 'btn-grey' : 'btn-green';
    this.btnBuy.label = price ? '' : Language.p612;
    this.btnBuy.onClick(event => takeOffer(goods, event));
    RPMgr.setIcon(!price && isOnSale, this.btnBuy);
    this.imgCost.visible = this.lblCost.visible = !!price && left > 0;
    // Free goods have no icon or sum to fill in, and both nodes are hidden by now.
    if (!price) return;
    this.imgCost.skin = price.getItemIcon();
    this.lblCost.text = MathUtil.brief(price.count);
  }
}
