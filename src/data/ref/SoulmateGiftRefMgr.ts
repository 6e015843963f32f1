import type { SoulmateGiftRef } from '@gen/refs';
import { refMgr } from './RefMgr';

/** What can be given to soulmates. */
export const SoulmateGiftRefMgr = refMgr('SoulmateGiftRef', ({ by, rows }) => ({
  getGiftRef: by('refId'),
  getRefs: () => rows,
}));

/** How much closer a gift brings somebody. */
export const intimacyOf = ({ dearestOf, dearestIntimacy, intimacy }: SoulmateGiftRef, soulmateRefId: number) =>
  dearestOf === soulmateRefId ? dearestIntimacy : intimacy;
