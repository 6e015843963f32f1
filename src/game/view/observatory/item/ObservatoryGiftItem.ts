/*
 * Draws a pack as an offer row. offerOf() supplies the terms, and the fields written after the
 * spread win over any of the same name.
 */
import { CmdCode } from '@gen/net';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { ObservatoryProxy } from '../ObservatoryProxy';
import type { ObservatoryGoodsRef } from '../observatoryRules';

/** A pack for long nights: free, for diamonds, or for money. */
export class ObservatoryGiftItem extends OfferRow {
  setData({ goods, info }: { goods: ObservatoryGoodsRef; info: DynamicActivityVO }) {
    this.draw(goods.name, {
      ...offerOf(info, 'observatoryGiftRef', goods),
      param: info.activityId,
      code: CmdCode.ObservatoryBuy,
      // The true at the end marks a pack; shop goods send the same request with false.
      buy: count => ObservatoryProxy.re.sendBuy(info.activityId, goods.refId, count, true),
    });
  }
}
