import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, WishType } from '@/data/constants';
import { PoolInfoRefMgr } from '@/data/ref/PoolInfoRefMgr';
import { WishPrizeRefMgr } from '@/data/ref/WishRefMgr';
import type { Pool } from '@/game/view/draw/drawRules';

// What falls from the wish tree, and what a wish costs: for the server and the screens.

const FREE_HOURS = 24;
/** Diamonds make up for so many tickets a day: clothes and gold raise what all shops earn. */
const PAID_A_DAY = 10;
const GEM = `${net.CmdItemType.item}_${eCURRENCY_INITIAL_TYPE.WISH_DIAMOND_COIN}_1`;
const PROMISES: Partial<Record<WishType, Pool['sure']>> = {
  [WishType.DIAMAND]: { grade: 5, within: 50, name: '整套衣裳' },
  [WishType.SILVER]: { grade: 4, within: 30, name: '五星单品' },
};

export const isMale = ({ gender }: { gender: net.CmdGenderEnum }) => gender === net.CmdGenderEnum.MALE;

/** The clothes are those for the player's own figure. */
export function wishPool(kind: WishType, isMale: boolean): Pool {
  const { callVoucher, oncePrice } = PoolInfoRefMgr.it.getPoolInfoRefById(kind)!;
  return {
    key: `wish${kind}`,
    prizes: WishPrizeRefMgr.it.getRefs(kind, isMale),
    price: oncePrice,
    ticket: Number(callVoucher) || undefined,
    paidADay: kind === WishType.DIAMAND ? PAID_A_DAY : undefined,
    freeHours: kind === WishType.CARD ? undefined : FREE_HOURS,
    sure: PROMISES[kind],
    extra: kind === WishType.DIAMAND ? GEM : undefined,
  };
}
