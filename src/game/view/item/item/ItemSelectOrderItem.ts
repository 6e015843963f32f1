/*
 * Shows one quality with its frame, its name and a mark when it is chosen. A held count of 0 is
 * still written out; only an undefined one leaves the label empty.
 */
import { ItemSelectOrderItemUI } from '@gen/ui/item/item/ItemSelectOrderItemUI';
import { TalentOrderColorName } from '@/data/constants';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';

export class ItemSelectOrderItem extends ItemSelectOrderItemUI {
  setData(order: number, held: number | undefined, chosen: boolean) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(order);
    this.lbName.text = TalentOrderColorName[order]!;
    this.imgSelect.visible = chosen;
    this.lbHave.text = held === undefined ? '' : `(${Language.t44}:${held})`;
  }
}
