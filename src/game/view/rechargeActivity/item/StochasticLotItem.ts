import { StochasticLotItemUI } from '@gen/ui/dynamicActivity/stochasticRecharge/item/StochasticLotItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What may be in an envelope, and how likely it is. */
export class StochasticLotItem extends StochasticLotItemUI {
  setData({ reward, chance }: { reward: string; chance: number }) {
    this.item.setData(ItemUtils.design2itemList(reward)[0]!);
    this.lbChance.text = `${chance}%`;
  }
}
