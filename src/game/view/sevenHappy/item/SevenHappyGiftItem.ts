/*
 * Draws one festival gift as a named row, with the shop table's offer and the request that buys
 * it.
 */
import { CmdCode } from '@gen/net';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { buyGift } from '../sevenHappyRequests';
import type { HappyGiftRef } from '../sevenHappyRules';

/** A gift of the festival. */
export class SevenHappyGiftItem extends OfferRow {
  /**
   * The name goes in as an argument of its own, beside the offer. Here isOver is not overridden,
   * unlike in SevenHappyExchangeItem.
   */
  setData({ info, goods }: { info: DynamicActivityVO; goods: HappyGiftRef }) {
    this.draw(goods.name, {
      ...offerOf(info, 'sevenHappyShopRef', goods),
      code: CmdCode.SevenHappyBuyShopItem,
      buy: count => buyGift(info.activityId, goods.refId, count),
    });
  }
}
