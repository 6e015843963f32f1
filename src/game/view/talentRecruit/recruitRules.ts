import { net } from '@gen/net';
import { PoolInfoRefMgr } from '@/data/ref/PoolInfoRefMgr';
import { TalentRecruitRefMgr } from '@/data/ref/TalentRecruitRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { timesCell } from '@/data/timesCell';

// Who comes to the job fair, how likely, and for how much: for the server and the screens.

export const WISHES = 2;
/** A wished talent is so much likelier than the others of his grade. */
export const WISH_WEIGHT = 2;
export const TEN = 10;
export const FREE_EVERY_MS = 8 * 3_600_000;

export const recruitRef = (type: number) => TalentRecruitRefMgr.it.getRecruitRef(type)!;

/** Everybody whom a player of this level may meet. Who is known to him comes in any case. */
export const candidates = (playerLevel: number, known: readonly number[]) =>
  TalentRefMgr.it.getAllRefs().filter(({ refId, fairLevel }) => playerLevel >= fairLevel || known.includes(refId));

/** Per cent of each grade, from green on, for one draw that is not promised. */
export const ratesOf = (type: number) => recruitRef(type).rates.split('_').map(Number);

const sum = (rates: number[]) => rates.reduce((total, rate) => total + rate, 0);

/** The same, with the promised ones: what many draws bring. */
export function overallRatesOf(type: number) {
  const { sureOrder, sureWithin } = recruitRef(type);
  const rates = ratesOf(type);
  const high = sum(rates.slice(sureOrder - 1)) / 100;
  const often = high / (1 - (1 - high) ** sureWithin);
  return rates.map((rate, i) => rate * (i + 1 >= sureOrder ? often / high : (1 - often) / (1 - high)));
}

/** Draws until somebody of the promised grade comes at the latest. */
export const drawsToSure = (type: number, misses: number) => recruitRef(type).sureWithin - misses;

/** Tickets that diamonds make up for in a day: money brings no more partners than that. The first day is there to find some. */
export const ticketsForDiamonds = (isFirstDay: boolean) => (isFirstDay ? 50 : 10);

/** Vouchers as far as they are held; where a price stands for them, it makes up for the rest. */
export function recruitCost(type: number, times: number, held: number) {
  const { poolId, vouchers } = recruitRef(type);
  const { callVoucher, oncePrice } = PoolInfoRefMgr.it.getPoolInfoRefById(poolId)!;
  const needed = vouchers * times;
  const paid = oncePrice ? Math.min(held, needed) : needed;
  const cells = [
    paid && `${net.CmdItemType.item}_${callVoucher}_${paid}`,
    needed > paid && timesCell(oncePrice, needed - paid),
  ];
  return cells.filter(Boolean).join(',');
}
