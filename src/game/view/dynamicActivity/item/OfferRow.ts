import { OfferRowUI } from '@gen/ui/dynamicActivity/item/OfferRowUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { drawPrice } from '../drawPrice';
import type { Offer } from '../offers';

/** A package with all that is in it. An activity's own row extends it and says what to `draw`. */
export class OfferRow extends OfferRowUI {
  protected draw(name: string, offer: Offer) {
    this.lblName.text = name;
    this.listReward.array = ItemUtils.design2itemList(offer.reward);
    drawPrice(this, offer);
  }
}
