/*
 * Fills the card of one guild building from its ref row and from the level that the guild's
 * donations have reached. The card and its button both lead to the building's own dialog.
 */
import type { InvestBuildingRef } from '@gen/refs';
import { InvestBuildingItemUI } from '@gen/ui/invest/item/InvestBuildingItemUI';
import { bindView } from '@/game/view/common/bindView';
import { buildingIcon, drawDonated, effectText } from '../buildingTexts';
import { InvestBuildingMsgView } from '../InvestBuildingMsgView';
import { InvestProxy } from '../InvestProxy';

/** One of the guild's buildings on the islands. */
export class InvestBuildingItem extends InvestBuildingItemUI {
  setData(ref: InvestBuildingRef) {
    this.imgIcon.skin = buildingIcon(ref);
    this.lbName.text = ref.name;
    this.lbLevel.text = `${InvestProxy.re.supplies.levelOf(ref.refId)}级`;
    this.lbEffect.text = effectText(ref);
    drawDonated(this.bar, ref.refId);
    // Both nodes get the same view and the same refId, so a tap beside the button opens the same
    // building.
    for (const node of [this, this.btnDonate]) bindView(node, InvestBuildingMsgView, () => ({ refId: ref.refId }));
  }
}
