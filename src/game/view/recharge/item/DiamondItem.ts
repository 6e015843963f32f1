import { DiamondItemUI } from '@gen/ui/recharge/item/DiamondItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { StringUtil } from '@/qj/util/StringUtil';
import type { RechargeVO } from '../RechargeVO';

/** So many diamonds, in what holds them. */
export class DiamondItem extends DiamondItemUI {
  setData({ payConfig }: RechargeVO, index: number, isChosen: boolean) {
    const { name, price, vipExp, reward } = payConfig;
    const [diamonds] = ItemUtils.design2itemList(reward);
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.imgChosen.visible = isChosen;
    this.imgVessel.skin = `recharge/vessel-${index}`;
    this.lbName.text = name.replace(diamonds!.itemName, '');
    this.lbCount.text = MathUtil.brief(diamonds!.count);
    this.lbPrice.text = `${Language.local_money_signal}${price}`;
    this.lbVip.text = StringUtil.format(Language.xf71, vipExp);
  }
}
