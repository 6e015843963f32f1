/*
 * Decides which shops carry a badge for buying, extending or staffing. IndustryFn picks at most
 * one shop for each kind and then goes through all shops, switching each badge on or off. The
 * paths in RPIndustryPath are built from the shop's id, so a control finds its badge by the same
 * functions that set it. IndustryCtrl ties the check to the messages that can change its result.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import type { IndustryInfoVO } from '@/game/view/building/IndustryInfoVO';
import { extensionCost } from '@/game/view/building/shopIncome';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { MAIN_INDUSTRE_APPOINTMENT_BUILDING_EXTENSION, MAIN_INDUSTRE_BUILDING_EXTENSION } = RPPath;
/**
 * Each shop has its own node below the industry entry, and its three badges hang under that node.
 */
const shopPath = (refId: number) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.industry), refId);

/** Badges of the controls of one shop. */
export const RPIndustryPath = {
  buy: (refId: number) => RPPathMgr.p2(shopPath(refId), MAIN_INDUSTRE_BUILDING_EXTENSION),
  extension: (refId: number) => RPPathMgr.p2(shopPath(refId), RPPath.MAIN_INDUSTRE_ONE_BUILDING_EXTENSION),
  appointment: (refId: number) => RPPathMgr.p2(shopPath(refId), MAIN_INDUSTRE_APPOINTMENT_BUILDING_EXTENSION),
};

/**
 * What the next extension costs from the level the shop has now.
 */
const priceOfLevel = ({ refId, level }: IndustryInfoVO) => extensionCost(refId, level);

const canExtend = (shop: IndustryInfoVO) => shop.isBought && BuildingUtil.getExtensions(shop) > 0;

class IndustryFn extends RPBaseFn {
  protected onCheck() {
    const shops = BuildingProxy.re.industryInfoVOs;
    // One badge of a kind guides, eight of them don't.
    const dearest = shops.findLast(shop => shop.isBuyable && ItemUtils.isCostEnough(shop.ref.cost));
    // The filter makes a new array, so sorting doesn't disturb the order of the shared list. With
    // costs of 300 and 120 the shop at 120 gets the badge; at equal costs the earlier shop wins.
    const [cheapest] = shops.filter(canExtend).sort((a, b) => priceOfLevel(a) - priceOfLevel(b));
    const roomy = BuildingUtil.getBestShopWithRoom();
    // Every shop is toggled, also to off, so a badge disappears from a shop that is no longer the
    // choice. If no shop qualifies, the choice is undefined and equals none of them.
    for (const shop of shops) {
      this.toggle(shop === dearest, RPIndustryPath.buy(shop.refId));
      this.toggle(shop === cheapest, RPIndustryPath.extension(shop.refId));
      // Compares objects and not ids, so the helper has to return an entry of this same list.
      this.toggle(shop === roomy, RPIndustryPath.appointment(shop.refId));
    }
    return true;
  }
}

/** Badges of the shops: one to buy, one that can grow, somebody who could work there. */
class IndustryCtrl extends RPBaseCtrl {
  protected readonly fn = new IndustryFn(this, eOpenRefId.industry);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.UnlockIndustry,
    CmdCode.BuildingLevelUp,
    CmdCode.IndustryTalentOpera,
    CmdCode.IndustryInfoBc,
    CmdCode.IndustryInfoCanUnlockBc,
  ];
}

export const industryCtrl = new IndustryCtrl();
