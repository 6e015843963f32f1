/*
 * Opens the main window of a bought shop, or the purchase window of one that is not bought,
 * handing both the shop's id and the wanted part.
 */
import { openView } from '@/game/view/common/openView';
import type { IndustryPart } from '@/game/view/industry/IndustryPart';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import { wish } from '@/qj/util/wish';
import { BuildingProxy } from './BuildingProxy';

/** Goes into a shop, or to where it is bought. `part` opens what the player came for. */
export function openShop(buildingRefId: number, target?: UIComponent, part: IndustryPart | '' = '') {
  // A shop without an info entry gives undefined and is treated as not bought.
  const isBought = BuildingProxy.re.getIndustryInfoVO(buildingRefId)?.isBought;
  // The name bound here must be that of the window opened below, so both choices hang on the same
  // isBought.
  if (target) BeMgr.it.bindView(isBought ? 'IndustryMain' : 'BuildingBuildlDialog', BeTransVO.create(target));
  return wish(() =>
    isBought
      ? openView(async () => (await import('@/game/view/industry/IndustryMain')).IndustryMain, [buildingRefId, part])
      : openView(async () => (await import('./BuildingBuildlDialog')).BuildingBuildlDialog, [buildingRefId, part]),
  );
}
