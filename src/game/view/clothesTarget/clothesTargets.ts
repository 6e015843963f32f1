/*
 * Joins the suit targets of the ref table with the player's tasks, and answers from the task state
 * how they are ordered, which can be claimed and whether any is left. Nothing is cached, so each
 * call sees the present state.
 */
import { net } from '@gen/net';
import type { ClothesTargetRef } from '@gen/refs';
import { ClothesTargetRefMgr } from '@/data/ref/ClothesTargetRefMgr';
import { claimOrder } from '@/game/view/common/claims';
import { TaskProxy } from '@/game/view/task/TaskProxy';

const { Achieved, Finished } = net.TaskState;

export const targetTask = ({ id }: ClothesTargetRef) => TaskProxy.re.getTaskInfo(net.CmdTaskType.clothesTarget, id);
/**
 * Undefined without a task: such a target is not ready, yet still counts for hasTarget().
 */
const stateOf = (target: ClothesTargetRef) => targetTask(target)?.state;

/** Those to claim first, those claimed last. */
export const sortedTargets = () =>
  [...ClothesTargetRefMgr.it.getRefs()].sort((a, b) => claimOrder(stateOf(a)) - claimOrder(stateOf(b)));

export const readyTargets = () => ClothesTargetRefMgr.it.getRefs().filter(target => stateOf(target) === Achieved);

/** Some target is still worth something. */
export const hasTarget = () => ClothesTargetRefMgr.it.getRefs().some(target => stateOf(target) !== Finished);
