import { CmdCode, net } from '@gen/net';
import { drawPrize, LOGGED, missingTickets, type Pool, type Prize, priceOf, timesOf } from '@/game/view/draw/drawRules';
import { cellFor } from '@/game/view/item/owned';
import { ofToday, onDay } from '../days';
import { isGreat, newsOf, tellDraw } from '../draw/news';
import { FOR_ALL, feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const HOUR = 3_600_000;

const fresh = { freeTime: 0, misses: 0, count: 0, until: 0, drawn: [] as net.ICmdDrawn[] };
/** By the pool's key. Who has drawn nothing yet has nothing saved. */
const state = {
  draws: {} as Record<string, typeof fresh>,
  drawnToday: ofToday({ ticketsPaid: {} as Record<string, number> }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

function describe(player: Player, key: string, drawn: net.ICmdDrawn[]) {
  const { freeTime, misses, count } = player.draws[key]!;
  return { key, freeTime, misses, count, drawn, ticketsPaid: ticketsPaid(player, key) };
}

/** The moment from which on he has a free draw. */
export const freeTimeOf = (player: Player, key: string) => player.draws[key]?.freeTime ?? 0;

/** What the player has drawn from a pool so far. */
function savedOf({ draws }: Player, { key, sure, until = 0 }: Pool) {
  draws[key] ??= { ...fresh, drawn: [], misses: sure?.ahead ?? 0 };
  return Object.assign(draws[key], { until });
}

/** Tickets for which the price stood today. */
export const ticketsPaid = ({ drawnToday }: Player, key: string) => drawnToday.ticketsPaid[key] ?? 0;

/** The player pays for tickets that he doesn't have, as many as the day allows. */
function notePaid(player: Player, { key, paidADay }: Pool, count: number) {
  if (!paidADay || !count) return;
  const paid = ticketsPaid(player, key) + count;
  if (paid > paidADay) refuse(ResultCode.drawEnough);
  player.drawnToday.ticketsPaid[key] = paid;
}

/** Takes tickets as far as there are any, and the price for the rest. */
export function payDraws(player: Player, pool: Pool, times: number) {
  const held = player.count(pool.ticket ?? 0);
  notePaid(player, pool, missingTickets(pool, times, held));
  player.pay(priceOf(pool, times, held));
}

/** Tickets for later. */
export function buyTickets(player: Player, pool: Pool, count: number) {
  savedOf(player, pool);
  notePaid(player, pool, count);
  player.pay(timesCell(pool.price, count));
  player.grant(pool.ticket!, count);
  player.push(CmdCode.DrawBc, { state: describe(player, pool.key, []) });
}

/**
 * Takes the price and gives what is drawn, one after the other, by the chances that the screen shows. The player's
 * client hears of it (`DrawProxy`), also when the line is cut at that moment.
 */
export function drawFrom<One extends Prize>(player: Player, pool: Pool<One>, costType: number) {
  const { key, extra, freeHours } = pool;
  const saved = savedOf(player, pool);
  const times = timesOf(costType, pool);
  if (costType === net.WishTreeCostType.FreeSummon) {
    if (!freeHours || player.now < saved.freeTime) refuse(ResultCode.drawNotFree);
    saved.freeTime = player.now + freeHours * HOUR;
  } else {
    payDraws(player, pool, times);
  }
  const prizes: One[] = [];
  let left = pool.prizes;
  const reward: net.ICmdItemVO[] = [];
  const drawn: net.ICmdDrawn[] = [];
  for (let i = 0; i < times; i++) {
    const { prize, misses } = drawPrize({ ...pool, prizes: left }, saved.misses);
    if (pool.isEmptied) left = left.filter(one => one !== prize);
    const cell = cellFor(prize, id => player.count(id));
    saved.misses = misses;
    prizes.push(prize);
    reward.push(...player.grant(cell));
    if (isGreat(pool, prize)) tellDraw(player, pool, prize.reward);
    drawn.unshift({ time: player.now, refId: prize.refId, reward: cell });
  }
  saved.count += times;
  saved.drawn = [...drawn, ...saved.drawn].slice(0, LOGGED);
  player.push(CmdCode.DrawBc, { state: describe(player, key, drawn) });
  if (extra) reward.push(...player.grant(timesCell(extra, times)));
  return { prizes, reward, drawn: drawn.reverse() };
}

onDay('forgetDraws', player => {
  const { draws } = player;
  for (const key in draws) if (draws[key]!.until && draws[key]!.until <= player.now) delete draws[key];
});

export const drawing = feature(FOR_ALL, state, {
  DrawNews: (player, { key }) => ({ news: newsOf(player, key) }),

  DrawInfo: player => ({
    states: Object.entries(player.draws).map(([key, { drawn }]) => describe(player, key, drawn)),
  }),
});
