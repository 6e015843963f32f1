import { net } from '@gen/net';
import { timesCell } from '@/data/timesCell';
import { ownsAll } from '@/game/view/item/owned';
import { draw } from '@/qj/util/chance';

/** So many of the last prizes are remembered. */
export const LOGGED = 30;

// What is drawn from, how likely, and for how much: for the server and the screens of all lotteries.

export const TEN = 10;

export interface Prize {
  refId: number;
  reward: string;
  /** Weight among the others. */
  rate: number;
  /** Its quality, from 1 on. */
  grade: number;
  /** Comes in its place when the player has it already. Without it one can have several. */
  instead?: string;
  /** One collects it, though a second one is as good as the first. */
  isCollected?: boolean;
}

export interface Pool<One extends Prize = Prize> {
  /** Under this name the server keeps what a player has drawn. Pools of an activity begin with its id. */
  key: string;
  prizes: readonly One[];
  /** The cost cell of one draw. */
  price: string;
  /** One of this item pays for a draw as long as there are any; the price stands for those that are missing. */
  ticket?: number;
  /** The price stands for so many tickets a day: what makes partners stronger isn't for sale without end. */
  paidADay?: number;
  freeHours?: number;
  /**
   * A prize of this grade or better comes within so many draws; `name` is what players call it. The first time so many
   * draws are counted already.
   */
  sure?: { grade: number; within: number; name?: string; ahead?: number };
  /** The reward cell that comes with each draw. */
  extra?: string;
  /** So many are drawn at once in place of ten. */
  many?: number;
  /** Each prize is there once: what was drawn is gone. The pool holds what is left. */
  isEmptied?: boolean;
  /** When the pool is gone, and what was drawn from it is forgotten. */
  until?: number;
}

export const timesOf = (costType: number, { many = TEN }: Pick<Pool, 'many'> = {}) =>
  costType === net.WishTreeCostType.TenSummon ? many : 1;

/** Tickets for which the price stands. */
export const missingTickets = ({ price, ticket }: Pick<Pool, 'price' | 'ticket'>, times: number, held: number) =>
  ticket && price ? Math.max(times - held, 0) : 0;

/** Tickets as far as they are held, and the price for the rest. */
export function priceOf(pool: Pick<Pool, 'price' | 'ticket'>, times: number, held: number) {
  const { price, ticket } = pool;
  const bought = ticket ? missingTickets(pool, times, held) : times;
  const used = times - bought;
  return [used && `${net.CmdItemType.item}_${ticket}_${used}`, bought && timesCell(price, bought)]
    .filter(Boolean)
    .join(',');
}

/** Draws until the promised prize comes at the latest. */
export const drawsToSure = ({ sure }: Pool, misses = sure?.ahead ?? 0) => (sure ? sure.within - misses : 0);

/** One prize, and how many draws in a row have missed the promised grade now. */
export function drawPrize<One extends Prize>(pool: Pool<One>, misses: number, random = Math.random) {
  const { prizes, sure } = pool;
  const isGood = ({ grade }: Prize) => !!sure && grade >= sure.grade;
  const isSure = !!sure && drawsToSure(pool, misses) <= 1;
  const prize = draw(isSure ? prizes.filter(isGood) : prizes, ({ rate }) => rate, random);
  return { prize, misses: isGood(prize) ? 0 : misses + 1 };
}

/** In per cent, of each prize: for one draw that is not promised, and what many draws bring. */
export function oddsOf<One extends Prize>({ prizes, sure }: Pool<One>) {
  const total = prizes.reduce((sum, { rate }) => sum + rate, 0);
  const isGood = ({ grade }: Prize) => !!sure && grade >= sure.grade;
  const high = prizes.filter(isGood).reduce((sum, { rate }) => sum + rate, 0) / total;
  const often = sure && high < 1 ? high / (1 - (1 - high) ** sure.within) : high;
  return prizes.map(prize => {
    const once = (prize.rate / total) * 100;
    const share = isGood(prize) ? often / high : (1 - often) / (1 - high);
    return { prize, once, overall: once * share };
  });
}

type Held = Pick<Prize, 'reward' | 'instead' | 'isCollected'>;
const isUnique = ({ instead, isCollected }: Held) => !!instead || !!isCollected;

/** The player has it already, of what one collects. */
export const isHeld = (prize: Held, countOf: (itemId: number) => number) =>
  isUnique(prize) && ownsAll(prize.reward, countOf);

/** Nothing new is left for him. */
export const hasAll = ({ prizes }: Pool, countOf: (itemId: number) => number) => {
  const unique = prizes.filter(isUnique);
  return unique.length > 0 && unique.every(prize => isHeld(prize, countOf));
};
