/*
 * Holds the rules for buying furniture, shared by the views that sell it. The small checks read
 * the player's level and IndustryProxy at the moment of the call, so their answers change after a
 * purchase. buyFurniture doesn't repeat them; the caller must have tested them first.
 */
import { CmdCode } from '@gen/net';
import type { BuildingFurnitureRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { IndustryProxy } from './IndustryProxy';

/** Changes the look of the whole room, so the player himself decides when. */
const FLOOR = 3;

/**
 * Only the first item of the cost counts, so a row needs at least one.
 */
export const priceOf = ({ cost }: BuildingFurnitureRef) => ItemUtils.design2itemList(cost)[0]!;

export const isLevelReached = ({ playerLevel }: BuildingFurnitureRef) => GlobalData.player.level >= playerLevel;

/** Each better piece follows on a simpler one. */
export const hasPredecessor = ({ preRefId }: BuildingFurnitureRef) =>
  !preRefId || IndustryProxy.re.isFurnitureUnlock(preRefId);

/**
 * An empty slot gives 0, which matches no piece with a real id.
 */
export const isInUse = ({ refId, slotId }: BuildingFurnitureRef) =>
  IndustryProxy.re.getSlotFurnitureId(slotId) === refId;

export const canBuy = (row: BuildingFurnitureRef) =>
  !IndustryProxy.re.isFurnitureUnlock(row.refId) && isLevelReached(row) && hasPredecessor(row) && priceOf(row).isEnough;

/** Buys furniture whose conditions are met; diamonds are not spent without a question. */
export function buyFurniture(row: BuildingFurnitureRef, target: UIComponent, done: () => void = () => {}) {
  const buy = async () => {
    BeMgr.it.bindCode(target, CmdCode.BuildingFurnitureUnlock);
    // The purchase is awaited, so the piece is placed only after the server has confirmed it. If
    // the request fails by rejecting, the tip, the placing and done are all skipped.
    await IndustryProxy.re.sendBuildingFurnitureUnlock(row.refId);
    UIHelper.showTips(Language.p305);
    // Other pieces go straight into their slot. The reply to this isn't awaited, so done may run
    // before the slot has changed.
    if (row.type !== FLOOR) IndustryProxy.re.sendBuildingFurnitureSet(row.slotId, row.refId);
    done();
  };
  // Other currencies are spent at once; for diamonds, buy is only handed to the confirm window.
  if (priceOf(row).itemRefId !== eCURRENCY_INITIAL_TYPE.DIAMONDS) return buy();
  return UIHelper.showBuyPackConfirmView(Language.p118 + row.name, row.cost, buy);
}
