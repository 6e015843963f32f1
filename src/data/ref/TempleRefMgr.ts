import { refMgr } from './RefMgr';

/** The spirits of the house. */
export const TempleRefMgr = refMgr('TempleRef', ({ by, rows }) => ({
  getSpirit: by('refId'),
  getRefs: () => rows,
  /** Who looks after a shop. */
  getKeeper: (shopId: number) => rows.find(({ shops }) => shops.split('|').includes(`${shopId}`)),
}));

/** What they say, and when. */
export const TempleLineRefMgr = refMgr('TempleLineRef', ({ by }) => ({ getLine: by('templeId', 'moment') }));
