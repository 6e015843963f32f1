import { net } from '@gen/net';
import { PetOrderRefMgr, PetRefMgr } from '@/data/ref/PetRefMgr';
import { PoolInfoRefMgr } from '@/data/ref/PoolInfoRefMgr';
import { timesOf } from '@/game/view/draw/drawRules';

// What hatches, how likely, and for how much: for the server and the screens.

/** The pool in PoolInfoRef. */
export const PET_POOL = 3202;
const FREE_HOURS = 24;
/** Diamonds make up for so many whistles a day: money brings no more pets than that. */
const PAID_A_DAY = 1;
/** Every egg leaves something besides the pet. What pets grow by comes from tasks, for everybody alike. */
const IN_THE_SHELL = '1_200115_10,1_200116_1,1_205032_1';

/** Pets of one quality are equally likely. Per cent for one egg. */
export function hatchRates() {
  const pets = PetRefMgr.it.getRefs();
  return pets.map(({ refId, order }) => ({
    refId,
    rate: PetOrderRefMgr.it.getOrderRef(order)!.rate / 10 / pets.filter(other => other.order === order).length,
  }));
}

/** The nest, as one draws from it. */
export function petPool() {
  const { callVoucher, oncePrice } = PoolInfoRefMgr.it.getPoolInfoRefById(PET_POOL)!;
  return {
    key: 'pets',
    prizes: hatchRates().map(({ refId, rate }) => {
      const grade = PetRefMgr.it.getPetRefById(refId)!.order;
      return { refId, grade, rate, reward: `${net.CmdItemType.item}_${refId}_1` };
    }),
    price: oncePrice,
    ticket: Number(callVoucher),
    paidADay: PAID_A_DAY,
    freeHours: FREE_HOURS,
    extra: IN_THE_SHELL,
  };
}

/** Tickets as far as they are held; the price of one egg stands for each that is missing. */
export function hatchCost(costType: net.WishTreeCostType, held: number) {
  const { ticket, price } = petPool();
  const [, id, each] = price.split('_').map(Number) as [number, number, number];
  const times = timesOf(costType);
  const tickets = Math.min(held, times);
  return { ticket: { id: ticket, count: tickets }, item: { id, count: each * (times - tickets) } };
}
