import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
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
      this.held.push(push.email!);
      this.sendNotification(CmdCode.EmailAddBc, push);
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.EmailList, fn: (reply: net.CmdEmailListRspMsg) => this.hold(reply) };
  }

  override clear() {
    this.held = [];
  }

  /** Old letters leave with the day. */
  override dealOClock() {
    this.sendEmailList();
  }

  /** What wants to be opened first, then the latest. */
  get emails(): readonly net.CmdEmailVO[] {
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

  async sendEmailList() {
    const reply = await NetClient.it.send(CmdCode.EmailList);
    this.hold(reply);
    this.sendNotification(CmdCode.EmailList, reply);
  }

  async sendEmailRead(emailId: number) {
    const reply = await NetClient.it.send(CmdCode.EmailRead, { emailId });
    const email = this.getEmail(reply.emailId);
    if (email?.state === EmailState.unread) email.state = EmailState.read;
    this.sendNotification(CmdCode.EmailRead, reply);
  }

  /** Of one letter, or of all. */
  async sendEmailReceive(emailId?: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.EmailReceive, { emailId });
    for (const email of this.held) if (reply.receiveIds.includes(email.emailId)) email.state = EmailState.received;
    this.sendNotification(CmdCode.EmailReceive, reply);
    return reply;
  }

  /** One letter, or all that are read and empty. */
  async sendEmailDelete(emailId?: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.EmailDelete, { emailId });
    this.held = this.held.filter(email => !reply.deleteIds.includes(email.emailId));
    this.sendNotification(CmdCode.EmailDelete, reply);
  }

  private hold({ email }: net.CmdEmailListRspMsg) {
    this.held = email;
  }
}
