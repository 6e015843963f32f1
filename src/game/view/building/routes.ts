// 店铺, all shops of the city

import { CmdCode } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openInCity, openView } from '@/game/view/common/openView';
import { IndustryPart } from '@/game/view/industry/IndustryPart';
import { IndustryProxy } from '@/game/view/industry/IndustryProxy';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { BuildingProxy } from './BuildingProxy';
import { isIncomeNews, wasAwayForLong } from './offlineIncome';
import { openShop } from './openShop';
import { extensionRenown } from './shopIncome';

const SHOPS = 8;
const FIRST_SHOP = 1;

/** The bought shop that has least of something; the first shop of all before one is bought. */
function leastShop(amount: (shop: BuildingProxy['boughtShops'][number]) => number) {
  const shops = BuildingProxy.re.boughtShops;
  return shops.reduce((least, shop) => (amount(shop) < amount(least) ? shop : least), shops[0]!)?.refId ?? FIRST_SHOP;
}

const furnitureIn = (shop: number) =>
  BuildingFurnitureRefMgr.it.getRefsOfBuilding(shop).filter(({ refId }) => IndustryProxy.re.isFurnitureUnlock(refId))
    .length;

const byWorkers = () => leastShop(({ workerNum }) => workerNum);
/** The one that asks for the least renown: others may have to wait for theirs. */
const byRenown = () =>
  leastShop(({ refId, level }) =>
    level < BuildingLevelRefMgr.it.topLevel ? extensionRenown(refId, level) : Number.POSITIVE_INFINITY,
  );
const go = (way: Way, shop: () => number, part?: IndustryPart) =>
  GetWayMgr.it.register(way, (_, event) => openShop(shop(), event?.target, part));

for (let shop = 0; shop < SHOPS; shop++) go(Way.BUILDING_1 + shop, () => FIRST_SHOP + shop);
go(Way.BUILDING, byWorkers);
go(Way.Building_Detail_By_Less_Worker, byWorkers);
go(Way.BUILDING_EXTENSION, byRenown, IndustryPart.extension);
go(Way.BUILDING_FURNITURE, () => leastShop(({ refId }) => furnitureIn(refId)), IndustryPart.decorate);
go(Way.BUILDING_SEND, () => leastShop(({ stationed }) => stationed.length), IndustryPart.appointment);

// Each level of the player brings places for workers, and extensions bring levels.
GetWayMgr.it.register(Way.BUILDING_RECRUIT, (_, event) =>
  BuildingProxy.re.freeWork || !BuildingProxy.re.boughtShops.length
    ? openShop(byWorkers(), event?.target)
    : openShop(byRenown(), event?.target, IndustryPart.extension),
);

GetWayMgr.it.register(Way.EARNINGS, () =>
  openView(async () => (await import('./BuildingMakeMoneyDialog')).BuildingMakeMoneyDialog),
);
GetWayMgr.it.register(Way.MARKETING_VIEW, () =>
  openView(async () => (await import('./ActivityDialog')).ActivityDialog),
);

const loadIncome = async () => (await import('./OfflineRewardView')).OfflineRewardView;
OffLineUtils.join(eLoginPopup.longAbsence, { isDue: wasAwayForLong, load: loadIncome });
OffLineUtils.join(eLoginPopup.offlineReward, { isDue: isIncomeNews, load: loadIncome });

/** Tells of a shop that can be bought now, as soon as the player is back in the city. */
class ShopReadyCmd extends BaseCommand {
  execute(notification: Notification) {
    const { buildingRefId } = notification.getBody<{ buildingRefId: number }>();
    openInCity(async () => (await import('./BuildingPopupView')).BuildingPopupView, buildingRefId);
  }
}
AppFacade.it.registerCommand(CmdCode.IndustryInfoCanUnlockBc, ShopReadyCmd);
