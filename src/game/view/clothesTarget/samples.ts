/*
 * Opens the target list for a player of level 20 who was given two items and has already sent a
 * claim for target 1.
 */
import { net } from '@gen/net';
import { TaskProxy } from '@/game/view/task/TaskProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { ClothesTargetView } from './ClothesTargetView';

const SUITS = [508036, 508012];

export const samples: Samples = {
  async targets(gm) {
    await gm('level', 20);
    for (const suit of SUITS) await gm('item', suit, 1);
    // Awaited, so the claim is done before the list is sorted.
    await TaskProxy.re.taskReward(net.CmdTaskType.clothesTarget, 1);
    return ViewMgr.it.push(ClothesTargetView);
  },
};
