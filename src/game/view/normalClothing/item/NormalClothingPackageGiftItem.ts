/*
 * Turns a gift into the offer that OfferRow draws, for two activities. setData builds the offer
 * here, marks it as over when the activity is not going, and buys through NormalClothingProxy;
 * setData2 leaves the whole offer to furnitureOffer.
 */
import { CmdCode } from '@gen/net';
import { IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
import { furnitureOffer } from '@/game/view/furnitureLottery/furnitureOffer';
import type { FurnitureShopRef } from '@/game/view/furnitureLottery/furnitureRules';
import { NormalClothingProxy } from '../NormalClothingProxy';
import type { NormalClothingGiftVO } from '../NormalClothingVO';

/** A gift pack. */
export class NormalClothingPackageGiftItem extends OfferRow {
  setData({ activityId, name, ref, canBuyMax, free }: NormalClothingGiftVO) {
    this.draw(name, {
      ...ref,
      left: canBuyMax,
      limitType: ref.resetType ?? IN_ALL,
      isOver: !DynamicActivityProxy.re.activityIsOpenAndGoing(activityId),
      code: CmdCode.NormalClothingDirectBuy,
      // A free pack is asked for without a count, whatever count comes in; a paid one sends it
      // along.
      buy: count =>
        NormalClothingProxy.re.requestNormalClothingDirectBuy(activityId, ref.refId, free ? undefined : count),
    });
  }

  /** The same in the gift shop of a furniture lottery. */
  setData2(activityId: string, ref: FurnitureShopRef, _index?: number) {
    this.draw(ref.name, furnitureOffer(activityId, ref));
  }
}
