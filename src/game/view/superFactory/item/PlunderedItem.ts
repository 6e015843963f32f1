import { PlunderedItemUI } from '@gen/ui/superFactory/item/PlunderedItemUI';
import { lossPercent } from '../factoryRules';

/** Who has plundered a workshop, and what people tell of it. All take the same share. */
export class PlunderedItem extends PlunderedItemUI {
  setData(name: string, tale: string) {
    this.lbName.text = name;
    this.lbTale.text = tale.replace('{name}', name);
    this.lbLoss.text = `-${lossPercent()}%`;
  }
}
