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

  override getInitReqFns() {
    const fn = ({ furnitureRefId, usedRefId }: net.CmdBuildingFurnitureListRspMsg) => {
      this.clear();
      this.bought = new Set(furnitureRefId);
      for (const refId of usedRefId) {
        this.slots.set(BuildingFurnitureRefMgr.it.getFurnitureRefById(refId)!.slotId, refId);
      }
    };
    return { cmdCode: CmdCode.BuildingFurnitureList, fn };
  }

  override clear() {
    this.bought.clear();
    this.slots.clear();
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
    const reply = await NetClient.it.send(CmdCode.BuildingFurnitureUnlock, { furnitureRefId });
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
}
