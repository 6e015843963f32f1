import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { extensionRenown } from '@/game/view/building/shopIncome';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** Some shop that doesn't wait for its owner to be known better. */
function canGrow() {
  const renown = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.RENOWN);
  return BuildingProxy.re.boughtShops.some(
    ({ refId, level }) => level < BuildingLevelRefMgr.it.topLevel && extensionRenown(refId, level) <= renown,
  );
}

const RULES: Record<string, (missing: number) => boolean> = {
  workersHired: missing => BuildingProxy.re.freeWork >= missing,
  shopExtensions: canGrow,
  talentsStationed: () => BuildingUtil.getShopsWithRoom().length > 0,
  talentTrainings: () => FuncOpenProxy.re.isOpen(eOpenRefId.talentTraining),
};

/** Whether the player can do today what a task asks him for, so many times more. */
export const isPossible = (stat: string, missing: number) => missing <= 0 || (RULES[stat]?.(missing) ?? true);
