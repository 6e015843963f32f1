import { eOpenRefId } from '@/data/constants';
import { VehicleEquipmentRefMgr, VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { draw } from '@/qj/util/chance';
import { hasFunction } from '../features/funcOpen';
import type { Player } from '../Player';

/** How often somebody comes back from selling live with a vehicle, and with gear for its horses. */
const VEHICLE_CHANCE = 0.04;
const GEAR_CHANCE = 0.1;
/** By quality; what is left out is never found. */
const VEHICLES: Record<number, number> = { 1: 70, 2: 25, 3: 5 };
const GEAR: Record<number, number> = { 1: 45, 2: 30, 3: 16, 4: 7, 5: 2 };

const find = <Row extends { order: number }>(rows: readonly Row[], weights: Record<number, number>) =>
  draw(rows, ({ order }) => weights[order] ?? 0);

/** What partners bring along besides their pay. */
export function bringAlong(player: Player) {
  const found: number[] = [];
  if (hasFunction(player, eOpenRefId.vehicle) && Math.random() < VEHICLE_CHANCE)
    found.push(find(VehicleRefMgr.it.getRefs(), VEHICLES).id);
  if (hasFunction(player, eOpenRefId.EquipPlayer) && Math.random() < GEAR_CHANCE)
    found.push(find(VehicleEquipmentRefMgr.it.getRefs(), GEAR).refId);
  return found.flatMap(id => player.grant(id, 1));
}
