/*
 * Draws one candidate for a stall from what the list passes in; it keeps no state and handles no
 * taps of its own.
 */
import { StallDispatchItemUI } from '@gen/ui/stall/item/StallDispatchItemUI';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';

interface Candidate {
  talent: TalentInfoVO;
  isChosen: boolean;
  /** Where he is, if he can't be sent. */
  duty?: string;
}

/** Somebody who may look after a stall. */
export class StallDispatchItem extends StallDispatchItemUI {
  setData({ talent, isChosen, duty }: Candidate) {
    // A duty outweighs being chosen: whoever has one gets the dull card, a grey head and the
    // duty's text in place of his power.
    this.imgCard.skin = duty ? 'card-off' : isChosen ? 'card-hot' : 'card';
    this.imgFrame.skin = PathUtil.getItemQualityBg(talent.order);
    PathUtil.getPaintingHeadBg(talent.ref, this.imgHead);
    this.imgHead.gray = !!duty;
    this.imgOn.visible = isChosen;
    this.lbName.text = talent.ref.name;
    this.lbPower.text = duty ?? MathUtil.brief(talent.power);
  }
}
