/*
 * Sets up two scenes for the workbench: the blessing after three ads with one tier claimed, and
 * the house ad with a tip in place of its callback.
 */
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Samples } from '@/workbench/play';
import { ADGodBlessProxy } from './ADGodBlessProxy';

export const samples: Samples = {
  async blessing(gm) {
    await gm('level', 30);
    await gm('ads', 3);
    for (let i = 0; i < 3; i++) await ADGodBlessProxy.re.sendAdWatch();
    // Comes after the ads, as a tier needs its count first.
    await ADGodBlessProxy.re.sendAdGetReward(1);
    return openView(async () => (await import('./ADGodBlessMain')).ADGodBlessMain);
  },
  house: () =>
    openView(
      async () => (await import('./HouseAdView')).HouseAdView,
      () => UIHelper.showTips('ok'),
    ),
};
