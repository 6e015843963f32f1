import { eOpenRefId } from '@/data/constants';
import { DyRankActivityNewView } from '@/game/view/dyRankActivity/DyRankActivityNewView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';

const GLAZE = 200099;

export const samples: Samples = {
  async pavilion(gm) {
    await gm('level', 30);
    await gm('item', GLAZE, 60);
    return ViewMgr.it.push(DyRankActivityNewView, eOpenRefId.colouredGlaze);
  },
};
