/*
 * Prepares states of the home for the workbench and opens the window that shows them. `grown`
 * changes the player on the server by `gm` commands first, then asks for farm and home again and
 * only then opens the page. The other entries open their window at once, except `liked`, which
 * needs the ranking before it knows whom to visit.
 */
import { net } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { prosper } from '@/game/view/industry/samples';
import { CityPage } from '@/game/view/mainCity/CityPage';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { HomeLevelDialog } from './HomeLevelDialog';
import { HomeNameDialog } from './HomeNameDialog';
import { HomeVisitDialog } from './HomeVisitDialog';
import { OtherHomeView } from './OtherHomeView';

const FOX = 2400013;
const RABBIT = 2400002;
const PUMPKIN_COACH = 400017;

const go = () => ViewMgr.it.push(MainCityView, { tabIndex: CityPage.home });
const visit = async (targetId?: number) => ViewMgr.it.push(OtherHomeView, targetId);

export const samples: Samples = {
  beginning: go,
  async grown(gm) {
    await prosper(gm);
    await gm('reach', eOpenRefId.DesignWorkshop);
    for (const id of [FOX, RABBIT]) await gm('item', id, 1);
    await gm('item', PUMPKIN_COACH, 1);
    await gm('soulmate', 1, 0);
    for (const id of [Item.HOME_LEVEL_UP_COST, Item.OLD_CITY_ITEM1, Item.OLD_CITY_ITEM2]) await gm('item', id, 9);
    // The commands above changed things on the server; these two requests bring farm and home up
    // to date before the page is opened.
    await FarmProxy.re.cmdFarmInfoReqMsg();
    await FarmProxy.re.home.request();
    await go();
  },
  extend: () => ViewMgr.it.push(HomeLevelDialog),
  name: () => ViewMgr.it.push(HomeNameDialog),
  // Somebody with a prank before his door.
  other: () => visit(),
  async liked() {
    // `getRanks` is read right after this reply, and the first entry is taken without a check, so
    // the ranking must hold at least one home.
    await RankProxy.re.send2203(net.CmdRankType.homeLike);
    return visit(RankProxy.re.getRanks(net.CmdRankType.homeLike)[0]!.getPlayerId());
  },
  visits: () => ViewMgr.it.push(HomeVisitDialog),
};
