import { refMgr } from './RefMgr';

/** The scene of the mainline in which a talent is introduced; 0 for those whom it never mentions. */
export const TalentDebutRefMgr = refMgr('TalentDebutRef', ({ by }) => ({ getDebutRef: by('talentRefId') }));
