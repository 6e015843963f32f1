/*
 * Turns one row of the gift table into what the shared offer row draws, and sends the purchase
 * through the proxy with the activity, the row and the count.
 */
import { CmdCode } from '@gen/net';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { DyLimitBuyGiftProxy, type DyLimitBuyGiftVO } from '../DyLimitBuyGiftProxy';
import type { OfferRefs } from '../offerRefs';

/** A gift: free, for diamonds, or for money. */
export class DyLimitBuyGiftItem extends OfferRow {
  setData({ vo, ref }: { vo: DyLimitBuyGiftVO; ref: OfferRefs['limitBuyGiftRef'][number] }) {
    this.draw(ref.name, {
      ...offerOf(vo.info, 'limitBuyGiftRef', ref),
      code: CmdCode.DyLimitBuyGiftBuy,
      // Stands after the spread, as code does, so that offerOf cannot replace it.
      buy: count => DyLimitBuyGiftProxy.re.requestBuy(vo.activityId, ref.refId, count),
    });
  }
}
