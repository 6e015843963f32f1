import type { Notice } from '@/login/services';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { eNOTICE_TYPE } from './constants';

/** A text that the operator or, by a horn, a player publishes. */
export class NoticeVO implements Notice {
  id = 0;
  title = '';
  from = 0;
  to = 0;

  constructor(
    readonly kind: eNOTICE_TYPE,
    readonly text: string,
  ) {}

  static createSystem(text: string) {
    return new NoticeVO(eNOTICE_TYPE.ROLL_SYSTEM, text);
  }

  static createCustom(text: string) {
    return new NoticeVO(eNOTICE_TYPE.CUSTOM, text);
  }

  /** Whether it is to be shown now. */
  isOpen() {
    const now = TimerUtils.serverTime;
    return this.text !== '' && this.from <= now && (!this.to || now <= this.to);
  }
}
