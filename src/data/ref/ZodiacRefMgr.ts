import { refMgr } from './RefMgr';

/** The guards of the zodiac. */
export const ZodiacRefMgr = refMgr('ZodiacRef', ({ by, rows }) => ({ getGuard: by('refId'), getRefs: () => rows }));

/** The stars of each guard, which tell its tale one after another. */
export const ZodiacPointRefMgr = refMgr('ZodiacPointRef', ({ by, rows }) => ({
  getPoint: by('zodiacId', 'pointId'),
  getPoints: (zodiacId: number) => rows.filter(row => row.zodiacId === zodiacId),
}));
