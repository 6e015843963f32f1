import { openView } from '@/game/view/common/openView';
import { prosper } from '@/game/view/industry/samples';
import { RPMediator } from '@/game/view/redPoint/RPMediator';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { MainCityView } from './MainCityView';

const enter = async () => {
  AppFacade.it.removeMediator(RPMediator.NAME);
  AppFacade.it.registerMediator(new RPMediator());
  await ViewMgr.it.push(MainCityView);
};

export const samples: Samples = {
  rename: () => openView(async () => (await import('./ChangeNameView')).ChangeNameView),
  beginning: enter,
  async 'function-opened'(gm) {
    await enter();
    await gm('level', 3);
  },
  async grown(gm) {
    await prosper(gm);
    await enter();
  },
  async street(gm) {
    await prosper(gm);
    await ViewMgr.it.push(MainCityView, { tabIndex: 1 });
  },
};
