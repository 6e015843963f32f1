import { refMgr } from './RefMgr';

/** How a home grows, and what each step costs. */
export const HomeLevelRefMgr = refMgr('HomeLevelRef', ({ by }) => ({ getHomeLevelRef: by('level') }));
