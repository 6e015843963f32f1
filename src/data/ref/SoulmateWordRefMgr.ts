import { refMgr } from './RefMgr';

/** What soulmates say: when one looks in, for a greeting, a gift, and while playing. */
export const SoulmateWordRefMgr = refMgr('SoulmateWordRef', ({ rows }) => ({
  getWords: (soulmateRefId: number, occasion: string) =>
    rows.filter(row => row.soulmateRefId === soulmateRefId && row.occasion === occasion),
}));
