import { refMgr } from './RefMgr';

/** The city's markets; what a stall earns a minute lies in `rewardLimit`, such as "10~20". */
export const StallAreaRefMgr = refMgr('StallAreaRef', ({ by, rows }) => ({
  getStallAreaRefById: by('refId'),
  getRefs: () => rows,
}));

/** Their streets. */
export const StallStreetRefMgr = refMgr('StallStreetRef', ({ by, rows }) => ({
  getStreetRefById: by('refId'),
  getStreetsOfArea: (areaId: number) => rows.filter(row => row.areaId === areaId),
}));

/** The teams that a player may send. */
export const StallTeamRefMgr = refMgr('StallTeamRef', ({ rows }) => ({
  getAllRefs: () => rows,
}));

/** The places of the market that all towns share, and what their points earn a minute, the best first. */
export const KFStallRefMgr = refMgr('KFStallRef', ({ by, rows }) => ({
  getKFStallRefById: by('refId'),
  getRefs: () => rows,
}));

/** What the keeper says, by the occasion and by his goods; lines without goods fit all. */
export const StallLineRefMgr = refMgr('StallLineRef', ({ rows }) => ({
  getLines: (when: string, wares: string) =>
    rows.filter(row => row.when === when && (!row.wares || row.wares === wares)).map(({ text }) => text),
}));

/** Who walks by, and what he says when he stops, buys or goes on. */
export const StallCustomerRefMgr = refMgr('StallCustomerRef', ({ rows }) => ({ getRefs: () => rows }));
