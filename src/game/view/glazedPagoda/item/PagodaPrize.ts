/*
 * Places one floor's prize beside the tower and lets it be taken once its goal is achieved.
 */
import { net } from '@gen/net';
import { PagodaPrizeUI } from '@gen/ui/glazedPagoda/item/PagodaPrizeUI';
import { ownPrize } from '@/game/view/draw/ownPrize';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { FLOORS } from './PagodaTower';

const [LEFT, RIGHT] = [32, 626];
const ABOVE_FLOOR = 58;

/** What waits on a floor; floors have theirs on the right and on the left in turn. */
export class PagodaPrize extends PagodaPrizeUI {
  constructor(index: number) {
    super();
    // The index counts from 0 at the ground: index 0 stands at x 626, y 811 - 58 = 753, and index
    // 1 at x 32, y 651.
    this.position.set(index % 2 ? LEFT : RIGHT, FLOORS[index]!.y - ABOVE_FLOOR);
  }

  show({ ref, state }: Goal, take: () => void) {
    const isReady = state === net.TaskState.Achieved;
    this.box.setData(ownPrize(ref.reward));
    // While the prize is ready a tap is for claiming it, so the tips are off.
    this.box.showTipsEnable = !isReady;
    if (isReady) this.box.onClick(take);
    this.imgTaken.visible = state === net.TaskState.Finished;
    RPMgr.setIcon(isReady, this);
  }
}
