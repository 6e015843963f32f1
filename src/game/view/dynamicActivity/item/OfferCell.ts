import { OfferCellUI } from '@gen/ui/dynamicActivity/item/OfferCellUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { drawPrice } from '../drawPrice';
import type { Offer } from '../offers';

/** One item of a shelf, with its price below. An activity's own cell extends it and says what to `draw`. */
export class OfferCell extends OfferCellUI {
  protected draw(offer: Offer) {
    const [goods] = ItemUtils.design2itemList(offer.reward);
    this.item.setData(goods!);
    this.lblName.text = goods!.itemName;
    drawPrice(this, offer);
  }
}
