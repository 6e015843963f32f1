/*
 * Keeps the player's letters and the requests that change them. The list lives in held: a list
 * reply replaces it, a push adds to it, and the replies to reading, receiving and deleting update
 * it. Nothing is changed when a request is sent, so the views show what the server has confirmed.
 */
import { CmdCode, type net } from '@gen/net';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { EmailState, hasAttachment, isDone } from './emailRules';

/** The player's mailbox. */
export class EmailProxy extends BaseProxy {
  static readonly NAME = 'EmailProxy';
  static get re() {
    return proxy(EmailProxy);
  }

  private held: net.CmdEmailVO[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.EmailAddBc, this, push => {
      const email = push.email!;
      // A letter that comes again under the same id replaces the old one. The list is updated
      // before the notification, so listeners already find the letter.
      this.held = [...this.held.filter(({ emailId }) => emailId !== email.emailId), email];
      this.sendNotification(CmdCode.EmailAddBc, push);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.EmailList, reply => this.hold(reply));
  }

  /** What wants to be opened first, then the latest. */
  get emails(): readonly net.CmdEmailVO[] {
    // False counts as 0 and sorts first. Open letters sent at 100 and 200 and a done one sent at
    // 300 come out as 200, 100, 300. The sorted copy leaves held as it is.
    return this.held.toSorted((a, b) => Number(isDone(a)) - Number(isDone(b)) || b.sendTime - a.sendTime);
  }

  getEmail(emailId: number) {
    return this.held.find(email => email.emailId === emailId);
  }

  get canReceive() {
    return this.held.some(hasAttachment);
  }

  get canDelete() {
    return this.held.some(isDone);
  }

  sendEmailList() {
    return NetClient.it.ask(CmdCode.EmailList, {}, reply => this.hold(reply));
  }

  sendEmailRead(emailId: number) {
    return NetClient.it.ask(CmdCode.EmailRead, { emailId }, reply => {
      const email = this.getEmail(reply.emailId);
      // The state is checked again on reply: the letter may be gone, or already received, and must
      // not fall back to read.
      if (email?.state === EmailState.unread) email.state = EmailState.read;
    });
  }

  /** Of one letter, or of all. */
  sendEmailReceive(emailId?: number) {
    return NetClient.it.askOnce(CmdCode.EmailReceive, { emailId }, reply => {
      // The ids in the reply decide, not the one asked for, so one handler serves a single letter
      // and all.
      for (const email of this.held) if (reply.receiveIds.includes(email.emailId)) email.state = EmailState.received;
    });
  }

  /** One letter, or all that are read and empty. */
  sendEmailDelete(emailId?: number) {
    return NetClient.it.askOnce(CmdCode.EmailDelete, { emailId }, reply => {
      this.held = this.held.filter(email => !reply.deleteIds.includes(email.emailId));
    });
  }

  private hold({ email }: net.CmdEmailListRspMsg) {
    this.held = email;
  }
}
