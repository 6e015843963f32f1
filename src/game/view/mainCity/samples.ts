import { openView } from '@/game/view/common/openView';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { MainCityView } from './MainCityView';

const enter = async () => {
  await ViewMgr.it.push(MainCityView);
};

export const samples: Samples = {
  rename: () => openView(async () => (await import('./ChangeNameView')).ChangeNameView),
  beginning: enter,
  async grown(gm) {
    await prosper(gm);
    await enter();
  },
};
