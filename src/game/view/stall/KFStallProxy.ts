/*
 * Sends the requests about the shared market and files the replies: points go into the stalls of
 * KFStallMgr, rankings into a map kept here. Points pushed by the server are filed the same way
 * and then passed on as a notification, so listeners find the new state already in place. The
 * methods that open a view first wait for the data it depends on.
 */
import { CmdCode, net } from '@gen/net';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { KFStallMgr } from './KFStallMgr';
import { showStallBattle } from './showStallBattle';

export const GONE = '人已经收摊走了';

/** Asks for the market that all towns share. */
export class KFStallProxy extends BaseProxy {
  static readonly NAME = 'KFStallProxy';
  static get re() {
    return proxy(KFStallProxy);
  }

  private readonly ranks = new Map<number, net.CmdKfStallRankInfoRspMsg>();

  override onRegister() {
    NetClient.it.on(CmdCode.KfStallUpdateBc, this, push => {
      // Each point names its own stall, so one push may touch several. A point whose stall isn't
      // known is skipped.
      for (const point of push.points) KFStallMgr.it.kfStallVoDic.get(point.refId)?.update([point]);
      this.sendNotification(CmdCode.KfStallUpdateBc, push);
    });
  }

  override clear() {
    // The stalls are built again from the refs when next read, with no points until they are asked
    // for.
    KFStallMgr.it.clear();
    this.ranks.clear();
  }

  /** One of the lists of stalls, of this city or of all towns, once it was asked for. */
  getRank(type: number) {
    return this.ranks.get(type);
  }

  sendKFStallInfo(refId: number) {
    return NetClient.it.ask(CmdCode.KfStallInfo, { refId }, reply =>
      KFStallMgr.it.kfStallVoDic.get(refId)!.update(reply.points),
    );
  }

  async sendKFStallBattle(refId: number, index: number, talents: number[]) {
    const reply = await NetClient.it.askOnce(CmdCode.KfStallBattle, { refId, index, talents });
    return showStallBattle(reply);
  }

  sendKFStallRankInfo(type: number) {
    return NetClient.it.ask(CmdCode.KfStallRankInfo, { type }, reply => {
      this.ranks.set(type, reply);
      // Last week's list is also kept as weekTips, which KFStallPushView and KFStallWeekPushView
      // read.
      if (type === net.CmdKfRankType.kfStallLastRank) KFStallMgr.it.weekTips = { players: reply.players };
    });
  }

  /** Who holds a place. If it isn't whom the player looks for, he sees the whole market. */
  async showPoint(refId: number, index: number, keeper?: string) {
    // A stall has no points before its first reply, so the search for the index has to wait for
    // this.
    await this.sendKFStallInfo(refId);
    const stallVo = KFStallMgr.it.kfStallVoDic.get(refId)!;
    const stallPointVO = stallVo.points.find(point => point.index === index)!;
    const target = { stallVo, stallPointVO, rank: index };
    if (!keeper || stallPointVO.playerName === keeper)
      return openView(async () => (await import('./KFStallSingleInfoView')).KFStallSingleInfoView, target);
    UIHelper.showTips(GONE);
    return openView(async () => (await import('./KFStallStreetView')).KFStallStreetView);
  }

  async showWeekTips() {
    await this.sendKFStallRankInfo(net.CmdKfRankType.kfStallLastRank);
    return openView(async () => (await import('./KFStallWeekPushView')).KFStallWeekPushView);
  }
}
