/*
 * Keeps the gear that vehicles wear: pieces arrive as items, are raised by feeding them others,
 * and are worn, reset or split into parts. followGear gives each piece a number in player.gear,
 * and the handlers fetch it through pieceOf, which checks that the function is open. Where a piece
 * hangs is held in the piece alone, as vehicleUniqueId with 0 for the stable, so finding a
 * vehicle's gear means going through all pieces. The vehicle code uses gearOf for attributes and
 * takeOffGear before a vehicle goes.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { VehicleEquipmentRefMgr } from '@/data/ref/VehicleRefMgr';
import {
  feedFor,
  gearRefOf,
  PUT_ON,
  splitParts,
  TAKE_OFF,
  TOP_GEAR,
  wornGearAttrs,
} from '@/game/view/vehicle/gearRules';
import { feature } from '../feature';
import { recordOf } from '../grow';
import { heldAmong } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkOpen } from './funcOpen';

const newPiece = {
  vehicleEquipmentRefId: 0,
  vehicleUniqueId: 0,
  level: 0,
  /** What went into it: it comes back when it begins anew. */
  fed: [] as number[],
};

/**
 * The counter just goes up, so the number of a piece that was fed or split isn't used again.
 */
const state = { gear: recordOf(newPiece), gearLastId: 0 };

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

function describe({ gear }: Player, id: number): net.IVehicleEquipment {
  // What was fed stays on the server; the rest of the record goes out as it is.
  const { fed, ...piece } = gear[id]!;
  return { vehicleEquipmentUniqueId: id, ...piece };
}

const arrived = heldAmong(() => VehicleEquipmentRefMgr.it.getRefs().map(({ refId }) => refId));

/** Gear comes as items, and hangs in the stable as soon as the player has it. */
export function followGear(player: Player) {
  const added = player.unpack(arrived(player)).map(refId => {
    // Cloned deeply, or all pieces would share one fed list. The numbers begin at 1.
    player.gear[++player.gearLastId] = { ...structuredClone(newPiece), vehicleEquipmentRefId: refId };
    return player.gearLastId;
  });
  const vehicleEquipments = added.map(id => describe(player, id));
  if (added.length) player.push(CmdCode.VehicleEquipmentCreateBc, { vehicleEquipments });
}

export const gearOf = (player: Player, vehicleUniqueId: number) =>
  wornGearAttrs(Object.values(player.gear), vehicleUniqueId);

/**
 * The pieces stay with the player and hang in the stable again; a vehicle without gear changes
 * nothing.
 */
export function takeOffGear(player: Player, vehicleUniqueId: number) {
  for (const piece of Object.values(player.gear))
    if (piece.vehicleUniqueId === vehicleUniqueId) piece.vehicleUniqueId = 0;
}

function pieceOf(player: Player, id: number) {
  checkOpen(player, eOpenRefId.EquipPlayer);
  return player.gear[id] ?? refuse(ResultCode.gearGone);
}

export const vehicleEquipment = feature({ fnId: eOpenRefId.EquipPlayer, looks: ['VehicleEquipmentList'] }, state, {
  VehicleEquipmentList: player => ({
    vehicleEquipments: Object.keys(player.gear).map(id => describe(player, Number(id))),
  }),

  VehicleEquipmentLevelUp(player, { vehicleEquipmentUniqueId: id }) {
    const piece = pieceOf(player, id);
    if (piece.level >= TOP_GEAR) refuse(ResultCode.gearFull);
    // feedFor chooses which other piece is used up; where it finds none, the level can't rise.
    const feed = feedFor(piece, Object.values(player.gear)) ?? refuse(ResultCode.gearAlone);
    // Finds the number by comparing the objects themselves, so feedFor has to hand back the very
    // record from player.gear and not a copy.
    const feedId = Number(Object.keys(player.gear).find(key => player.gear[Number(key)] === feed));
    delete player.gear[feedId];
    piece.level++;
    // Noted by its reference, since the piece itself is gone; VehicleEquipmentReset gives it back
    // from this list.
    piece.fed.push(feed.vehicleEquipmentRefId);
    return { vehicleEquipment: describe(player, id), costEquipmentUniqueIds: [feedId] };
  },

  VehicleEquipmentReset(player, { vehicleEquipmentUniqueId: id }) {
    const piece = pieceOf(player, id);
    if (!piece.level) refuse(ResultCode.gearPlain);
    // Given as items, not as records: followGear makes new pieces of them with new numbers. This
    // must run before the list is emptied.
    const reward = piece.fed.flatMap(refId => player.grant(refId, 1));
    Object.assign(piece, { level: 0, fed: [] });
    return { vehicleEquipment: describe(player, id), reward };
  },

  VehicleEquipmentSplit(player, { vehicleEquipmentUniqueId: ids }) {
    if (!ids.length) refuse(ResultCode.gearGone);
    // Each piece is deleted as it is counted, so a number given twice is refused the second time.
    // The parts are added up and granted in one go.
    const parts = ids.reduce((sum, id) => {
      const piece = pieceOf(player, id);
      if (piece.vehicleUniqueId) refuse(ResultCode.gearWorn);
      if (piece.level) refuse(ResultCode.gearRaised);
      delete player.gear[id];
      return sum + splitParts(piece);
    }, 0);
    return { vehicleEquipmentUniqueId: ids, reward: player.grant(eCURRENCY_INITIAL_TYPE.RefitItem, parts) };
  },

  /** A vehicle wears one piece of each kind: what it wore before hangs in the stable again. */
  VehicleEquipmentPutOnOrTakeOff(player, { operatorType, vehicleEquipmentUniqueId: ids, vehicleUniqueId = 0 }) {
    if (!ids.length || ![PUT_ON, TAKE_OFF].includes(operatorType)) refuse(ResultCode.badRequest);
    const isOn = operatorType === PUT_ON;
    const kinds = new Set(ids.map(id => gearRefOf(pieceOf(player, id)).part));
    // Two pieces of one kind can't be put on together: two numbers of the same part make a set of
    // one, fewer than two. This also catches a number given twice. Taking off has no such limit.
    if (isOn && kinds.size < ids.length) refuse(ResultCode.badRequest);
    // Taking off needs no vehicle, which is why its number may be left out and falls to 0.
    if (isOn && !player.vehicles[vehicleUniqueId]) refuse(ResultCode.vehicleGone);
    for (const id of ids) {
      const piece = pieceOf(player, id);
      const { part } = gearRefOf(piece);
      // Clears the place first. The piece itself may be among those found, if this vehicle wears
      // it already, so its own number is set after the loop.
      for (const other of Object.values(player.gear))
        if (isOn && other.vehicleUniqueId === vehicleUniqueId && gearRefOf(other).part === part)
          other.vehicleUniqueId = 0;
      piece.vehicleUniqueId = isOn ? vehicleUniqueId : 0;
    }
    return { operatorType, vehicleEquipmentUniqueId: ids, vehicleUniqueId };
  },
});
