/*
 * Sets up a player with `gm` commands and opens each pavilion in a state worth looking at.
 */
import { eOpenRefId } from '@/data/constants';
import { BuildingStarNewProxy } from '@/game/view/buildingNewStar/BuildingStarNewProxy';
import { DyRankActivityNewView } from '@/game/view/dyRankActivity/DyRankActivityNewView';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DreamMainNewView } from './DreamMainNewView';

const GLAZE = 200099;

export const samples: Samples = {
  async pavilion(gm) {
    await gm('level', 30);
    await gm('item', GLAZE, 60);
    return ViewMgr.it.push(DyRankActivityNewView, eOpenRefId.colouredGlaze);
  },
  async besideTheTheatre(gm) {
    await gm('reach', eOpenRefId.BuildingStar);
    // Awaited before the view opens, because it looks for the drama's data just once, in
    // `onInitUI`.
    await BuildingStarNewProxy.re.sendMain();
    ViewMgr.it.popAll();
    return ViewMgr.it.push(DreamMainNewView);
  },
};
