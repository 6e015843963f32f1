import { CmdCode } from '@gen/net';
import type { ActivityGoods } from '@/game/view/dynamicActivity/activityRules';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { EasyPassProxy } from '../EasyPassProxy';

/** Something to have for badges of the pass. */
export class EasyPassBuyItem extends OfferCell {
  setData(goods: ActivityGoods) {
    const { re } = EasyPassProxy;
    this.draw({
      ...offerOf(re.info!, 'easyPassExchangeRef', goods),
      // Badges are good for something until the season is gone.
      isOver: false,
      code: CmdCode.EasyPassExchange,
      buy: count => re.requestExchange(goods.refId, count),
    });
  }
}
