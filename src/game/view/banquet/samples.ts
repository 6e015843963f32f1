/*
 * Sets up two scenes for the workbench: the hall after sixteen days of play, and the dialog of the
 * first winner, which needs winners already loaded in BanquetProxy.
 */
import { eOpenRefId } from '@/data/constants';
import { DyRankActivityNewView } from '@/game/view/dyRankActivity/DyRankActivityNewView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { BanquetDialog } from './BanquetDialog';
import { BanquetProxy } from './BanquetProxy';

export const samples: Samples = {
  async hall(gm) {
    await gm('level', 30);
    // Each day is awaited, so sixteen changes of day run in order.
    for (let i = 0; i < 16; i++) await gm('days', 1);
    await gm('clock', 60 * 12);
    await BanquetProxy.re.sendBanquetInfo();
    await ViewMgr.it.push(DyRankActivityNewView, eOpenRefId.rankActivityBanner);
  },
  winner() {
    const { index, playerName: name, prestige, clothingRefId } = BanquetProxy.re.winners[0]!;
    return ViewMgr.it.push(BanquetDialog, { index, name, prestige, clothingRefId });
  },
};
