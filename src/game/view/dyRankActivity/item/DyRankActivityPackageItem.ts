import { CmdCode } from '@gen/net';
import { IN_ALL } from '@/game/view/dynamicActivity/activityGoods';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import type { RankGiftRef } from '../DyRankActivityNewVO';
import { DyRankActivityProxy } from '../DyRankActivityProxy';

/** A package of a race's shop. */
export class DyRankActivityPackageItem extends OfferRow {
  setData(gift: RankGiftRef, activityId: string) {
    const { re } = DyRankActivityProxy;
    this.draw(gift.name, {
      ...gift,
      left: re.getLeft(activityId, gift),
      limitType: IN_ALL,
      code: CmdCode.DyRankActivityBuy,
      buy: count => re.sendBuy(activityId, gift.refId, count),
    });
  }
}
