import type { BuildingRandomEventRef } from '@gen/refs';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** An event in a shop, as its dialogs show it. */
export class BuildingRandomEventVO {
  constructor(readonly eventRef: BuildingRandomEventRef) {}

  get tabDescStr1() {
    const { option1, minutes1 } = this.eventRef;
    return describe(option1, minutes1, this.tabCostStr1);
  }

  get tabDescStr2() {
    const { option2, minutes2 } = this.eventRef;
    return describe(option2, minutes2, this.tabCostStr2);
  }

  get tabCostStr1() {
    return this.eventRef.cost1;
  }

  get tabCostStr2() {
    return this.eventRef.cost2;
  }

  get country() {
    return this.eventRef.country;
  }

  get sex() {
    return this.eventRef.sex;
  }

  get configType() {
    return this.eventRef.configType;
  }
}

/** What the player would do, what it brings and what it costs. */
function describe(text: string, minutes: number, cost: string) {
  const [item] = ItemUtils.design2itemList(cost);
  const price = item ? `<br><font color='#EE423F'>花费${item.itemName}x${item.count}</font>` : '';
  return `${text}<br><font color='#1EA009'>赚${minutes}分钟的钱</font>${price}`;
}
