/*
 * Turns a row of the gift shop into the offer that the common shelves show and sell. What is left
 * is the limit less what was bought, and not below 0: a limit of 3 with 3 bought leaves 0. The
 * numbers are those of the moment, so a purchase needs a new offer.
 */
import { CmdCode } from '@gen/net';
import { IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { Offer } from '@/game/view/dynamicActivity/offers';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import { type FurnitureShopRef, PACKAGES } from './furnitureRules';

/** How a row of the gift shop stands on its shelf. */
export const furnitureOffer = (activityId: string, ref: FurnitureShopRef): Offer => ({
  ...ref,
  left: Math.max(ref.limit - FurnitureLotteryProxy.re.getFurnitureLotteryVO().getBuyCount(activityId, ref.refId), 0),
  limitType: ref.resetType ?? IN_ALL,
  isOver: !DynamicActivityProxy.re.activityIsOpenAndGoing(activityId),
  code: CmdCode.FurnitureLotteryBuy,
  // Packages are sent without a count, whatever number the shelf passes on.
  buy: count =>
    FurnitureLotteryProxy.re.sendFurnitureLotteryBuy(activityId, ref.refId, ref.type === PACKAGES ? undefined : count),
});
