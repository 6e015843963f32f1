import { refMgr } from './RefMgr';

/** The kinds of recruiting: how likely each grade is, and who comes for sure within so many times. */
export const TalentRecruitRefMgr = refMgr('TalentRecruitRef', ({ by }) => ({ getRecruitRef: by('type') }));
