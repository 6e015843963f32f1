import type { InvestmentRef } from '@gen/refs';
import { TASK_TYPE } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';

/** How far a project is. */
export enum eState {
  notAccepted = 1,
  /** In progress: there is one at most. */
  developing,
  endOfProject,
  /** On sale; its reward waits to be collected. */
  listing,
  /** Gone to whoever bought it. */
  sold,
}

/** To whom a product is offered for a listing together. */
export enum elistType {
  Friend = 1,
  Guild,
  World,
}

/** The progress that one step takes, and all of them. */
export const STEP = 100;
export const STEPS = 4;
export const WHOLE = STEP * STEPS;

export const ORDERS = [1, 2, 3, 4, 5];
export const LIST_TYPES = [elistType.Friend, elistType.Guild, elistType.World];

/** How the town takes a product, from the first sale to the best. */
export const SALES = ['开张大吉', '街坊叫好', '供不应求', '一抢而空'];

/** The step at which a project is, from 0 on. */
export const stepOf = (progress: number) => Math.min(Math.floor(progress / STEP), STEPS - 1);

/** What a cell says of one order: its parts stand in the sequence of the orders. */
export const partOf = (cell: string, order: number) => cell.split('#')[order - 1] ?? '';

/** A product brings more beside that of a friend. */
export const friendFactor = (isWithFriend: boolean) =>
  isWithFriend ? 1 + Number(ConstantRefMgr.it.getConstantRefById('investmentFriendBuff')!.value) / 10_000 : 1;

/** What must have been developed before a kind is offered; nothing for most. */
export function conditionOf({ unlock }: Pick<InvestmentRef, 'unlock'>) {
  if (!unlock) return undefined;
  const [type, target, condition] = unlock.split('_');
  return { type: type!, target: Number(target), condition: Number(condition) };
}

/** `countOf` tells how many of a kind there were. */
export function isUnlocked(ref: Pick<InvestmentRef, 'unlock'>, countOf: (refId: number) => number, total: number) {
  const condition = conditionOf(ref);
  if (!condition) return true;
  const { type, target } = condition;
  return (type === TASK_TYPE.listingInvestment ? total : countOf(condition.condition)) >= target;
}
