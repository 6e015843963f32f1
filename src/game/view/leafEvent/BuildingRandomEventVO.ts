import type { BuildingRandomEventRef } from '@gen/refs';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** An event in a shop, as its dialogs show it. */
export class BuildingRandomEventVO {
  constructor(readonly eventRef: BuildingRandomEventRef) {}

  get tabDescStr1() {
    return withCost(this.eventRef.option1, this.tabCostStr1);
  }

  get tabDescStr2() {
    return withCost(this.eventRef.option2, this.tabCostStr2);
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

function withCost(text: string, cost: string) {
  const [item] = ItemUtils.design2itemList(cost);
  return item ? `${text}<br><font color='#EE423F'>花费 ${item.itemName} x${item.count}</font>` : text;
}
