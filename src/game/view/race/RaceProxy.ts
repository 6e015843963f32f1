import { CmdCode, type net } from '@gen/net';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** How everybody stands in the races that were asked for, each as of its last reply. */
export class RaceProxy extends BaseProxy {
  static readonly NAME = 'RaceProxy';
  static get re() {
    return proxy(RaceProxy);
  }

  private readonly standings = new Map<string, net.CmdRaceInfoRspMsg>();

  override clear() {
    this.standings.clear();
  }

  getStandings(activityId: string) {
    return this.standings.get(activityId);
  }

  async send(activityId: string) {
    const reply = await NetClient.it.send(CmdCode.RaceInfo, { activityId });
    this.standings.set(activityId, reply);
    this.sendNotification(CmdCode.RaceInfo, reply);
  }

  /** All that the player gets for places. */
  sendTakePlaces(activityId: string) {
    return NetClient.it.sendAndNotify(CmdCode.RaceTakePlaces, { activityId });
  }

  sendBuy(activityId: string, refId: number, count: number) {
    return NetClient.it.sendAndNotify(CmdCode.RaceBuy, { activityId, refId, count });
  }
}
