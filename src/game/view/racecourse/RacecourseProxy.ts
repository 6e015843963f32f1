/*
 * Holds the server's view of the racecourse: building levels, teams with their runners, waiting
 * rewards and the shop's counts. The info reply fills the first three, and later replies update
 * just the parts they touch. Where a reply isn't enough, after a start or a new level of the
 * centre, the whole info is asked for again. Screens read from here and send their requests
 * through the send methods.
 */
import { CmdCode, net } from '@gen/net';
import { VehicleProxy } from '@/game/view/vehicle/VehicleProxy';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BUILDINGS, restOf } from './racecourseRules';

/** The player's racecourse: its buildings, his teams, and what they have won. */
export class RacecourseProxy extends BaseProxy {
  static readonly NAME = 'RacecourseProxy';
  static get re() {
    return proxy(RacecourseProxy);
  }

  /**
   * This object is never replaced, just written to by key, so whoever holds a reference sees new
   * levels at once.
   */
  readonly levels: Record<number, number> = {};
  private teamInfo: readonly net.RacecourseTeamInfo[] = [];
  /** Won, and not taken yet. */
  reward: readonly net.CmdItemVO[] = [];
  shop = new net.CmdRacecourseShopInfoRspMsg();

  override onRegister() {
    // Each building counts as level 1 until the server has answered, so the rules find a number
    // for it.
    for (const type of BUILDINGS) this.levels[type] = 1;
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.RacecourseInfo, reply => {
      for (const { buildType, level } of reply.buildInfo) this.levels[buildType] = level;
      this.teamInfo = reply.teamInfo;
      this.reward = reply.reward;
    });
  }

  /** Those that the player has so far. */
  get teams() {
    return this.teamInfo;
  }

  getTeam(teamRefId: number) {
    return this.teamInfo.find(team => team.teamRefId === teamRefId);
  }

  /** By place; nothing where nobody stands. */
  getRunners(teamRefId: number) {
    // Locations count from 1 and may have holes: runners at 1 and 3 give [vehicle, undefined,
    // vehicle]. An unknown team or an empty line-up gives an empty array.
    const infos = this.getTeam(teamRefId)?.vehicleBattleInfos ?? [];
    const last = Math.max(0, ...infos.map(({ location }) => location));
    return Array.from({ length: last }, (_, i) => {
      const info = infos.find(({ location }) => location === i + 1);
      return info && VehicleProxy.re.getVehicle(info.vehicleUniqueId);
    });
  }

  /** The moment from which on it can race again. */
  getReadyTime(teamRefId: number) {
    const start = this.getTeam(teamRefId)?.startRaceTime ?? 0;
    // A team without a start time yields 0, which isReady takes as ready; no rest is added to it.
    return start && start + restOf(this.levels);
  }

  isReady(teamRefId: number) {
    return this.getReadyTime(teamRefId) <= TimerUtils.serverTime;
  }

  sendLevelUp(buildType: net.RacecourseBuildType) {
    return NetClient.it.askOnce(CmdCode.RacecourseBuildLevelUp, { buildType }, async reply => {
      this.levels[reply.buildInfo.buildType] = reply.buildInfo.level;
      // The centre brings new teams.
      if (buildType === net.RacecourseBuildType.horseRacing) await this.sendInfo();
    });
  }

  private sendInfo() {
    // Runs the reply through the same handler as the initial request, so both fill the fields
    // alike.
    return NetClient.it.ask(CmdCode.RacecourseInfo, {}, reply => this.getInitReqFns().fn(reply));
  }

  /** Vehicles by place, 0 where nobody shall stand. */
  sendLineUp(teamRefId: number, vehicleIds: readonly number[]) {
    // The place is taken from the index before zeros are dropped: [7, 0, 9] sends 7 at location 1
    // and 9 at location 3.
    const infos = vehicleIds.flatMap((id, i) => (id ? { location: i + 1, vehicleUniqueId: id } : []));
    const vehicleBattleInfos = [{ teamRefId, vehicleBattleInfos: infos }];
    return NetClient.it.askOnce(CmdCode.RacecourseVehicleOnBattle, { vehicleBattleInfos }, reply => {
      this.teamInfo = reply.teamInfo;
    });
  }

  sendStart(teamRefId: number) {
    // The start's own reply isn't stored here; the new start time and the reward come with the
    // info that is asked for next.
    return NetClient.it.askOnce(CmdCode.RacecourseStart, { teamRefId }, () => this.sendInfo());
  }

  sendTakeReward() {
    return NetClient.it.askOnce(CmdCode.RacecourseTakeReward, {}, reply => {
      this.teamInfo = reply.teamInfo;
      this.reward = [];
    });
  }

  sendShopInfo() {
    return NetClient.it.ask(CmdCode.RacecourseShopInfo, {}, reply => {
      this.shop = reply;
    });
  }

  sendShopBuy(type: number) {
    return NetClient.it.askOnce(CmdCode.RacecourseShopBuy, { type }, reply => {
      // Copies the two counts into the stored reply, whose highShopBuyCount has to survive a
      // purchase.
      this.shop.lowShopCount = reply.lowShopCount;
      this.shop.highShopCount = reply.highShopCount;
    });
  }

  sendShopBuyCount(count: number) {
    return NetClient.it.askOnce(CmdCode.RacecourseShopBuyCount, { count }, reply => {
      this.shop.highShopCount = reply.highShopCount;
      this.shop.highShopBuyCount = reply.highShopBuyCount;
    });
  }
}
