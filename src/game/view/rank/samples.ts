/*
 * Opens the ranking windows in typical states for the workbench: plain, on a given ranking, on the
 * second tab, and as an activity.
 */
import { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { RankActivityDialog } from './RankActivityDialog';
import { RankMain } from './RankMain';

export const samples: Samples = {
  async main(gm) {
    // The level is raised before the window is pushed, so the page opens for a player of level 20.
    await gm('level', 20);
    return ViewMgr.it.push(RankMain);
  },
  arena: () => ViewMgr.it.push(RankMain, { subArgs: { type: net.CmdRankType.arena } }),
  towns: () => ViewMgr.it.push(RankMain, { tabIndex: 1 }),
  // The end lies one day after the server's present time, so the countdown is running whenever the
  // sample is opened.
  activity: () =>
    ViewMgr.it.push(RankActivityDialog, [net.CmdRankType.power, TimerUtils.serverTime + TimerUtils.oneDayMilliseconds]),
};
