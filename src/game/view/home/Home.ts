import { CmdCode, net } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';
import type { HomeOperation } from './homeRules';

type HomeInfo = Pick<net.CmdHomeInfoRspMsg, 'home' | 'count'>;
const nothingYet = (): HomeInfo => ({ home: new net.CmdHomeVO(), count: new net.CmdHomeCountVO() });

/** The player's home as the server keeps it, and what he does at his own and at others'. */
export class Home {
  private info = nothingYet();

  get record() {
    return this.info.home;
  }

  get counts() {
    return this.info.count;
  }

  hold(info: HomeInfo) {
    this.info = info;
  }

  request() {
    return NetClient.it.ask(CmdCode.HomeInfo, {}, reply => this.hold(reply));
  }

  sendSave(name: string, content: string) {
    return NetClient.it.askOnce(CmdCode.HomeSave, { home: { name, content } }, () =>
      Object.assign(this.record, { name, content }),
    );
  }

  sendLevelUp() {
    return NetClient.it.askOnce(CmdCode.HomeLevelUp, {}, reply => {
      this.record.level = reply.level;
    });
  }

  /** Without a host the way leads to anybody. */
  requestVisit(targetId?: number) {
    return NetClient.it.ask(CmdCode.HomeVisitOther, { targetId });
  }

  /** Where the player has been, or who was here. */
  async requestHistory(visit: boolean) {
    return (await NetClient.it.ask(CmdCode.HomeVisitHistory, { visit })).targets;
  }

  sendLike(targetId: number) {
    return NetClient.it.askOnce(CmdCode.HomeLikeOther, { targetId });
  }

  /** Without a host at the own home. */
  sendOperate(operate: HomeOperation, targetId?: number, garbageId?: number) {
    return NetClient.it.askOnce(CmdCode.HomeOperate, { operate, targetId, garbageId }, reply => {
      if (!targetId) this.record.garbage = reply.garbage;
    });
  }
}
