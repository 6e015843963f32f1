import { net } from '@gen/net';
import { PoolInfoRefMgr } from '@/data/ref/PoolInfoRefMgr';
import { TalentRecruitRefMgr } from '@/data/ref/TalentRecruitRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { oddsOf, type Pool, priceOf } from '@/game/view/draw/drawRules';

// Who comes to the job fair, how likely, and for how much: for the server and the screens.

export const WISHES = 2;
/** A wished talent is so much likelier than the others of his grade. */
export const WISH_WEIGHT = 2;
export const FREE_EVERY_MS = 8 * 3_600_000;

export const recruitRef = (type: number) => TalentRecruitRefMgr.it.getRecruitRef(type)!;

/** Everybody whom a player of this level may meet. Who is known to him comes in any case. */
export const candidates = (playerLevel: number, known: readonly number[]) =>
  TalentRefMgr.it.getAllRefs().filter(({ refId, fairLevel }) => playerLevel >= fairLevel || known.includes(refId));

/** Per cent of each grade, from green on, for one draw that is not promised. */
export const ratesOf = (type: number) => recruitRef(type).rates.split('_').map(Number);

/** The grades from which one draws, and for how much. */
export function recruitPool(type: number): Pool {
  const { poolId, vouchers, sureOrder, sureWithin } = recruitRef(type);
  const { callVoucher, oncePrice } = PoolInfoRefMgr.it.getPoolInfoRefById(poolId)!;
  return {
    key: `recruit${type}`,
    prizes: ratesOf(type).map((rate, i) => ({ refId: i + 1, grade: i + 1, rate, reward: '' })),
    price: oncePrice || `${net.CmdItemType.item}_${callVoucher}_${vouchers}`,
    ticket: oncePrice ? Number(callVoucher) : undefined,
    sure: { grade: sureOrder, within: sureWithin },
  };
}

/** The same, with the promised ones: what many draws bring. */
export const overallRatesOf = (type: number) => oddsOf(recruitPool(type)).map(({ overall }) => overall);

/** Tickets that diamonds make up for in a day: money brings no more partners than that. The first day is there to find some. */
export const ticketsForDiamonds = (isFirstDay: boolean) => (isFirstDay ? 50 : 10);

/** Tickets as far as they are held, diamonds for the rest; or points. */
export const recruitCost = (type: number, times: number, held: number) => priceOf(recruitPool(type), times, held);
