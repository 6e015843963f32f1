import { refMgr } from './RefMgr';

/** What an actor can look back on. */
export const BuildingStarRecordRefMgr = refMgr('BuildingStarRecordRef', ({ rows }) => ({ getRefs: () => rows }));
