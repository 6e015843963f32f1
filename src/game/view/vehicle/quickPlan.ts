import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { orderRefOf } from './vehicleRules';
import { ingredientsFor, type Parked } from './workshopRules';

const MOST = 8;
/** Finer ones are built one by one. */
const FINEST = 4;

/** What can be made of the vehicles that stand about, each of them used once, those first that the player hasn't got. */
export function quickPlan(vehicles: readonly Parked[], iron: number) {
  const plan: number[] = [];
  const used = new Set<number>();
  for (let order = FINEST; order > 1; order--) {
    const kinds = VehicleRefMgr.it.getRefs().filter(ref => ref.order === order);
    const held = (id: number) =>
      vehicles.filter(({ itemRefId }) => itemRefId === id).length + plan.filter(one => one === id).length;
    while (plan.length < MOST) {
      const { id } = kinds.reduce((rarest, ref) => (held(ref.id) < held(rarest.id) ? ref : rarest));
      const taken = ingredientsFor(
        id,
        vehicles.filter(({ uniqueId }) => !used.has(uniqueId)),
      );
      if (!taken || orderRefOf(id).iron > iron) break;
      iron -= orderRefOf(id).iron;
      for (const { uniqueId } of taken) used.add(uniqueId);
      plan.push(id);
    }
  }
  return plan;
}
