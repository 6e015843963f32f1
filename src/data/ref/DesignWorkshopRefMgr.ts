import { refMgr } from './RefMgr';

/** The suits that the workshop makes, by their ids, and what a piece of each takes. */
export const DesignWorkshopRefMgr = refMgr('DesignWorkshopRef', ({ by, rows }) => ({
  getRef: by('refId'),

  getRefs: () => rows,
}));
