/*
 * Draws one gift of the limited wish as an offer row, with its terms taken from offerOf.
 */
import { CmdCode } from '@gen/net';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import { LimitLotteryProxy } from '../LimitLotteryProxy';
import type { LimitRefs } from '../limitRules';

/** Rings that one need not earn. */
export class LimitLotteryActivityTaskItem extends OfferRow {
  setData(gift: LimitRefs['limitLotteryGiftRef'][number]) {
    const { re } = LimitLotteryProxy;
    const info = re.activity!;
    this.draw(gift.name, {
      ...offerOf(info, 'limitLotteryGiftRef', gift),
      code: CmdCode.LimitLotteryBuy,
      // The row supplies only the count; activity and gift are fixed when the row is filled.
      buy: count => re.sendBuy(info.activityId, gift.refId, count),
    });
  }
}
