import { net } from '@gen/net';
import { PetOrderRefMgr, PetRefMgr } from '@/data/ref/PetRefMgr';
import { PoolInfoRefMgr } from '@/data/ref/PoolInfoRefMgr';

// What hatches, how likely, and for how much: for the server and the screens.

/** The pool in PoolInfoRef. */
export const PET_POOL = 3202;
export const TEN = 10;
export const FREE_EVERY_MS = 24 * 3_600_000;
/** Every egg leaves something besides the pet. */
export const IN_THE_SHELL = '1_200115_80,1_200116_2,1_205032_1';

export const timesOf = (costType: net.WishTreeCostType) => (costType === net.WishTreeCostType.TenSummon ? TEN : 1);

/** Pets of one quality are equally likely. Per cent for one egg. */
export function hatchRates() {
  const pets = PetRefMgr.it.getRefs();
  return pets.map(({ refId, order }) => ({
    refId,
    rate: PetOrderRefMgr.it.getOrderRef(order)!.rate / 10 / pets.filter(other => other.order === order).length,
  }));
}

/** Tickets as far as they are held; the price of one egg stands for each that is missing. */
export function hatchCost(costType: net.WishTreeCostType, held: number) {
  const { callVoucher, oncePrice } = PoolInfoRefMgr.it.getPoolInfoRefById(PET_POOL)!;
  const [, price, each] = oncePrice.split('_').map(Number) as [number, number, number];
  const times = timesOf(costType);
  const tickets = Math.min(held, times);
  return { ticket: { id: Number(callVoucher), count: tickets }, item: { id: price, count: each * (times - tickets) } };
}
