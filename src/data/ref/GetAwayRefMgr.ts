import { refMgr } from './RefMgr';

/** Where players can be sent, see GetWayMgr. */
export const GetAwayRefMgr = refMgr('GetAwayRef', ({ by, rows }) => ({
  getGetAwayRefById: by('id'),

  getWayToFunction(fnId: number) {
    return rows.find(({ jumpClass }) => jumpClass === fnId);
  },
}));
