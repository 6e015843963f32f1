/*
 * Sets up a race and opens its view and dialogs for the workbench. The race sample brings the
 * activity about, buys something and fetches the race. The dialog samples only look up the id by
 * WAY, so they need an activity that is already there. The over sample moves three days on and
 * opens the view again.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { idOfWay } from '@/game/view/dynamicActivity/openActivity';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { KfLimitRankProxy } from './KfLimitRankProxy';
import { KfLimitTimeConsumeRankRewardDialog } from './KfLimitTimeConsumeRankRewardDialog';
import { KfLimitTimeConsumeRankView } from './KfLimitTimeConsumeRankView';
import { KfLimitTimeConsumeServerListDialog } from './KfLimitTimeConsumeServerListDialog';
import { KfLimitTimeConsumeServerRankDialog } from './KfLimitTimeConsumeServerRankDialog';
import { KfLimitTimeConsumeShopDialog } from './KfLimitTimeConsumeShopDialog';

const WAY = 170;
const MELON = 208073;
const SALTY = 104;

export const samples: Samples = {
  async race(gm) {
    await gm('reach', eOpenRefId.kfLimitRank1);
    await gm('activity', 'consume-towns-1');
    await gm('clock', 60 * 20);
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 5000);
    await KfLimitRankProxy.re.sendKfLimitRankBuy(idOfWay(WAY)!, MELON, 2);
    // Fetched after the purchase and before the view opens, so that the view does not start from
    // figures older than the purchase.
    await RaceProxy.re.send(idOfWay(WAY)!);
    return ViewMgr.it.push(KfLimitTimeConsumeRankView, idOfWay(WAY)!);
  },
  gifts: () => ViewMgr.it.push(KfLimitTimeConsumeShopDialog, idOfWay(WAY)!),
  towns: () => ViewMgr.it.push(KfLimitTimeConsumeServerRankDialog, idOfWay(WAY)!),
  town: () =>
    ViewMgr.it.push(KfLimitTimeConsumeServerListDialog, { race: { activityId: idOfWay(WAY)! }, serverId: SALTY }),
  rewards: () => ViewMgr.it.push(KfLimitTimeConsumeRankRewardDialog, idOfWay(WAY)!),
  async over(gm) {
    // Open windows are closed before the days pass, and the race is fetched again before the view
    // is opened anew.
    ViewMgr.it.popAll();
    await gm('days', 3);
    await RaceProxy.re.send(idOfWay(WAY)!);
    return ViewMgr.it.push(KfLimitTimeConsumeRankView, idOfWay(WAY)!);
  },
  claim: () => ViewMgr.it.push(KfLimitTimeConsumeRankRewardDialog, idOfWay(WAY)!),
};
