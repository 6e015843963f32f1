/*
 * Gives the rows of suit shows, singly by `refId` or all together.
 */
import { refMgr } from './RefMgr';

export const ClothingSuitShowRefMgr = refMgr('ClothingSuitShowRef', ({ by, rows }) => ({
  getClothingSuitShowRefById: by('refId'),
  getRefs: () => rows,
}));
