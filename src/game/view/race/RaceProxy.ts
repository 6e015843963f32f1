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

  getStandings(activityId: string) {
    return this.standings.get(activityId);
  }

  send(activityId: string) {
    return NetClient.it.ask(CmdCode.RaceInfo, { activityId }, reply => this.standings.set(activityId, reply));
  }

  /** All that the player gets for places. */
  sendTakePlaces(activityId: string) {
    return NetClient.it.askOnce(CmdCode.RaceTakePlaces, { activityId });
  }

  sendBuy(activityId: string, refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.RaceBuy, { activityId, refId, count });
  }
}
