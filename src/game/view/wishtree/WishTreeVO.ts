import type { net } from '@gen/net';

/** One kind of wish, and what the player has wished for so far. */
export class WishTreeVO {
  refId = 0;
  /** The moment from which on a free wish is to be had. */
  freeTime = 0;
  /** What came, the latest first. */
  times: net.ICmdDrawn[] = [];
  /** Wishes until the promised prize comes at the latest. */
  box = 0;
  totalCount = 0;

  setData(info: net.ICmdWishTreeInfo) {
    Object.assign(this, info);
  }

  getTime(refId: number) {
    return this.times.find(entry => entry.refId === refId);
  }
}
