import type { LimitGiftRef } from '@gen/refs';
import { refMgr } from './RefMgr';

export interface LimitGiftRow extends Omit<LimitGiftRef, 'custom'> {
  /** The trigger: its kind, and the main task's kind or the item. */
  custom: number[];
}

export enum GiftTrigger {
  mainTask = 8,
  itemShort = 9,
}

/** Packages that are offered for a while to whom something is missing. */
export const LimitGiftRefMgr = refMgr('LimitGiftRef', ({ rows }) => {
  const gifts: readonly LimitGiftRow[] = rows.map(row => ({ ...row, custom: row.custom.split('_').map(Number) }));
  return {
    getLimitGiftRefs: () => gifts,
    getLimitGiftRefById: (refId: number) => gifts.find(row => row.refId === refId),
    /** Items of which one may be short. */
    notEnoughItemRefId: gifts.flatMap(({ custom: [kind, item] }) => (kind === GiftTrigger.itemShort ? [item!] : [])),
  };
});
