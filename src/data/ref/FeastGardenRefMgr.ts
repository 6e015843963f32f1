import { refMgr } from './RefMgr';

/** What troubles the flower feast. */
export const FeastBossRefMgr = refMgr('FeastBossRef', ({ rows }) => ({
  getTrouble: (number: number) => rows[Math.max(number, 0) % rows.length]!,
}));

/** What happens at its tables. */
export const FeastEventRefMgr = refMgr('FeastEventRef', ({ by, rows }) => ({
  getEvent: by('refId'),
  getRefs: () => rows,
}));

/** Where one looks for what the soup lacks. */
export const FeastPlaceRefMgr = refMgr('FeastPlaceRef', ({ by, rows }) => ({
  getPlace: by('refId'),
  getRefs: () => rows,
}));

/** What is said there, and of dishes that went astray. */
export const FeastWordRefMgr = refMgr('FeastWordRef', ({ by, rows }) => ({
  getWord: by('refId'),
  getWords: (kind: string) => rows.filter(row => row.kind === kind),
}));
