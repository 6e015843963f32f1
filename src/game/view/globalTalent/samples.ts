/*
 * Scenes of this feature for the workbench. Each one brings the player into the state it needs, by
 * GM commands or by the proxy's own requests, and then returns the view to look at.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GlobalTalentBuyGift } from './GlobalTalentBuyGift';
import { GlobalTalentCityView } from './GlobalTalentCityView';
import { GlobalTalentEffectView } from './GlobalTalentEffectView';
import { GlobalTalentFollowDialog } from './GlobalTalentFollowDialog';
import { GlobalTalentGiveGiftDialog } from './GlobalTalentGiveGiftDialog';
import { GlobalTalentProxy } from './GlobalTalentProxy';
import { GlobalTalentView } from './GlobalTalentView';

const FRIEND = 300101;

export const samples: Samples = {
  async cities(gm) {
    await gm('level', 40);
    await gm('item', Item.POSTCARD, 30);
    return ViewMgr.it.push(GlobalTalentView);
  },
  city: () => ViewMgr.it.push(GlobalTalentCityView, 2),
  async friend() {
    // Two visits add 2 × 10 intimacy, so the dialog has some progress to show.
    await GlobalTalentProxy.re.sendGlobalTalentGift(FRIEND);
    await GlobalTalentProxy.re.sendGlobalTalentGift(FRIEND);
    return ViewMgr.it.push(GlobalTalentGiveGiftDialog, [FRIEND]);
  },
  buy: () => ViewMgr.it.push(GlobalTalentBuyGift, FRIEND),
  nobody: () => ViewMgr.it.push(GlobalTalentFollowDialog),
  async followed() {
    // Awaited one by one, so the dialog opens after all three are followed.
    for (const refId of [FRIEND, 300001, 300019]) await GlobalTalentProxy.re.sendFocus(refId, true);
    return ViewMgr.it.push(GlobalTalentFollowDialog);
  },
  async risen() {
    // Seven walks give 21, one more than a city of level 1 needs to rise. The view is fetched and
    // not pushed, because the rise itself opens it.
    for (let walk = 0; walk < 7; walk++) await GlobalTalentProxy.re.sendOpera(4);
    return ViewMgr.it.getMediator(GlobalTalentEffectView.NAME);
  },
};
