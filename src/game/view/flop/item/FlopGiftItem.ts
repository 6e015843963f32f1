/*
 * Turns a gift into a row of the shop: `offerOf` supplies the common fields, and the command code
 * and the purchase, set after them, are those of the card table.
 */
import { CmdCode } from '@gen/net';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { FlopProxy } from '../FlopProxy';
import type { FlopGiftRef } from '../flopRules';

/** A package of the card table. */
export class FlopGiftItem extends OfferRow {
  setData(gift: FlopGiftRef) {
    const { re } = FlopProxy;
    this.draw(gift.name, {
      ...offerOf(re.info!, FlopProxy.FlopGiftRef, gift),
      code: CmdCode.FlopBuyGift,
      buy: count => re.sendBuyGift(gift.refId, count),
    });
  }
}
