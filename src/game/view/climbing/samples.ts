/*
 * Brings the climbing view up at two stages of the climb. The halfway sample starts no activity
 * itself and needs one that is already running.
 */
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { ClimbingMainView } from './ClimbingMainView';
import { ClimbingProxy } from './ClimbingProxy';

const climb = async (ledges: number) => {
  const { activityId } = ClimbingProxy.re.getClimbingVO()!.info;
  for (let i = 0; i < ledges; i++) await ClimbingProxy.re.sendPass(activityId);
};

export const samples: Samples = {
  async foot(gm) {
    await gm('reach', ClimbingMainView.fnId);
    await gm('activity', 'climbing');
    await ViewMgr.it.push(ClimbingMainView);
  },
  async halfway(gm) {
    // Three ledges are a day's limit, so seven take 3 + 3 + 1 with a new day between.
    await climb(3);
    await gm('days', 1);
    await climb(3);
    await gm('days', 1);
    await climb(1);
    await ViewMgr.it.push(ClimbingMainView);
  },
};
