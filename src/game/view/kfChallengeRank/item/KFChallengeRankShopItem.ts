/*
 * Turns a gift of a race into an offer row: the terms come from offerOf, and added to them are the
 * command code and the purchase, which names the activity, the gift and the count.
 */
import { CmdCode } from '@gen/net';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import type { RankGiftRef } from '@/game/view/dyRankActivity/DyRankActivityNewVO';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import type { RaceVO } from '@/game/view/race/RaceVO';

/** A package that is sold while a race between towns runs. */
export class KFChallengeRankShopItem extends OfferRow {
  setData(gift: RankGiftRef, { giftTable, info }: RaceVO) {
    this.draw(gift.name, {
      ...offerOf(info, giftTable, gift),
      code: CmdCode.RaceBuy,
      buy: count => RaceProxy.re.sendBuy(info.activityId, gift.refId, count),
    });
  }
}
