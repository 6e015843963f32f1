import { CmdCode, net } from '@gen/net';
import { RankRefMgr } from '@/data/ref/RankRefMgr';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { MyRankDataVO, RankDataVO } from './RankDataVO';

/** The ranking lists that were asked for, each as of its last reply. */
export class RankProxy extends BaseProxy {
  static readonly NAME = 'RankProxy';
  static get re() {
    return proxy(RankProxy);
  }

  private readonly lists = new Map<net.CmdRankType, net.CmdRankInfoRspMsg>();
  /** Rankings whose reward can be taken today. */
  private readonly rewards = new Set<net.CmdRankType>();

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.RankListInfo, this.holdRewards);
  }

  send2203(type: net.CmdRankType) {
    return NetClient.it.ask(CmdCode.RankInfo, { type }, reply => {
      this.lists.set(reply.type, reply);
      // A list that was empty at the login may have a first one now.
      if (reply.myRank?.dailyReward) this.rewards.add(reply.type);
      else this.rewards.delete(reply.type);
    });
  }

  isKnown(type: net.CmdRankType) {
    return this.lists.has(type);
  }

  /** Best first. A list of a guild names also those who have no score, and so no place. */
  getRanks(type: net.CmdRankType) {
    const rows = this.lists.get(type)?.rankInfos ?? [];
    return rows.map((row, i) => new RankDataVO(row, type, row.playerScore > 0 ? i + 1 : 0));
  }

  myRankVO(type: net.CmdRankType) {
    return new MyRankDataVO(this.lists.get(type)?.myRank);
  }

  getCanReward(type: net.CmdRankType) {
    return this.rewards.has(type);
  }

  /** Rankings of several towns together. */
  getKfType() {
    const all = RankRefMgr.it.getAllRefs().map(({ refId }) => refId);
    return all.filter(refId => refId in net.CmdKfRankType);
  }

  getKfCanReward(type: number) {
    return this.getKfType().includes(type) && this.rewards.has(type);
  }

  /** Cheers for the first of a ranking. */
  sendDailyReward(type: net.CmdRankType) {
    return NetClient.it.askOnce(CmdCode.RankDailyReward, { type }, reply => this.rewards.delete(reply.type));
  }

  /** The vehicles of somebody on the list. */
  sendVehicleInfo(playerId: number) {
    return NetClient.it.send(CmdCode.RankVehicleInfo, { playerId });
  }

  private readonly holdRewards = ({ rspInfo }: net.CmdRankListInfoRspMsg) => {
    this.rewards.clear();
    for (const { type, myRank } of rspInfo) if (myRank?.dailyReward) this.rewards.add(type);
  };
}
