/*
 * Draws one piece of shop goods as an offer cell, with its terms from offerOf() and its purchase
 * sent through the observatory's proxy.
 */
import { CmdCode } from '@gen/net';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { ObservatoryProxy } from '../ObservatoryProxy';

/** Something to have for starlight. */
export class ObservatoryShopItem extends OfferCell {
  setData({ goods, info }: { goods: ActivityGoods; info: DynamicActivityVO }) {
    this.draw({
      ...offerOf(info, 'observatoryShopRef', goods),
      code: CmdCode.ObservatoryBuy,
      // The false at the end marks shop goods; packs send the same request with true.
      buy: count => ObservatoryProxy.re.sendBuy(info.activityId, goods.refId, count, false),
    });
  }
}
