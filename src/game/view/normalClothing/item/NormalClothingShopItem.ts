/*
 * Turns goods into the offer that OfferCell draws, for the coupon shop and for a furniture
 * lottery. setData takes the limit from buyType, which NormalClothingProxy has filled in, and buys
 * by exchange; setData2 leaves the whole offer to furnitureOffer.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { furnitureOffer } from '@/game/view/furnitureLottery/furnitureOffer';
import type { FurnitureShopRef } from '@/game/view/furnitureLottery/furnitureRules';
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
    // The word is added to the text that the label holds by then, so this has to follow draw.
    this.lblCost.text += ` ${Language.p351}`;
  }

  /** The same in the gift shop of a furniture lottery. */
  setData2(activityId: string, ref: FurnitureShopRef, _index?: number) {
    this.draw(furnitureOffer(activityId, ref));
  }
}
