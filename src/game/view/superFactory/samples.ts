/*
 * Opens the views of the factory in chosen situations for the workbench. Some samples only push a
 * view with its arguments, while beginning and busy first bring the player into shape by gm
 * commands and requests, which have to finish in order.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { bestRaiders, bestTravellers } from './crews';
import { SuperFactoryDispatchDialog } from './SuperFactoryDispatchDialog';
import { SuperFactoryItemDialog } from './SuperFactoryItemDialog';
import { SuperFactoryNewView } from './SuperFactoryNewView';
import { SuperFactoryPlunderDialog } from './SuperFactoryPlunderDialog';
import { SuperFactoryPlunderDispatchDialog } from './SuperFactoryPlunderDispatchDialog';
import { SuperFactoryPlunderInfoDialog } from './SuperFactoryPlunderInfoDialog';
import { SuperFactoryProductionDialog } from './SuperFactoryProductionDialog';
import { SuperFactoryProxy } from './SuperFactoryProxy';

/**
 * The travellers are picked anew at each call, because people who are on one trip cannot start
 * another.
 */
const start = (refId: number, productId: number) => SuperFactoryProxy.re.sendStart(refId, bestTravellers(), productId);

export const samples: Samples = {
  async beginning(gm) {
    await gm('reach', eOpenRefId.supper);
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 3650);
    return ViewMgr.it.push(SuperFactoryNewView);
  },
  production: () => ViewMgr.it.push(SuperFactoryProductionDialog, 1),
  // One traveller is left out, so the dialog opens with a place to fill.
  dispatch: () => ViewMgr.it.push(SuperFactoryDispatchDialog, [bestTravellers().slice(1), () => {}]),
  async busy(gm) {
    await gm('level', 118);
    // The level comes first, so that this answer already holds the workshops it opens.
    await SuperFactoryProxy.re.sendInfo();
    await start(2, 1);
    // The clock moves between the two starts, so the trips are at different points when the view
    // opens.
    await gm('clock', 181);
    await start(1, 3);
    return ViewMgr.it.push(SuperFactoryNewView);
  },
  trip: () => ViewMgr.it.push(SuperFactoryItemDialog, 1),
  robbed: () => ViewMgr.it.push(SuperFactoryPlunderInfoDialog, [{ refId: 0, plunderName: ['云上小掌柜', '账房阿温'] }]),
  road: () => ViewMgr.it.push(SuperFactoryPlunderDialog),
  raiders: () => ViewMgr.it.push(SuperFactoryPlunderDispatchDialog, [bestRaiders(), () => {}]),
};
