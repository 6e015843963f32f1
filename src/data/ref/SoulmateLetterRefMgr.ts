import { refMgr } from './RefMgr';

/** What soulmates write, each at a level of intimacy. Its lines stand in the dialogue tables under the same number. */
export const SoulmateLetterRefMgr = refMgr('SoulmateLetterRef', ({ by, rows }) => ({
  getLetterRef: by('refId'),
  getLettersOf: (soulmateRefId: number) => rows.filter(row => row.soulmateRefId === soulmateRefId),
}));
