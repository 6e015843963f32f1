import { CmdCode } from '@gen/net';
import { IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { OfferRow } from '@/game/view/dynamicActivity/item/OfferRow';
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
      buy: count =>
        NormalClothingProxy.re.requestNormalClothingDirectBuy(activityId, ref.refId, free ? undefined : count),
    });
  }
}
