/*
 * Prepares two screens for the workbench. Each sample awaits its level and activity commands in
 * turn, so the view is pushed only after both have finished.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { ActivityListDialog } from './ActivityListDialog';
import { DynamicActivityPopView } from './DynamicActivityPopView';

export const samples: Samples = {
  async advertised(gm) {
    await gm('level', 30);
    await gm('activity', 'moon');
    await ViewMgr.it.push(DynamicActivityPopView);
  },
  async list(gm) {
    await gm('level', 60);
    await gm('activity', 'guild-name');
    await ViewMgr.it.push(ActivityListDialog);
  },
};
