/*
 * Keeps the client's copy of the furniture state: pieces bought, the piece in each slot, and the
 * shops of visited players. The initial list rebuilds the first two, and pushes and replies then
 * update them piece by piece. Requests change the maps only in their reply handlers, so views read
 * what the server confirmed and not what was asked for. Visited players are cached by id, so a
 * visit must have been answered before getOthers finds anything.
 */
import { CmdCode, type net } from '@gen/net';
import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';

/** The furniture of the shops: what was bought, and what stands where. */
export class IndustryProxy extends BaseProxy {
  static readonly NAME = 'IndustryProxy';
  static get re() {
    return proxy(IndustryProxy);
  }

  /**
   * Ownership and placement are separate: a piece can be in this set while its slot holds another
   * one.
   */
  private bought = new Set<number>();
  private readonly slots = new Map<number, number>();
  private readonly others = new Map<number, net.CmdIndustryOthersRspMsg>();

  override onRegister() {
    // Both collections are updated before the notification goes out, so listeners that read the
    // proxy already see the new pieces.
    NetClient.it.on(CmdCode.BuildingFurnitureBc, this, push => {
      for (const refId of push.furnitureRefId) this.bought.add(refId);
      this.place(push.furnitureRefId);
      this.sendNotification(CmdCode.BuildingFurnitureBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.BuildingFurnitureList, ({ furnitureRefId, usedRefId }) => {
      // Slots are emptied first because place only adds or overwrites; a slot missing from the new
      // list would otherwise keep its old piece.
      this.slots.clear();
      // This replaces the set, so a reference taken earlier from the furniture getter stays at the
      // old state.
      this.bought = new Set(furnitureRefId);
      this.place(usedRefId);
    });
  }

  get furniture(): ReadonlySet<number> {
    return this.bought;
  }

  isFurnitureUnlock(furnitureRefId: number) {
    return this.bought.has(furnitureRefId);
  }

  /** What stands in a shop. */
  getFurnitureIn(shopId: number) {
    // Several pieces can share one slot, so the Set reduces the rows to distinct slots; slots 11,
    // 11 and 12 are looked up as 11 and 12. Empty slots give 0 and are filtered out.
    const slots = new Set(BuildingFurnitureRefMgr.it.getRefsOfBuilding(shopId).map(({ slotId }) => slotId));
    return [...slots].map(slotId => this.getSlotFurnitureId(slotId)).filter(Boolean);
  }

  /** The furniture that stands in a slot, 0 for none. */
  getSlotFurnitureId(slotId: number) {
    return this.slots.get(slotId) ?? 0;
  }

  sendBuildingFurnitureUnlock(furnitureRefId: number) {
    // Buying marks the piece as owned but leaves its slot alone; placing it takes a separate
    // BuildingFurnitureSet.
    return NetClient.it.askOnce(CmdCode.BuildingFurnitureUnlock, { furnitureRefId }, reply =>
      this.bought.add(reply.furnitureRefId),
    );
  }

  sendBuildingFurnitureSet(slotId: number, furnitureRefId: number) {
    return NetClient.it.ask(CmdCode.BuildingFurnitureSet, { slotId, furnitureRefId }, reply =>
      this.slots.set(reply.slotId, reply.furnitureRefId),
    );
  }

  /** Another player's shops, as they were at the last visit. */
  getOthers(playerId: number) {
    return this.others.get(playerId);
  }

  sendIndustryOthers(playerId: number) {
    // A repeated visit replaces the whole entry, so callers should fetch it again through
    // getOthers instead of holding on to the object.
    return NetClient.it.ask(CmdCode.IndustryOthers, { playerId }, reply => this.others.set(playerId, reply));
  }

  sendIndustryGiveFlower(playerId: number, buildingRefId: number) {
    return NetClient.it.askOnce(CmdCode.IndustryGiveFlower, { playerId, buildingRefId }, reply => {
      // The remaining gifts belong to the giver and not to one host, so every cached host gets the
      // new number. Otherwise a neighbour visited earlier would still show the old count.
      for (const host of this.others.values()) host.giftsLeft = reply.giftsLeft;
      const host = this.getOthers(playerId);
      if (host)
        host.flowers[host.industry.findIndex(({ baseInfo }) => baseInfo.refId === buildingRefId)] = reply.flowers;
    });
  }

  sendIndustryFlowerRecord() {
    return NetClient.it.ask(CmdCode.IndustryFlowerRecord);
  }

  private place(furnitureRefIds: number[]) {
    for (const refId of furnitureRefIds) {
      // The slot comes from the furniture table, so every id must exist there. If two ids share a
      // slot, the later one in the list stays.
      this.slots.set(BuildingFurnitureRefMgr.it.getFurnitureRefById(refId)!.slotId, refId);
    }
  }
}
