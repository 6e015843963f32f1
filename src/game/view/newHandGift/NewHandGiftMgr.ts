import type { net } from '@gen/net';
import { NewHandGiftRefMgr } from '@/data/ref/NewHandGiftRefMgr';

/** The offer for a newcomer, as the server has it. */
export class NewHandGiftMgr {
  static readonly it = new NewHandGiftMgr();

  gift: net.CmdNewHandGiftVO | null = null;

  /** The offer that is due to the player, or was. */
  getNewHandGiftRef() {
    return this.gift ? NewHandGiftRefMgr.it.getNewHandGiftRefById(this.gift.refId) : undefined;
  }

  getStartTime(refId: number) {
    return this.gift?.refId === refId ? this.gift.startTime : 0;
  }

  isBuy() {
    return this.gift?.isBuy ?? false;
  }

  /** When the offer ends; 0 for none. */
  get endTime() {
    const row = this.getNewHandGiftRef();
    return row ? this.getStartTime(row.refId) + 1000 * row.time : 0;
  }
}
