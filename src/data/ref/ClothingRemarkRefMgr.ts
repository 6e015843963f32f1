import { refMgr } from './RefMgr';

/** What judges say of a look. */
export const ClothingRemarkRefMgr = refMgr('ClothingRemarkRef', ({ rows }) => ({
  getRemarks: (style: number, star: number) => rows.filter(row => row.style === style && row.star === star),
}));
