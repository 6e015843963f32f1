/*
 * Prepares a player for two screens of the workbench, the list of suits and a single suit. Each
 * step is awaited before the push, since the views read the player's state as they open.
 */
import { eOpenRefId } from '@/data/constants';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { DesignWorkshopMakeView } from './DesignWorkshopMakeView';
import { DesignWorkshopProxy } from './DesignWorkshopProxy';
import { DesignWorkshopView } from './DesignWorkshopView';

const SNOW = 508086;
const MATERIALS = [200067, 200068, 209002];

export const samples: Samples = {
  async workshop(gm) {
    await gm('reach', eOpenRefId.DesignWorkshop);
    for (const item of MATERIALS) await gm('item', item, 40);
    return ViewMgr.it.push(DesignWorkshopView);
  },
  async make(gm) {
    await gm('level', 100);
    const design = DesignWorkshopRefMgr.it.getRef(SNOW)!;
    // Needs a missing piece; once it is made, the view opens on the next.
    await DesignWorkshopProxy.re.sendMake(DesignWorkshopProxy.re.getMissing(design)[0]!);
    return ViewMgr.it.push(DesignWorkshopMakeView, design);
  },
};
