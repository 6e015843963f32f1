import { CmdCode } from '@gen/net';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { FeastProxy } from '../FeastProxy';

/** Something to have for petals. */
export class FeastShopItem extends OfferCell {
  setData(goods: ActivityGoods) {
    this.draw({
      ...offerOf(FeastProxy.re.info!, 'feastShopRef', goods),
      isOver: false,
      code: CmdCode.FeastBuy,
      buy: count => FeastProxy.re.sendFeastBuy(goods.refId, count),
    });
  }
}
