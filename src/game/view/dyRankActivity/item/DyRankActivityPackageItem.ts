/*
 * Draws one gift of a race as an offer. The command code and the purchase come after the spread,
 * so they win over fields of the same name in what `offerOf` returns.
 */
import { CmdCode } from '@gen/net';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { offerOf } from '@/game/view/dynamicActivity/offers';
import type { DyRankActivityNewVO, RankGiftRef } from '../DyRankActivityNewVO';
import { DyRankActivityProxy } from '../DyRankActivityProxy';

/** A package of a race's shop. */
export class DyRankActivityPackageItem extends OfferRow {
  setData(gift: RankGiftRef, { info }: DyRankActivityNewVO) {
    this.draw(gift.name, {
      ...offerOf(info, 'rankActivityGiftRef', gift),
      code: CmdCode.DyRankActivityBuy,
      buy: count => DyRankActivityProxy.re.sendBuy(info.activityId, gift.refId, count),
    });
  }
}
