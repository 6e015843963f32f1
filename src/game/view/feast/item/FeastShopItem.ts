/*
 * Draws one of the feast's goods as an offer cell and sends the purchase through FeastProxy.
 */
import { CmdCode } from '@gen/net';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { FeastProxy } from '../FeastProxy';

/** Something to have for petals. */
export class FeastShopItem extends OfferCell {
  setData({ goods, info }: { goods: ActivityGoods; info: DynamicActivityVO }) {
    // What stands after the spread wins, so isOver is false here whatever offerOf returns.
    this.draw({
      ...offerOf(info, 'feastShopRef', goods),
      isOver: false,
      code: CmdCode.FeastBuy,
      buy: count => FeastProxy.re.sendFeastBuy(goods.refId, count),
    });
  }
}
