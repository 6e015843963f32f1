/*
 * Fills a cell from one entry of `oddsOf`, showing the share that many draws bring, with the
 * promise counted in.
 */
import { DrawPrizeItemUI } from '@gen/ui/draw/item/DrawPrizeItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { percent } from '../describeOdds';
import { isHeld, type oddsOf } from '../drawRules';
import { ownPrize } from '../ownPrize';

/** A prize, how likely it is, and whether the player has it. */
export class DrawPrizeItem extends DrawPrizeItemUI {
  setData({ prize, overall }: ReturnType<typeof oddsOf>[number]) {
    const item = ownPrize(prize.reward);
    this.box.setData(item);
    this.lbName.text = item.itemName;
    this.lbRate.text = percent(overall);
    // Only prizes with `instead` or `isCollected` can be marked; others never are, however many
    // one has.
    this.imgHeld.visible = isHeld(prize, ItemUtils.getResItemNum);
  }
}
