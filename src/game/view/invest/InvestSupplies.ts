import { CmdCode, net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { levelOfBuilding } from './investRules';

/** What goes to the islands and comes from there: gifts to the guild's buildings, and packages for the way. */
export abstract class InvestSupplies extends BaseProxy {
  protected info = new net.CmdInvestInfoRspMsg();
  /** What the guild has given to each of its buildings. */
  donated = new Map<number, number>();
  private packages = new Map<number, number>();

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
    Object.assign(this.info, { score: reply.score, guildScore: reply.guildScore });
    this.sendNotification(CmdCode.InvestDonate, reply);
    return reply;
  }

  /** Who has given what to a building. */
  async sendInvestBuildingMsg(refId: number) {
    const reply = await NetClient.it.send(CmdCode.InvestBuildingMsg, { refId });
    this.sendNotification(CmdCode.InvestBuildingMsg, reply);
    return reply;
  }

  protected holdSupplies(reply: net.CmdInvestInfoRspMsg) {
    this.info = reply;
    this.donated = new Map(reply.buildings.map(({ refId, donated }) => [refId, donated]));
    this.packages = new Map(reply.packages.map(({ refId, count }) => [refId, count]));
  }
}
