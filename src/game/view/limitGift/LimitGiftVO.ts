import type { net } from '@gen/net';
import { LimitGiftRefMgr } from '@/data/ref/LimitGiftRefMgr';

/** A gift that is offered to the player. */
export class LimitGiftVO {
  constructor(readonly data: net.CmdLimitGiftVO) {}

  get endTime() {
    return this.data.endTime;
  }

  get limitGiftRef() {
    return LimitGiftRefMgr.it.getLimitGiftRefById(this.data.refId)!;
  }
}
