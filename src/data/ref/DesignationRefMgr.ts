import { refMgr } from './RefMgr';

/** Titles that players wear beside their names. */
export const DesignationRefMgr = refMgr('DesignationRef', ({ by, rows }) => ({
  getDesignationRefById: by('designationRefId'),
  getRefs: () => rows,
}));
