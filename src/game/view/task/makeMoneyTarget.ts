import type { DollarRewardRef } from '@gen/refs';
import { TaskProxy } from './TaskProxy';

/** Targets are claimed in their order; after the last one there is no next. */
export const isClaimed = ({ refId }: DollarRewardRef) => {
  const next = TaskProxy.re.getMoneyTask();
  return !next || refId < next;
};

export const isReached = ({ need }: DollarRewardRef) => TaskProxy.re.getMoneyProgress() >= need;

export const isClaimable = (target: DollarRewardRef) =>
  target.refId === TaskProxy.re.getMoneyTask() && isReached(target);
