/*
 * Keeps the player's horse gear in one map by unique id and sends the requests that change it.
 * Each reply is first written into the map and then announced through `apply`, so whoever is
 * called finds the new state. Which vehicle wears a piece is stored on the piece itself, with 0
 * for none, and the lists of worn gear are worked out from that.
 */
import { CmdCode, type net } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';
import { gearRefOf, PUT_ON, pieceOfKind, TAKE_OFF, wornGearAttrs } from './gearRules';

/** The horse gear of the player. */
export class Stable {
  private readonly pieces = new Map<number, net.VehicleEquipment>();

  /** `apply` is called whenever something has changed. */
  constructor(private readonly apply: () => void) {}

  clear() {
    this.pieces.clear();
  }

  hang(pieces: readonly net.VehicleEquipment[]) {
    // A piece with a known id replaces the old object, so a reference kept from before a reply may
    // be out of date.
    for (const piece of pieces) this.pieces.set(piece.vehicleEquipmentUniqueId, piece);
  }

  get all() {
    // The array is new at each call and may be sorted or filtered freely, but the pieces in it are
    // the stored ones.
    return [...this.pieces.values()];
  }

  get(id: number) {
    return this.pieces.get(id);
  }

  /** What a vehicle wears. */
  wornBy(vehicleUniqueId: number) {
    return this.all.filter(piece => piece.vehicleUniqueId === vehicleUniqueId);
  }

  attrsOf(vehicleUniqueId: number) {
    return wornGearAttrs(this.all, vehicleUniqueId);
  }

  sendLevelUp(vehicleEquipmentUniqueId: number) {
    return NetClient.it.askOnce(CmdCode.VehicleEquipmentLevelUp, { vehicleEquipmentUniqueId }, reply => {
      this.hang([reply.vehicleEquipment]);
      // The pieces used up are named by the reply, not by the caller, and must leave the map
      // before `apply` runs.
      for (const gone of reply.costEquipmentUniqueIds) this.pieces.delete(gone);
      this.apply();
    });
  }

  sendReset(vehicleEquipmentUniqueId: number) {
    return NetClient.it.askOnce(CmdCode.VehicleEquipmentReset, { vehicleEquipmentUniqueId }, reply => {
      this.hang([reply.vehicleEquipment]);
      this.apply();
    });
  }

  sendSplit(vehicleEquipmentUniqueId: number[]) {
    return NetClient.it.askOnce(CmdCode.VehicleEquipmentSplit, { vehicleEquipmentUniqueId }, reply => {
      for (const id of reply.vehicleEquipmentUniqueId) this.pieces.delete(id);
      this.apply();
    });
  }

  /** Without a vehicle they are taken off. */
  sendWear(vehicleEquipmentUniqueId: number[], vehicleUniqueId = 0) {
    const operatorType = vehicleUniqueId ? PUT_ON : TAKE_OFF;
    const req = { operatorType, vehicleEquipmentUniqueId, vehicleUniqueId };
    return NetClient.it.askOnce(CmdCode.VehicleEquipmentPutOnOrTakeOff, req, reply => {
      // A reply without a vehicle counts as 0, which takes the pieces off.
      for (const id of reply.vehicleEquipmentUniqueId) this.wear(id, reply.vehicleUniqueId ?? 0);
      this.apply();
    });
  }

  /** One piece of each kind: another one comes off. */
  private wear(id: number, vehicleUniqueId: number) {
    const piece = this.pieces.get(id)!;
    // The piece worn so far is looked up before the new one is assigned, or the search could find
    // the new one. If the piece is already on this vehicle, it is set to 0 and straight back
    // again.
    const before = vehicleUniqueId ? pieceOfKind(this.wornBy(vehicleUniqueId), gearRefOf(piece).part) : undefined;
    if (before) before.vehicleUniqueId = 0;
    piece.vehicleUniqueId = vehicleUniqueId;
  }
}
