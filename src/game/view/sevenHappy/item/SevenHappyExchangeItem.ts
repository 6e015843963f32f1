/*
 * Draws one exchange offer by passing offerOf's result on to the inherited draw, with the request
 * to send on buying.
 */
import { CmdCode } from '@gen/net';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { exchange } from '../sevenHappyRequests';

/** Something that magpies bring. */
export class SevenHappyExchangeItem extends OfferCell {
  /**
   * The spread comes first, so isOver: false wins over any value from offerOf. The count comes
   * from whoever calls buy; activity and goods are fixed here.
   */
  setData({ info, goods }: { info: DynamicActivityVO; goods: ActivityGoods }) {
    this.draw({
      ...offerOf(info, 'sevenHappyExchangeRef', goods),
      // Magpies stay until the festival is gone.
      isOver: false,
      code: CmdCode.SevenHappyExchange,
      buy: count => exchange(info.activityId, goods.refId, count),
    });
  }
}
