/*
 * Fills an offer row for one sachet package: offerOf gets the package together with the proxy's
 * info and gift list, and a buy callback is added that sends its refId and the chosen count.
 */
import { CmdCode } from '@gen/net';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { GlazedPagodaProxy } from '../GlazedPagodaProxy';
import type { PagodaGiftRef } from '../pagodaRules';

/** A package with sachets. */
export class GlazedPagodaGiftItem extends OfferRow {
  setData(gift: PagodaGiftRef) {
    const { re } = GlazedPagodaProxy;
    this.draw(gift.name, {
      ...offerOf(re.info, GlazedPagodaProxy.glazedPagodaGiftRef, gift),
      code: CmdCode.GlazedPagodaBuyGift,
      buy: count => re.sendBuyGift(gift.refId, count),
    });
  }
}
