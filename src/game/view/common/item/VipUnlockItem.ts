import { VipUnlockItemUI } from '@gen/ui/common/item/VipUnlockItemUI';
import { ColorConsts } from '@/data/constants';

/** Says from which VIP level on something is open. */
export class VipUnlockItem extends VipUnlockItemUI {
  setData(text: string, isOpen: boolean) {
    this.lbText.text = text;
    this.lbText.color = isOpen ? ColorConsts.GREEN10 : ColorConsts.RED8;
    this.width = this.lbText.width + this.lbText.x * 2;
  }
}
