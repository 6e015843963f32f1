/*
 * Shows a bond in brief, its card and effect colour telling whether it is active.
 */
import { TalentBondItemUI } from '@gen/ui/talent/item/TalentBondItemUI';
import { type Bond, bondEffect, isBondActive } from '../bonds';

/** Words stand beside the last head. */
const [BESIDE, STEP] = [56, 42];

/** A bond at a glance. */
export class TalentBondItem extends TalentBondItemUI {
  setData(bond: Bond) {
    const isActive = isBondActive(bond);
    this.imgCard.skin = isActive ? 'card-hot' : 'card';
    this.list.array = bond.condition.slice(0, 3);
    // Follows the number of heads shown, at most three: two heads put the words at 56 + 42 * 2 =
    // 140.
    this.lbName.x = this.lbEffect.x = BESIDE + STEP * this.list.array.length;
    this.lbName.text = bond.name;
    this.lbEffect.text = bondEffect(bond);
    this.lbEffect.color = isActive ? '#1EA009' : '#94674A';
  }
}
