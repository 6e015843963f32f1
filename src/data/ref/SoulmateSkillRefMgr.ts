import { refMgr } from './RefMgr';

/** What soulmates do for the shops. */
export const SoulmateSkillRefMgr = refMgr('SoulmateSkillRef', ({ by, rows }) => ({
  getSkillRef: by('refId'),
  getSkillsOf: (soulmateRefId: number) => rows.filter(row => row.soulmateRefId === soulmateRefId),
}));
