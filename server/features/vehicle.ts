/*
 * Keeps the garage: vehicles arrive as items, get a number of their own, and are raised, driven,
 * shown, built into better ones or sold. followVehicles turns items into records in
 * player.vehicles, and the handlers fetch a record through vehicleOf, which also checks that the
 * function is open. A vehicle leaves through remove, so that its gear and the shown number are put
 * right. Driver, shown vehicle and gear are tied by number, where 0 means none. The file also
 * gives talents the attributes of what they drive, and residents a few vehicles of their own.
 */
import { CmdCode, type net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { VehicleLevelRefMgr, VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { FightAttributionVO } from '@/game/view/fight/FightAttributionVO';
import { orderRefOf, refOf, vehicleAttrs } from '@/game/view/vehicle/vehicleRules';
import { bestOf, ingredientsFor, PAINT_NAMES, PRECIOUS, scrollsOf } from '@/game/view/vehicle/workshopRules';
import { feature } from '../feature';
import { recordOf } from '../grow';
import { heldAmong } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onLife } from '../residents';
import { onStat, reach, tally } from '../stats';
import { idWith, onTalentAttrs } from '../talents';
import { checkOpen, hasFunction } from './funcOpen';
import { gearOf, takeOffGear } from './vehicleEquipment';

const { ALUMINIUM, EPIGRAPH, RefitItem } = eCURRENCY_INITIAL_TYPE;
/** What the smith leaves for a newcomer: enough for a first vehicle, and to try his hand at it. */
const WELCOME = [
  [ALUMINIUM, 60],
  [RefitItem, 15],
] as const;
const MOST_AT_ONCE = 20;
const NEIGHBOURS_HAVE = 4;

/**
 * The pattern for each new record. A talentRefId of 0 means nobody drives it, and level 0 that it
 * was not raised.
 */
const newVehicle = {
  itemRefId: 0,
  level: 0,
  talentRefId: 0,
  turnings: [] as { refId: number; score: number }[],
  refinements: [] as { attr: number; value: number; rolled: number; isLocked: boolean }[],
  epigraphs: [] as number[],
  paint: 0,
};

/**
 * lastId just counts up, so the number of a vehicle that is gone isn't given out again.
 */
const state = {
  vehicles: recordOf(newVehicle),
  garage: { lastId: 0, shownId: 0, isWelcomed: false },
};

type Kept = typeof state;
/**
 * Adds the fields of state to the Player type, so that other files can read player.vehicles
 * without a cast.
 */
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * The number has to belong to a vehicle that is still there; callers check that beforehand.
 */
export const describe = ({ vehicles }: Player, uniqueId: number): net.ICmdVehicleInfoVO => ({
  uniqueId,
  ...vehicles[uniqueId]!,
});

/**
 * Object keys are text, so the number is turned back before it is compared with others.
 */
const parked = ({ vehicles }: Player) =>
  Object.entries(vehicles).map(([id, vehicle]) => ({ uniqueId: Number(id), ...vehicle }));

function add(player: Player, itemRefId: number) {
  // Counted up before use: the first vehicle gets 1, which leaves 0 free for "none".
  const uniqueId = ++player.garage.lastId;
  // The pattern holds arrays, and a plain spread would make all vehicles share the same turnings
  // and epigraphs.
  player.vehicles[uniqueId] = { ...structuredClone(newVehicle), itemRefId };
  return uniqueId;
}

const arrived = heldAmong(() => VehicleRefMgr.it.getRefs().map(({ id }) => id));

/** Wherever a vehicle comes from, it comes as an item, and stands in the garage as soon as the player has it. */
export function followVehicles(player: Player) {
  // The flag is set together with the gift, so it is given once, and not before the function is
  // open.
  if (!player.garage.isWelcomed && hasFunction(player, eOpenRefId.vehicle)) {
    player.garage.isWelcomed = true;
    for (const [id, count] of WELCOME) player.grant(id, count);
  }
  // Each item unpacked is the reference of one vehicle, so two equal items become two records with
  // numbers of their own.
  const added = player.unpack(arrived(player)).map(id => add(player, id));
  if (added.length) player.push(CmdCode.VehicleCreateBc, { vehicleInfo: added.map(id => describe(player, id)) });
}

// The driver gains what his vehicle is worth, its own ratio worked in first and the worn gear
// added after. A talent without a vehicle gets an empty set, so the sum over all sources still
// works.
onTalentAttrs(Language.w35, (player, talentRefId) => {
  const uniqueId = carIdOf(player, talentRefId);
  const vehicle = player.vehicles[uniqueId];
  return vehicle
    ? vehicleAttrs(vehicle).calculateSelfRatio().addTo(gearOf(player, uniqueId))
    : new FightAttributionVO();
});

onStat((player, stat) => {
  if (stat !== 'loginDays') return;
  // One ride is counted at a change of loginDays, however many vehicles have a driver.
  if (Object.values(player.vehicles).some(vehicle => vehicle.talentRefId)) tally(player, 'rides');
});

export const carIdOf = (player: Player, talentRefId: number) => idWith(player, 'vehicles', talentRefId);

/** The neighbours drive as well: one vehicle at first, now and then another one, which somebody may have painted. */
onLife((player, draw) => {
  const count = Object.keys(player.vehicles).length;
  // With an empty garage the draw is skipped, so the first vehicle comes at once. After that one
  // time in twenty brings another, until there are four.
  if (!hasFunction(player, eOpenRefId.vehicle) || count >= NEIGHBOURS_HAVE || (count && draw(1, 20) > 1)) return;
  const kinds = VehicleRefMgr.it.getRefs().filter(({ order }) => order <= PRECIOUS);
  const uniqueId = add(player, kinds[draw(0, kinds.length - 1)]!.id);
  // Draws below 0 are raised to 0, which makes paint 0 likelier. With six names the draw has eight
  // outcomes, -2 to 5, and three of them end as 0.
  player.vehicles[uniqueId]!.paint = Math.max(draw(-2, PAINT_NAMES.length - 1), 0);
});

/**
 * The player's choice counts while that vehicle exists; otherwise bestOf chooses among those
 * parked. An empty garage has no number to give.
 */
const shownId = (player: Player) =>
  player.vehicles[player.garage.shownId] ? player.garage.shownId : bestOf(parked(player))?.uniqueId;

/** The one in which he goes out, for whoever meets him; nothing while he goes on foot. */
export function shownVehicle(player: Player) {
  // Numbers begin at 1, so looking up 0 finds nothing.
  const vehicle = player.vehicles[shownId(player) ?? 0];
  return vehicle && { itemRefId: vehicle.itemRefId, paint: vehicle.paint };
}

/**
 * The numbers of the vehicles in all of the player's racing teams, which may be neither built into
 * others nor sold.
 */
const racing = ({ racecourse }: Player) => Object.values(racecourse.teams).flatMap(({ vehicles }) => vehicles);

export function vehicleOf(player: Player, uniqueId: number) {
  checkOpen(player, eOpenRefId.vehicle);
  return player.vehicles[uniqueId] ?? refuse(ResultCode.vehicleGone);
}

/** Builds one, and tells what went into it. */
function build(player: Player, itemRefId: number) {
  if (!VehicleRefMgr.it.getVehicleRefById(itemRefId)) refuse(ResultCode.badRequest);
  const kept = new Set([player.garage.shownId, ...racing(player)]);
  // No ingredients found refuses the call, while an empty list is a valid answer: this kind needs
  // none.
  const taken = ingredientsFor(itemRefId, parked(player), kept) ?? refuse(ResultCode.vehicleIngredients);
  player.pay(ALUMINIUM, orderRefOf(itemRefId).iron);
  for (const { uniqueId } of taken) remove(player, uniqueId);
  const { garage } = VipLevelRefMgr.it.getVipLevelRefById(player.vipLevel)!;
  // Room matters just where nothing was used up. With one or more vehicles taken and one added,
  // the garage doesn't grow; with none taken, ten vehicles in a garage for ten are too many.
  if (!taken.length && Object.keys(player.vehicles).length >= garage) refuse(ResultCode.garageFull);
  tally(player, 'vehicles');
  return { uniqueId: add(player, itemRefId), taken: taken.map(({ uniqueId }) => uniqueId) };
}

function buildAll(player: Player, itemRefIds: number[]) {
  checkOpen(player, eOpenRefId.vehicle);
  if (!itemRefIds.length || itemRefIds.length > MOST_AT_ONCE) refuse(ResultCode.badRequest);
  // Built one after another, so a later one may use up what an earlier one has just made.
  const built = itemRefIds.map(id => build(player, id));
  const costUniqueIds = built.flatMap(({ taken }) => taken);
  // Leaves out what was used up again on the way. If 7 is built and then goes into 8, the answer
  // lists 7 among the costs and describes just 8.
  const left = built.filter(({ uniqueId }) => player.vehicles[uniqueId]);
  return { costUniqueIds, vehicleInfo: left.map(({ uniqueId }) => describe(player, uniqueId)) };
}

/**
 * The gear comes off first, or its pieces would stay tied to a number that no longer exists. A
 * shown vehicle that goes leaves the choice empty.
 */
function remove(player: Player, uniqueId: number) {
  takeOffGear(player, uniqueId);
  delete player.vehicles[uniqueId];
  if (player.garage.shownId === uniqueId) player.garage.shownId = 0;
}

export const vehicle = feature({ fnId: eOpenRefId.vehicle, looks: ['VehicleInfoList'] }, state, {
  VehicleInfoList: player => ({
    vehicleInfo: Object.keys(player.vehicles).map(id => describe(player, Number(id))),
    shownId: player.garage.shownId,
  }),

  VehicleLevelUp(player, { uniqueId, targetLevel }) {
    const vehicle = vehicleOf(player, uniqueId);
    // The target must lie above the present level. The two limits after it are separate: one comes
    // from the kind of vehicle, the other from the player's own level.
    if (targetLevel <= vehicle.level) refuse(ResultCode.badRequest);
    if (targetLevel > orderRefOf(vehicle.itemRefId).maxLevel) refuse(ResultCode.vehicleFull);
    const { maxVehicleLevel } = PlayerLevelRefMgr.it.getPlayerLevelRefById(player.level)!;
    if (targetLevel > maxVehicleLevel) refuse(ResultCode.vehicleCapped);
    // Paid in one sum for all steps between the two levels, so it has to be worked out before the
    // level changes.
    player.pay(ALUMINIUM, VehicleLevelRefMgr.it.getCost(vehicle.level, targetLevel));
    vehicle.level = targetLevel;
    reach(player, 'vehicleLevel', targetLevel);
    return { uniqueId, level: targetLevel };
  },

  VehiclePutOnOrTakeOff(player, { talentRefId, uniqueId, operatorType }) {
    const vehicle = vehicleOf(player, uniqueId);
    // An operatorType of 0 takes the driver out, and he must be the one who really sits in it.
    if (!operatorType) {
      if (vehicle.talentRefId !== talentRefId) refuse(ResultCode.badRequest);
      vehicle.talentRefId = 0;
      return { talentRefId, uniqueId, operatorType };
    }
    if (!player.talents[talentRefId]) refuse(ResultCode.talentMissing);
    // A talent drives one vehicle at most, so he leaves his old one first. Were that the same
    // vehicle, the next assignment puts him back; whoever drove the new one before is replaced.
    const before = player.vehicles[carIdOf(player, talentRefId)];
    if (before) before.talentRefId = 0;
    vehicle.talentRefId = talentRefId;
    tally(player, 'rides');
    return { talentRefId, uniqueId, operatorType };
  },

  /** What was engraved comes back whole. */
  VehicleSale(player, { uniqueId: uniqueIds }) {
    if (!uniqueIds.length) refuse(ResultCode.badRequest);
    // Checked and removed one by one, so a number given twice is refused the second time because
    // its vehicle is gone.
    const reward = uniqueIds.flatMap(id => {
      const vehicle = vehicleOf(player, id);
      if (vehicle.talentRefId) refuse(ResultCode.vehicleDriven);
      if (vehicle.level) refuse(ResultCode.vehicleRaised);
      if (refOf(vehicle.itemRefId).order >= PRECIOUS) refuse(ResultCode.vehiclePrecious);
      if (id === shownId(player)) refuse(ResultCode.vehicleShown);
      if (racing(player).includes(id)) refuse(ResultCode.vehicleRaces);
      remove(player, id);
      // The record is still in hand after its removal, so its scrolls can be counted from it.
      return [...player.grant(orderRefOf(vehicle.itemRefId).sale), ...player.grant(EPIGRAPH, scrollsOf(vehicle))];
    });
    return { uniqueId: uniqueIds, reward };
  },

  // The list is cut one above the limit: a count of 1000 makes 21 entries, which buildAll refuses,
  // without first filling a huge array. A count of 0 makes an empty list, refused as well.
  VehicleCompose: (player, { composeRefId, count }) =>
    buildAll(
      player,
      Array.from({ length: Math.min(count, MOST_AT_ONCE + 1) }, () => composeRefId),
    ),

  VehicleQuickCompose: (player, { composeRefId }) => buildAll(player, composeRefId),

  VehicleReset(player, { uniqueId }) {
    const vehicle = vehicleOf(player, uniqueId);
    if (!vehicle.level) refuse(ResultCode.vehicleNotRaised);
    // Pays back what lies between 0 and the present level, by the same table that VehicleLevelUp
    // charges from, so it must come before the level is cleared.
    const reward = player.grant(ALUMINIUM, VehicleLevelRefMgr.it.getCost(0, vehicle.level));
    vehicle.level = 0;
    return { vehicleInfo: describe(player, uniqueId), reward };
  },

  VehicleShow(player, { uniqueId }) {
    // A 0 passes unchecked: it takes the choice back, and shownId falls to the best one again.
    if (uniqueId) vehicleOf(player, uniqueId);
    player.garage.shownId = uniqueId;
    return { uniqueId };
  },
});
