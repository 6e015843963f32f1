/*
 * Raises the player to level 30, gives him 60 coloured glaze and opens the shop without a wanted
 * piece.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { ColouredGlazeView } from './ColouredGlazeView';

export const samples: Samples = {
  async shop(gm) {
    await gm('level', 30);
    await gm('item', eCURRENCY_INITIAL_TYPE.COLOURED_GLAZE, 60);
    return ViewMgr.it.push(ColouredGlazeView);
  },
};
