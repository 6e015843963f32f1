/*
 * Sets up states of the clothing activity for the workbench. tasks and the feast samples start an
 * activity through gm, then hand out coupons and spend them before the page opens; exchange, gifts
 * and rank start none and expect one to be there. The steps are awaited one after another, since
 * later ones read what earlier ones brought about.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { NormalClothingMainView } from './NormalClothingMainView';
import { NormalClothingProxy } from './NormalClothingProxy';
import { NormalClothingRankDialog } from './NormalClothingRankDialog';

const page = async (index: number) => {
  await ViewMgr.it.push(NormalClothingMainView);
  // push is awaited first, as the mediator is looked up by name and taken to exist.
  ViewMgr.it.getMediator<NormalClothingMainView>(NormalClothingMainView.NAME)!.ui.tab.selectedIndex = index;
};

/** Spends so many hundred coupons on what the feast is about. */
async function take(gm: Gm, part: number) {
  await gm('item', eCURRENCY_INITIAL_TYPE.NORMAL_CLOTHING_COIN, part * 100);
  const { info, config } = NormalClothingProxy.re.getNormalClothingVO()!;
  // Drops the part before the first underscore and takes the next number: a cost of 7_30_2 would
  // give 30.
  const [item] = config.cost.split('_').slice(1).map(Number);
  // A part of 6 means 600 coupons given and six requests of 10, one after another.
  for (let i = 0; i < part; i++) await NormalClothingProxy.re.requestClothingActivityUse(info.activityId, item!, 10);
}

const feast = (key: string) => async (gm: Gm) => {
  await gm('activity', key);
  await take(gm, 9);
  await page(0);
  // The first nine rounds came before the page; this one goes out while it is open.
  await take(gm, 1);
  const { ui } = ViewMgr.it.getMediator<NormalClothingMainView>(NormalClothingMainView.NAME)!;
  // grow yields pairs of a delay and a step. The steps run off timers, so the sample is over
  // before they run.
  for (const [at, step] of ui.things.grow(5)) setTimeout(step, at);
};

export const samples: Samples = {
  async tasks(gm) {
    await gm('activity', 'spring');
    await prosper(gm);
    await take(gm, 6);
    // These 1260 coupons stay unspent.
    await gm('item', eCURRENCY_INITIAL_TYPE.NORMAL_CLOTHING_COIN, 1260);
    await page(0);
  },
  exchange: () => page(1),
  gifts: () => page(2),
  rank: () => ViewMgr.it.push(NormalClothingRankDialog, NormalClothingProxy.re.getNormalClothingVO()!),
  starry: feast('starry'),
  rose: feast('rose'),
  harbour: feast('harbour'),
  moon: feast('moon'),
  snow: feast('snow'),
  newyear: feast('newyear'),
  lantern: feast('lantern'),
};
