/*
 * Fills the row of one furniture and ties its button to the dialog that makes it; the colour of
 * the button follows the cost, the click is bound either way.
 */
import type { ManorFurnitureRef } from '@gen/refs';
import { MakeItemUI } from '@gen/ui/manor/MakeItemUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { MakeItemDialog } from '../MakeItemDialog';

/** A furniture that can be made. */
export class MakeItem extends MakeItemUI {
  setData({ refId, cost, prosperity }: ManorFurnitureRef) {
    this.lbName.text = new ItemVO(refId).itemName;
    // A count of 0 would grey the cell, so it is passed as undefined.
    this.cell.setData(refId, ItemProxy.re.getCount(refId) || undefined);
    this.cell.lbName.text = '';
    this.lbProsperity.text = Language.m209 + prosperity;
    this.btnMake.skin = ItemUtils.isCostEnough(cost) ? 'btn-green' : 'btn-grey';
    bindView(this.btnMake, MakeItemDialog, () => refId);
  }
}
