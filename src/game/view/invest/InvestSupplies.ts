import { CmdCode, type net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { levelOfBuilding } from './investRules';

/** What goes to the islands and comes from there: gifts to the guild's buildings, and packages for the way. */
export class InvestSupplies extends BaseProxy {
  /** What the guild has given to each of its buildings. */
  donated = new Map<number, number>();
  private packages = new Map<number, number>();

  /** `score` is told what a gift has brought. */
  constructor(private readonly score: (reply: net.CmdInvestDonateRspMsg) => void) {
    super();
  }

  override onRegister() {
    NetClient.it.on(CmdCode.InvestPackageBc, this, push => {
      this.packages.set(push.package.refId, push.package.count);
      this.sendNotification(CmdCode.InvestPackageBc, push);
    });
  }

  levelOf(buildingId: number) {
    return levelOfBuilding(this.donated.get(buildingId) ?? 0);
  }

  /** How often a package was bought this season. */
  getBought(packageId: number) {
    return this.packages.get(packageId) ?? 0;
  }

  async sendInvestBuyPackage(refId: number, count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestBuyPackage, { refId, count });
    this.packages.set(reply.package.refId, reply.package.count);
    this.sendNotification(CmdCode.InvestBuyPackage, reply);
    return reply;
  }

  async sendInvestDonate(refId: number, count: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.InvestDonate, { refId, count });
    this.donated.set(reply.building.refId, reply.building.donated);
    this.score(reply);
    this.sendNotification(CmdCode.InvestDonate, reply);
    return reply;
  }

  /** Who has given what to a building. */
  async sendInvestBuildingMsg(refId: number) {
    const reply = await NetClient.it.send(CmdCode.InvestBuildingMsg, { refId });
    this.sendNotification(CmdCode.InvestBuildingMsg, reply);
    return reply;
  }

  hold({ buildings, packages }: net.CmdInvestInfoRspMsg) {
    this.donated = new Map(buildings.map(({ refId, donated }) => [refId, donated]));
    this.packages = new Map(packages.map(({ refId, count }) => [refId, count]));
  }
}
