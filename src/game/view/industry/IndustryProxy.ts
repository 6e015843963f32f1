import { CmdCode, type net } from '@gen/net';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The furniture of the shops: what was bought, and what stands where. */
export class IndustryProxy extends BaseProxy {
  static readonly NAME = 'IndustryProxy';
  static get re() {
    return proxy(IndustryProxy);
  }

  private bought = new Set<number>();
  private readonly slots = new Map<number, number>();
  private others?: net.CmdIndustryOthersRspMsg;

  override onRegister() {
    NetClient.it.on(CmdCode.BuildingFurnitureBc, this, push => {
      for (const refId of push.furnitureRefId) this.bought.add(refId);
      this.place(push.furnitureRefId);
      this.sendNotification(CmdCode.BuildingFurnitureBc, push);
    });
  }

  override getInitReqFns() {
    const fn = ({ furnitureRefId, usedRefId }: net.CmdBuildingFurnitureListRspMsg) => {
      this.clear();
      this.bought = new Set(furnitureRefId);
      this.place(usedRefId);
    };
    return { cmdCode: CmdCode.BuildingFurnitureList, fn };
  }

  override clear() {
    this.bought.clear();
    this.slots.clear();
    this.others = undefined;
  }

  get furniture(): ReadonlySet<number> {
    return this.bought;
  }

  isFurnitureUnlock(furnitureRefId: number) {
    return this.bought.has(furnitureRefId);
  }

  /** The furniture that stands in a slot, 0 for none. */
  getSlotFurnitureId(slotId: number) {
    return this.slots.get(slotId) ?? 0;
  }

  async sendBuildingFurnitureUnlock(furnitureRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.BuildingFurnitureUnlock, { furnitureRefId });
    this.bought.add(reply.furnitureRefId);
    this.sendNotification(CmdCode.BuildingFurnitureUnlock, reply);
    return reply;
  }

  async sendBuildingFurnitureSet(slotId: number, furnitureRefId: number) {
    const reply = await NetClient.it.send(CmdCode.BuildingFurnitureSet, { slotId, furnitureRefId });
    this.slots.set(reply.slotId, reply.furnitureRefId);
    this.sendNotification(CmdCode.BuildingFurnitureSet, reply);
    return reply;
  }

  /** Another player's shops, as they were at the last visit. */
  getOthers(playerId: number) {
    return this.others?.playerId === playerId ? this.others : undefined;
  }

  async sendIndustryOthers(playerId: number) {
    const reply = await NetClient.it.send(CmdCode.IndustryOthers, { playerId });
    this.others = reply;
    this.sendNotification(CmdCode.IndustryOthers, reply);
    return reply;
  }

  async sendIndustryGiveFlower(playerId: number, buildingRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.IndustryGiveFlower, { playerId, buildingRefId });
    const others = this.getOthers(playerId);
    if (others) {
      others.giftsLeft = reply.giftsLeft;
      others.flowers[others.industry.findIndex(({ baseInfo }) => baseInfo.refId === buildingRefId)] = reply.flowers;
    }
    this.sendNotification(CmdCode.IndustryGiveFlower, reply);
    return reply;
  }

  async sendIndustryFlowerRecord() {
    const reply = await NetClient.it.send(CmdCode.IndustryFlowerRecord);
    this.sendNotification(CmdCode.IndustryFlowerRecord, reply);
    return reply;
  }

  private place(furnitureRefIds: number[]) {
    for (const refId of furnitureRefIds) {
      this.slots.set(BuildingFurnitureRefMgr.it.getFurnitureRefById(refId)!.slotId, refId);
    }
  }
}
