import type { Notice } from '@/login/services';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Index into the words for kinds of notices. */
export enum eNoticeKind {
  game = 1,
  login,
  roll,
  custom,
}

/** A text that the operator or, by a horn, a player publishes. */
export class NoticeVO implements Notice {
  id = 0;
  title = '';
  from = 0;
  to = 0;

  constructor(
    readonly kind: eNoticeKind,
    readonly text: string,
  ) {}

  static createSystem(text: string) {
    return new NoticeVO(eNoticeKind.roll, text);
  }

  static createCustom(text: string) {
    return new NoticeVO(eNoticeKind.custom, text);
  }

  /** Whether it is to be shown now. */
  isOpen() {
    const now = TimerUtils.serverTime;
    return this.text !== '' && this.from <= now && (!this.to || now <= this.to);
  }
}
