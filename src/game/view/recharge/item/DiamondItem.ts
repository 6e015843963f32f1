/*
 * Fills one cell of the diamond list from a product, its place in the list and whether it is
 * chosen.
 */
import { DiamondItemUI } from '@gen/ui/recharge/item/DiamondItemUI';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { RechargeVO } from '../RechargeVO';

/** So many diamonds, in what holds them. */
export class DiamondItem extends DiamondItemUI {
  setData({ payConfig, price, vipNote }: RechargeVO, index: number, isChosen: boolean) {
    const { name, reward } = payConfig;
    const [diamonds] = ItemUtils.design2itemList(reward);
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.imgChosen.visible = isChosen;
    // The picture goes by place, so a longer product list needs more vessel pictures.
    this.imgVessel.skin = `recharge/vessel-${index}`;
    // The count has its own label, so the item's name is cut from the product's; a name without it
    // stays whole.
    this.lbName.text = name.replace(diamonds!.itemName, '');
    this.lbCount.text = MathUtil.brief(diamonds!.count);
    this.lbPrice.text = price;
    this.lbVip.text = vipNote;
  }
}
