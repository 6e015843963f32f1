import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';

export const samples: Samples = {
  /** The city opens it by itself. */
  async level(gm) {
    await ViewMgr.it.push(MainCityView);
    await gm('level', 14);
  },
};
