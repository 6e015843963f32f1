import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { orderRefOf } from './vehicleRules';
import { ingredientsFor, type Parked } from './workshopRules';

const MOST = 8;
/** Finer ones are built one by one. */
const FINEST = 4;

/** What goes into each of them when they are built one after the other. */
export function takenFor(itemRefIds: readonly number[], vehicles: readonly Parked[], kept: ReadonlySet<number>) {
  let left = vehicles;
  return itemRefIds.map(id => {
    const taken = ingredientsFor(id, left, kept);
    left = left.filter(vehicle => !taken?.includes(vehicle));
    return taken;
  });
}

/** What can be made of the vehicles that stand about, each of them used once, those first that the player hasn't got. */
export function quickPlan(vehicles: readonly Parked[], kept: ReadonlySet<number>, iron: number) {
  const plan: number[] = [];
  for (let order = FINEST; order > 1; order--) {
    const kinds = VehicleRefMgr.it.getRefs().filter(ref => ref.order === order);
    const held = (id: number) =>
      vehicles.filter(({ itemRefId }) => itemRefId === id).length + plan.filter(one => one === id).length;
    while (plan.length < MOST) {
      const { id } = kinds.reduce((rarest, ref) => (held(ref.id) < held(rarest.id) ? ref : rarest));
      const isPossible = !!takenFor([...plan, id], vehicles, kept).at(-1);
      if (!isPossible || orderRefOf(id).iron > iron) break;
      iron -= orderRefOf(id).iron;
      plan.push(id);
    }
  }
  return plan;
}
