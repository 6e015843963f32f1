/*
 * Puts the main city and screens near it into prepared states, keyed by name. A sample opens its
 * view through `enter`, `openView` or a push of its own, and some change the player with `gm` or
 * `prosper` before or after that.
 */
import { NotifyName } from '@/data/NotifyName';
import { openView } from '@/game/view/common/openView';
import { prosper } from '@/game/view/industry/samples';
import { RPMediator } from '@/game/view/redPoint/RPMediator';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { MainCityView } from './MainCityView';

const enter = async () => {
  // The red point mediator is replaced before the city is pushed, so each entry starts with a
  // freshly built one.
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
  async more() {
    await enter();
    return openView(async () => (await import('./MoreView')).MoreView);
  },
  async 'auto-fight'() {
    await enter();
    const { MainLineAutoFightMgr } = await import('@/game/view/mainline/MainLineAutoFightMgr');
    // Just the flag is set and the event sent. `start()` is not called, so no loop runs and no
    // step is taken.
    MainLineAutoFightMgr.it.isRunning = true;
    EventCenter.eventAll(NotifyName.MAINLINE_AUTO);
  },
  async street(gm) {
    await prosper(gm);
    await ViewMgr.it.push(MainCityView, { tabIndex: 1 });
  },
};
