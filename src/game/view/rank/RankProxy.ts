import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { MyRankDataVO, RankDataVO } from './RankDataVO';

/** The ranking lists that were asked for, each as of its last reply. */
export class RankProxy extends BaseProxy {
  static readonly NAME = 'RankProxy';
  static get re() {
    return proxy(RankProxy);
  }

  private readonly lists = new Map<net.CmdRankType, net.CmdRankInfoRspMsg>();

  override clear() {
    this.lists.clear();
  }

  async send2203(type: net.CmdRankType) {
    const reply = await NetClient.it.send(CmdCode.RankInfo, { type });
    this.lists.set(reply.type, reply);
    this.sendNotification(CmdCode.RankInfo, reply);
  }

  /** Best first. */
  getRanks(type: net.CmdRankType) {
    return (this.lists.get(type)?.rankInfos ?? []).map((row, i) => new RankDataVO(row, type, i + 1));
  }

  myRankVO(type: net.CmdRankType) {
    return new MyRankDataVO(this.lists.get(type)?.myRank);
  }
}
