/*
 * Scenes for the workbench: they open the industry window or the cat's unlock window, two of them
 * after gm commands have prepared the player.
 */
import { IndustryMain } from '@/game/view/industry/IndustryMain';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { LuckyCatProxy } from './LuckyCatProxy';
import { LuckyCatUnlock } from './LuckyCatUnlock';

export const samples: Samples = {
  async away(gm) {
    await prosper(gm);
    await gm('level', 60);
    await ViewMgr.it.push(IndustryMain, [1, '']);
  },
  unlock: () => ViewMgr.it.push(LuckyCatUnlock),
  async shop(gm) {
    await gm('pay', 521);
    // Awaited, so the window opens only after the touch has settled.
    await LuckyCatProxy.re.sendTouch();
    await ViewMgr.it.push(IndustryMain, [1, '']);
  },
  owned: () => ViewMgr.it.push(LuckyCatUnlock),
};
