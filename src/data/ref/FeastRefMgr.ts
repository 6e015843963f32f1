import { refMgr } from './RefMgr';

/** How the scene of an activity looks. */
export const FeastRefMgr = refMgr('FeastRef', ({ by }) => ({ getFeastRefById: by('refId') }));
