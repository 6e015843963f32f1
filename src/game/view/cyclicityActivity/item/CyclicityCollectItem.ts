/*
 * Draws one row of the exchange shelf: the goods, the price and how many are left. Only the first
 * item of the reward and of the cost is shown.
 */
import { CyclicityCollectItemUI } from '@gen/ui/cyclicityActivity/item/CyclicityCollectItemUI';
import { Language } from '@/data/Language';
import { getLeft } from '@/game/view/dynamicActivity/activityRewards';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import { isInWardrobe } from '@/game/view/item/askForSecond';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

/** Something that tickets bring. */
export class CyclicityCollectItem extends CyclicityCollectItemUI {
  show(row: ActivityGoods, isChosen: boolean) {
    const [goods] = ItemUtils.design2itemList(row.reward);
    const [price] = ItemUtils.design2itemList(row.cost);
    const left = getLeft(CyclicityActivityProxy.re.info, CyclicityActivityProxy.CyclicityActivityCollectRef, row);
    // Being chosen comes before being sold out, so a sold-out row still shows that it is the
    // chosen one.
    this.imgCard.skin = isChosen ? 'card-hot' : left ? 'card' : 'card-off';
    this.item.setData(goods!);
    // The first tap chooses it, the next one tells what it is.
    this.item.showTipsEnable = isChosen;
    this.lbName.text = goods!.itemName;
    // Sold out is said first, then that he has it in the wardrobe; only a row with neither shows
    // its number.
    this.lbLeft.text = !left ? '换完' : isInWardrobe(row.reward) ? Language.p294 : `剩 ${left}`;
    this.imgCost.skin = price!.getItemIcon();
    this.lbCost.text = `${price!.count}`;
  }
}
