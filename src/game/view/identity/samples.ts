import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { IdentityPromoteDialog } from './IdentityPromoteDialog';

export const samples: Samples = {
  async level(gm) {
    await gm('level', 14);
    await ViewMgr.it.push(IdentityPromoteDialog);
  },
};
