import type { net } from '@gen/net';

export enum EmailState {
  unread,
  read,
  /** Its attachment was received. */
  received,
}

type Email = Pick<net.ICmdEmailVO, 'attachment' | 'state'>;

export const hasAttachment = ({ attachment, state }: Email) => !!attachment && state !== EmailState.received;

/** Nobody throws away what is still in the envelope. */
export const isDone = (email: Email) => email.state !== EmailState.unread && !hasAttachment(email);
