import { refMgr } from './RefMgr';

export const ClothingSuitShowSeatRefMgr = refMgr('ClothingSuitShowSeatRef', ({ by, rows }) => ({
  getRef: by('refId'),
  /** The seats of a show, that of its theme first. */
  getSeats: (showRefId: number) => rows.filter(seat => seat.showRefId === showRefId),
}));
