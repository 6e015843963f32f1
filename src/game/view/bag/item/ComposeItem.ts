/*
 * Draws one recipe from the first item of its cost and the first of its goods; both must exist.
 * Whether enough of the cost is held decides the colour of the count and of the button.
 */
import type { ItemComposeRef } from '@gen/refs';
import { ComposeItemUI } from '@gen/ui/bag/item/ComposeItemUI';
import { ColorConsts } from '@/data/constants';
import { bindView } from '@/game/view/common/bindView';
import { ItemComposeDialog } from '@/game/view/item/ItemComposeDialog';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** One recipe: what it takes, what it makes, and the way to do it. */
export class ComposeItem extends ComposeItemUI {
  setData(row: ItemComposeRef) {
    const [source] = ItemUtils.design2itemList(row.consumeGoods);
    const [target] = ItemUtils.design2itemList(row.targetGoods);
    this.source.setData(source!);
    // The number on the icon is blanked, because `lbCount` below tells how many are held and
    // needed.
    this.source.setLabNum('');
    this.target.setData(target!);
    this.lbName.text = target!.itemName;
    this.lbName.color = target!.orderColor;
    this.lbCount.text = source!.heldOfCount;
    this.lbCount.color = source!.isEnough ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
    this.btnCompose.skin = source!.isEnough ? 'btn-green' : 'btn-grey';
    // The dialog is bound whatever the colour, so a grey button opens it as well.
    bindView(this.btnCompose, ItemComposeDialog, (): [ItemComposeRef] => [row]);
  }
}
