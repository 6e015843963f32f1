import { CmdCode, type net } from '@gen/net';
import { NetClient } from '@/qj/net/NetClient';
import { gearRefOf, PUT_ON, pieceOfKind, TAKE_OFF, wornGearAttrs } from './gearRules';

/** The horse gear of the player. */
export class Stable {
  private readonly pieces = new Map<number, net.VehicleEquipment>();

  /** `apply` is told each reply that changed something. */
  constructor(private readonly apply: <Reply>(code: number, reply: Reply) => Reply) {}

  clear() {
    this.pieces.clear();
  }

  hang(pieces: readonly net.VehicleEquipment[]) {
    for (const piece of pieces) this.pieces.set(piece.vehicleEquipmentUniqueId, piece);
  }

  get all() {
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

  async sendLevelUp(vehicleEquipmentUniqueId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleEquipmentLevelUp, { vehicleEquipmentUniqueId });
    this.hang([reply.vehicleEquipment]);
    for (const gone of reply.costEquipmentUniqueIds) this.pieces.delete(gone);
    return this.apply(CmdCode.VehicleEquipmentLevelUp, reply);
  }

  async sendReset(vehicleEquipmentUniqueId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleEquipmentReset, { vehicleEquipmentUniqueId });
    this.hang([reply.vehicleEquipment]);
    return this.apply(CmdCode.VehicleEquipmentReset, reply);
  }

  async sendSplit(vehicleEquipmentUniqueId: number[]) {
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleEquipmentSplit, { vehicleEquipmentUniqueId });
    for (const id of reply.vehicleEquipmentUniqueId) this.pieces.delete(id);
    return this.apply(CmdCode.VehicleEquipmentSplit, reply);
  }

  /** Without a vehicle they are taken off. */
  async sendWear(vehicleEquipmentUniqueId: number[], vehicleUniqueId = 0) {
    const operatorType = vehicleUniqueId ? PUT_ON : TAKE_OFF;
    const req = { operatorType, vehicleEquipmentUniqueId, vehicleUniqueId };
    const reply = await NetClient.it.sendOnce(CmdCode.VehicleEquipmentPutOnOrTakeOff, req);
    for (const id of reply.vehicleEquipmentUniqueId) this.wear(id, reply.vehicleUniqueId ?? 0);
    return this.apply(CmdCode.VehicleEquipmentPutOnOrTakeOff, reply);
  }

  /** One piece of each kind: another one comes off. */
  private wear(id: number, vehicleUniqueId: number) {
    const piece = this.pieces.get(id)!;
    const before = vehicleUniqueId ? pieceOfKind(this.wornBy(vehicleUniqueId), gearRefOf(piece).part) : undefined;
    if (before) before.vehicleUniqueId = 0;
    piece.vehicleUniqueId = vehicleUniqueId;
  }
}
