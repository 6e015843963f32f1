/*
 * Registers a workbench sample that opens the main city, switches the guide on, starts it and
 * waits 2.3 seconds before it resolves.
 */
import { GameConfig } from '@/data/GameConfig';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GuideNewProxy } from './GuideNewProxy';

export const samples: Samples = {
  async 'first-shop'() {
    await ViewMgr.it.push(MainCityView);
    GameConfig.enableGuide = true;
    GuideNewProxy.re.start();
    await new Promise(resolve => setTimeout(resolve, 2300));
  },
};
