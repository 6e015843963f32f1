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
  async sendTakePlaces(activityId: string) {
    const reply = await NetClient.it.sendOnce(CmdCode.RaceTakePlaces, { activityId });
    this.sendNotification(CmdCode.RaceTakePlaces, reply);
    return reply;
  }

  async sendBuy(activityId: string, refId: number, count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.RaceBuy, { activityId, refId, count });
    this.sendNotification(CmdCode.RaceBuy, reply);
    return reply;
  }
}
