/*
 * Spends a player's vehicle goods through a hand, where `ask` reads lists and the result of
 * `tries` steers the loops. The garage is filled to twelve and its twelfth best is replaced while
 * that pays. The garage is then read and sorted once more, and the first twelve of that sort get
 * the strongest partners, levels, refits and gear. Sorting has to follow the last replacement,
 * since selling and pairing go by position.
 */
import type { net } from '@gen/net';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { VehicleLevelRefMgr, VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { gearRefOf } from '@/game/view/vehicle/gearRules';
import { nextLine, orderRefOf, PARTS, refOf, scoreOf } from '@/game/view/vehicle/vehicleRules';
import { PRECIOUS } from '@/game/view/vehicle/workshopRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

const { ALUMINIUM, EPIGRAPH, RefitItem } = eCURRENCY_INITIAL_TYPE;
const LINE_UP = 12;
/** A part below this score is refitted, one above it left alone. */
const GOOD = 60;
/** A better vehicle is worth its iron once so much more could go into it. */
const PATIENCE = 3;

type Vehicle = Required<net.ICmdVehicleInfoVO> & net.CmdVehicleInfoVO;

const kindsOf = (order: number) => VehicleRefMgr.it.getRefs().filter(ref => ref.order === order);

/** Gives each partner a vehicle, replaces the plainest ones, and puts the rest of the iron where there is least. */
export function driveOut(me: Player, { ask, tries }: Hand) {
  const garage = () => ask('VehicleInfoList').vehicleInfo as Vehicle[];
  while (garage().length < LINE_UP && tries('VehicleCompose', { composeRefId: kindsOf(1)[0]!.id, count: 1 }));
  let all = garage();
  if (!all.length) return;

  while (all.length >= LINE_UP && replaceWorst(me, garage(), { ask, tries }));

  const byOrder = (a: Vehicle, b: Vehicle) => refOf(a.itemRefId).order - refOf(b.itemRefId).order;
  // Highest order first, and between equals the higher level. The place in this list decides who
  // is kept, which partner rides and which gear is given.
  all = garage().sort((a, b) => byOrder(b, a) || b.level - a.level);
  const best = all.slice(0, LINE_UP);
  for (const [i, talentRefId] of strongestOf(me).slice(0, best.length).entries())
    if (best[i]!.talentRefId !== talentRefId)
      tries('VehiclePutOnOrTakeOff', { uniqueId: best[i]!.uniqueId, talentRefId, operatorType: true });

  for (const { uniqueId, itemRefId } of all.slice(LINE_UP))
    if (refOf(itemRefId).order < PRECIOUS) tries('VehicleSale', { uniqueId: [uniqueId] });

  // Levels are counted here because `best` keeps the old ones. A pass goes from the lowest up and
  // adds at most one to each: 3, 5 and 4 become 4, 6 and 5 if nothing is refused. A pass without
  // any success ends the loop.
  const levels = new Map(best.map(({ uniqueId, level }) => [uniqueId, level]));
  for (let isRaised = true; isRaised; ) {
    isRaised = false;
    for (const [uniqueId, level] of [...levels].sort((a, b) => a[1] - b[1])) {
      if (!tries('VehicleLevelUp', { uniqueId, targetLevel: level + 1 })) continue;
      levels.set(uniqueId, level + 1);
      isRaised = true;
    }
  }
  for (const vehicle of best) workOn(me, vehicle, { ask, tries });
  saddleUp(best, { ask, tries });
}

/** All that has to be built for one of this order, from the plainest on. */
const planFor = (order: number): number[] => {
  const { id } = kindsOf(order)[0]!;
  // Parts come before what they go into. If orders 2 and 3 each took two and order 1 none, order 3
  // would give seven ids. The recursion ends where `taken` is zero.
  return [...Array.from({ length: orderRefOf(id).taken }, () => planFor(order - 1)).flat(), id];
};

/** A better one takes the place of the plainest, whose iron comes back. */
function replaceWorst(me: Player, vehicles: Vehicle[], { tries }: Hand) {
  const orderOf = ({ itemRefId }: Vehicle) => refOf(itemRefId).order;
  // Index 11 after sorting by falling order is the twelfth best; spares beyond it are not
  // considered.
  const { uniqueId, level, talentRefId, ...worst } = vehicles.sort((a, b) => orderOf(b) - orderOf(a))[LINE_UP - 1]!;
  const next = refOf(worst.itemRefId).order + 1;
  if (!kindsOf(next).length) return false;
  const composeRefId = planFor(next);
  const price = composeRefId.reduce((sum, id) => sum + orderRefOf(id).iron, 0);
  // The cost of the old levels counts as iron in hand, because the reset below precedes the new
  // build. At a price of 100, both together must reach 300.
  if (me.count(ALUMINIUM) + VehicleLevelRefMgr.it.getCost(0, level) < PATIENCE * price) return false;
  if (talentRefId) tries('VehiclePutOnOrTakeOff', { uniqueId, talentRefId, operatorType: false });
  if (level) tries('VehicleReset', { uniqueId });
  return tries('VehicleQuickCompose', { composeRefId });
}

function workOn(me: Player, vehicle: Vehicle, { ask, tries }: Hand) {
  const { uniqueId } = vehicle;
  for (const partRefId of PARTS) {
    let score = scoreOf(vehicle, partRefId);
    // A turn changes the score on the server, so the vehicle is read anew before the next
    // comparison.
    while (score < GOOD && tries('VehicleTurning', { uniqueId, partRefId }))
      score = scoreOf(ask('VehicleInfoList').vehicleInfo!.find(one => one.uniqueId === uniqueId) as Vehicle, partRefId);
    while (
      me.count(EPIGRAPH) &&
      nextLine(vehicle, partRefId) &&
      tries('VehicleEngrave', { uniqueId, part: partRefId })
    );
  }
  if (me.count(RefitItem) > 40 && tries('VehicleRefinementRandom', { uniqueId, times: 5 }))
    tries('VehicleRefinementConfirm', { uniqueId, isKept: true });
}

/** The finest piece of each kind for the best vehicle that lacks it. */
function saddleUp(vehicles: Vehicle[], { ask, tries }: Hand) {
  const pieces = ask('VehicleEquipmentList').vehicleEquipments as net.VehicleEquipment[];
  for (const part of PARTS) {
    // The finest piece goes to the first vehicle, the next to the second; where pieces run out,
    // vehicles go without.
    const free = pieces
      .filter(piece => gearRefOf(piece).part === part)
      .sort((a, b) => gearRefOf(b).order - gearRefOf(a).order);
    for (const [i, { uniqueId }] of vehicles.entries()) {
      const piece = free[i];
      if (!piece || piece.vehicleUniqueId === uniqueId) continue;
      const vehicleEquipmentUniqueId = [piece.vehicleEquipmentUniqueId];
      if (
        !tries('VehicleEquipmentPutOnOrTakeOff', {
          operatorType: 1,
          vehicleEquipmentUniqueId,
          vehicleUniqueId: uniqueId,
        })
      )
        return;
    }
  }
}
