import { refMgr } from './RefMgr';

/** What the seasons of the fashion competition ask for, in turn. */
export const FashionThemeRefMgr = refMgr('FashionThemeRef', ({ rows }) => ({ getRefs: () => rows }));
