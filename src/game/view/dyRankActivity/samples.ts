/*
 * Provides set-up functions that bring the race screens into a state worth looking at. `hub`
 * prepares the server first and then opens the hub; the samples for detail, reward and shop open
 * theirs at the first race the proxy knows, so a race must have been loaded before.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DyRankActivityDetailDialog } from './DyRankActivityDetailDialog';
import { DyRankActivityNewView } from './DyRankActivityNewView';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import { DyRankActivityRewardView } from './DyRankActivityRewardView';
import { DyRankActivityShopView } from './DyRankActivityShopView';

/**
 * Evaluated when a sample runs; a Map yields its keys in order of insertion.
 */
const first = () => [...DyRankActivityProxy.re.races.keys()][0]!;
const settle = () => new Promise(resolve => setTimeout(resolve, 6000));

export const samples: Samples = {
  async hub(gm) {
    // Residents need a day to get ahead.
    await gm('activity', 'race-money');
    await gm('days', 1);
    await gm('clock', 60 * 22);
    await settle();
    await prosper(gm);
    await gm('item', eCURRENCY_INITIAL_TYPE.DIAMONDS, 3650);
    await ViewMgr.it.push(DyRankActivityNewView);
  },
  detail: () => ViewMgr.it.push(DyRankActivityDetailDialog, first()),
  reward: () => ViewMgr.it.push(DyRankActivityRewardView, first()),
  shop: () => ViewMgr.it.push(DyRankActivityShopView, first()),
  'big-four': () => ViewMgr.it.push(DyRankActivityNewView, eOpenRefId.bigFour2),
};
