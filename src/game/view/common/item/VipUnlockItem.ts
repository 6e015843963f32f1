import { VipUnlockItemUI } from '@gen/ui/common/item/VipUnlockItemUI';

/** Says from which VIP level on something is open. */
export class VipUnlockItem extends VipUnlockItemUI {
  setData(text: string) {
    this.lbText.text = text;
    this.width = this.lbText.width + this.lbText.x * 2;
  }
}
