import { CmdCode, net } from '@gen/net';
import type { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import type { HomeOperation } from './homeRules';

const nothingYet = () =>
  Object.assign(new net.CmdHomeInfoRspMsg(), { home: new net.CmdHomeVO(), count: new net.CmdHomeCountVO() });

/** The player's home as the server keeps it, and what he does at his own and at others'. */
export class Home {
  private info = nothingYet();

  constructor(private readonly proxy: BaseProxy) {}

  clear() {
    this.info = nothingYet();
  }

  get record() {
    return this.info.home;
  }

  get counts() {
    return this.info.count;
  }

  hold(info: net.CmdHomeInfoRspMsg) {
    this.info = info;
  }

  private tell<Reply>(code: number, reply: Reply) {
    this.proxy.sendNotification(code, reply);
    return reply;
  }

  async request() {
    this.hold(await NetClient.it.send(CmdCode.HomeInfo));
    this.tell(CmdCode.HomeInfo, this.info);
  }

  async sendSave(name: string, content: string) {
    const reply = await NetClient.it.sendOnce(CmdCode.HomeSave, { home: { name, content } });
    Object.assign(this.record, { name, content });
    this.tell(CmdCode.HomeSave, reply);
  }

  async sendLevelUp() {
    const reply = await NetClient.it.sendOnce(CmdCode.HomeLevelUp);
    this.record.level = reply.level;
    return this.tell(CmdCode.HomeLevelUp, reply);
  }

  /** Without a host the way leads to anybody. */
  async requestVisit(targetId?: number) {
    return this.tell(CmdCode.HomeVisitOther, await NetClient.it.send(CmdCode.HomeVisitOther, { targetId }));
  }

  /** Where the player has been, or who was here. */
  async requestHistory(visit: boolean) {
    return this.tell(CmdCode.HomeVisitHistory, await NetClient.it.send(CmdCode.HomeVisitHistory, { visit })).targets;
  }

  sendLike(targetId: number) {
    return NetClient.it.sendAndNotify(CmdCode.HomeLikeOther, { targetId });
  }

  /** Without a host at the own home. */
  async sendOperate(operate: HomeOperation, targetId?: number, garbageId?: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.HomeOperate, { operate, targetId, garbageId });
    if (!targetId) this.record.garbage = reply.garbage;
    return this.tell(CmdCode.HomeOperate, reply);
  }
}
