import { prosper } from '@/game/view/industry/samples';
import { CityPage } from '@/game/view/mainCity/CityPage';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';

const go = () => ViewMgr.it.push(MainCityView, { tabIndex: CityPage.home });

export const samples: Samples = {
  beginning: go,
  async grown(gm) {
    await prosper(gm);
    await go();
  },
};
