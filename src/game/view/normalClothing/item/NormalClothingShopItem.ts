import { CmdCode } from '@gen/net';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { NormalClothingProxy } from '../NormalClothingProxy';
import type { NormalClothingShopVO } from '../NormalClothingVO';

/** Something to have for coupons. */
export class NormalClothingShopItem extends OfferCell {
  setData({ activityId, ref, canBuyMax }: NormalClothingShopVO) {
    this.draw({
      ...ref,
      left: canBuyMax,
      limitType: ref.buyType,
      code: CmdCode.NormalClothingExchange,
      buy: count => NormalClothingProxy.re.requestNormalClothingExchange(activityId, ref.refId, count),
    });
  }
}
