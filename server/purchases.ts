import { randomUUID } from 'node:crypto';
import { CmdCode, type net } from '@gen/net';
import type { ProductRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onDay } from './days';
import { writeEmail } from './features/email';
import type { Player } from './Player';
import { Refusal, ResultCode, refuse } from './refuse';
import { tally } from './stats';

const { DIAMONDS } = eCURRENCY_INITIAL_TYPE;
/** Diamonds for a yuan: where the goods of a paid order cannot be handed over any more, and what counts as charged. */
export const DIAMONDS_A_YUAN = 100;
/** Of so many orders one remembers that they were delivered. */
const REMEMBERED = 50;
/** So long an order waits for its money; nobody who means it places so many meanwhile. */
const MONEY_MAY_COME = 7 * TimerUtils.oneDayMilliseconds;
const MANY = 1000;
/** As long as the practice payment may take, with its line. */
const LONGEST_WAIT = 60_000;
/** An order's text names an activity. */
const LONGEST_PARAM = 100;

export const purchases = {
  /** Not delivered yet, by order id. From `paidAt` on the money is there. */
  orders: {} as Record<string, { productId: number; param: string; placedAt?: number; paidAt: number }>,
  delivered: [] as string[],
  payTimes: {} as Record<number, number>,
};

type Kept = typeof purchases;
declare module './Player' {
  interface Player extends Kept {}
}

onDay('chargedToday', player => {
  player.cumulativeChargeDaily = 0;
});

/** What a feature sells for money. */
interface Seller {
  /** Refuses what the player can't buy now. Without it all products of the kind are always for sale. */
  check?(player: Player, product: ProductRef, param: string): void;
  /** How many the player can still have of what is sold more than once. */
  left?(player: Player, product: ProductRef, param: string): number;
  /** Hands over what was paid, and tells the client of it by the feature's own push. Does not refuse. */
  deliver(player: Player, product: ProductRef, param: string): void;
}
const sellers = new Map<net.CmdPayType, Seller>();

/** A feature sells the products of a kind. Paid goods come from here alone. */
export const onPaid = (payType: net.CmdPayType, seller: Seller) => sellers.set(payType, seller);

const productOf = (id: number) => ProductRefMgr.it.getProductRefById(id) ?? refuse(ResultCode.badRequest);
const sellerOf = ({ payType }: ProductRef) => sellers.get(payType) ?? refuse(ResultCode.badRequest);

/** The order id with which the platform's payment starts. */
export function placeOrder(player: Player, payType: net.CmdPayType, productId: number, param = '') {
  const product = productOf(productId);
  if (product.payType !== payType || param.length > LONGEST_PARAM) refuse(ResultCode.badRequest);
  const { check, left } = sellerOf(product);
  check?.(player, product, param);
  const { orders } = player;
  const coming = Object.values(orders).filter(
    order => order.paidAt && order.productId === productId && order.param === param,
  ).length;
  if (check && coming >= (left?.(player, product, param) ?? 1)) refuse(ResultCode.paidAlready);
  const { now } = player;
  for (const [id, { paidAt, placedAt = now }] of Object.entries(orders))
    if (!paidAt && placedAt < now - MONEY_MAY_COME) delete orders[id];
  if (Object.keys(orders).length >= MANY) refuse(ResultCode.badRequest);
  const id = randomUUID();
  orders[id] = { productId, param, placedAt: now, paidAt: 0 };
  return id;
}

/** The platform has the money, or will have it after so many seconds. It may say so again. */
export function payOrder(player: Player, id: string, seconds = 0) {
  const { orders, delivered } = player;
  if (delivered.includes(id)) return;
  const order = Object.hasOwn(orders, id) ? orders[id]! : refuse(ResultCode.badRequest);
  order.paidAt ||= player.now + seconds * 1000;
  if (seconds) player.later(seconds, () => deliverPaid(player.other(player.playerId)!));
  else deliverPaid(player);
}

/** Hands over all that is paid: when the money comes, and when the player does, if the server stood still meanwhile. */
export function deliverPaid(customer: Player) {
  const { now } = customer;
  for (const [id, { productId, param, paidAt }] of Object.entries(customer.orders)) {
    if (!paidAt || (paidAt > now && paidAt < now + LONGEST_WAIT)) continue;
    delete customer.orders[id];
    customer.delivered = [...customer.delivered, id].slice(-REMEMBERED);
    deliver(customer, productOf(productId), param);
  }
}

/** What was paid and not delivered when the server stopped comes without being asked for. `player` is anybody of the city. */
export function awaitPaid(player: Player) {
  for (const { playerId, orders, now } of player.everybody)
    for (const { paidAt } of Object.values(orders))
      if (paidAt) player.later(Math.max(paidAt - now, 0) / 1000, () => deliverPaid(player.other(playerId)!));
}

function deliver(player: Player, product: ProductRef, param: string) {
  const { refId, name, price, vipExp } = product;
  const isLate = !canBuy(player, product, param);
  player.payTimes[refId] = timesPaid(player, refId) + 1;
  player.cumulativeCharge += price;
  player.cumulativeChargeDaily += price * DIAMONDS_A_YUAN;
  raiseVip(player, vipExp);
  if (isLate) player.grant(DIAMONDS, price * DIAMONDS_A_YUAN);
  else sellerOf(product).deliver(player, product, param);
  tally(player, 'yuanPaid', price);
  const tips = isLate ? `${name}已经卖完了，换成等价的钻石给你` : `付款成功：${name}`;
  player.push(CmdCode.PaySuccessBc, { tips, payChannelInfo: channelOf(player, product) });
  if (!player.session?.socket) writeEmail(player, isLate ? 'paidLate' : 'paid', { name, price });
}

function canBuy(player: Player, product: ProductRef, param: string) {
  try {
    sellerOf(product).check?.(player, product, param);
    return true;
  } catch (fault) {
    if (fault instanceof Refusal) return false;
    throw fault;
  }
}

/** Nothing else raises it. */
function raiseVip(player: Player, exp: number) {
  player.vipExp += exp;
  for (;;) {
    const next = VipLevelRefMgr.it.getVipLevelRefById(player.vipLevel + 1);
    if (!next || player.vipExp < next.vipScore) return;
    player.vipLevel++;
  }
}

/** How often the player has paid for a product. */
export const timesPaid = (player: Player, productId: number) => player.payTimes[productId] ?? 0;

export const channelOf = (player: Player, { refId, payType }: ProductRef): net.ICmdPayChannelInfo => ({
  key: `${refId}`,
  payType,
  payTimes: timesPaid(player, refId),
});
