import { CmdCode, type net } from '@gen/net';
import { showReward } from '@/game/view/item/showReward';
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
      showReward(push.reward);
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

  sendInvestBuyPackage(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.InvestBuyPackage, { refId, count }, reply =>
      this.packages.set(reply.package.refId, reply.package.count),
    );
  }

  sendInvestDonate(refId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.InvestDonate, { refId, count }, reply => {
      this.donated.set(reply.building.refId, reply.building.donated);
      this.score(reply);
    });
  }

  /** Who has given what to a building. */
  sendInvestBuildingMsg(refId: number) {
    return NetClient.it.ask(CmdCode.InvestBuildingMsg, { refId });
  }

  hold({ buildings, packages }: net.CmdInvestInfoRspMsg) {
    this.donated = new Map(buildings.map(({ refId, donated }) => [refId, donated]));
    this.packages = new Map(packages.map(({ refId, count }) => [refId, count]));
  }
}
