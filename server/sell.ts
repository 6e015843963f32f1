/*
 * Takes the price and hands over the reward for several purchases at once, and notes them in the
 * caller's `purchases`, which limits the next ones.
 */
import { type ActivityGoods, IN_ALL, leftOf, type Purchases } from '@/game/view/dynamicActivity/activityGoods';
import { timesCell } from './items';
import type { Player } from './Player';
import { ResultCode, refuse } from './refuse';

/** Sells something of an activity, as often as its limit allows. */
export function sell(player: Player, goods: ActivityGoods, purchases: Purchases, count: number, limitType = IN_ALL) {
  const { refId, cost, reward, limit } = goods;
  if (count < 1) refuse(ResultCode.badRequest);
  const left = leftOf(goods, purchases, player.now, limitType);
  if (count > left) refuse(ResultCode.soldOut);
  player.pay(timesCell(cost, count));
  // `limit - left` is what counts already: with a limit of 5, 3 left and 2 bought now, 4 are
  // noted.
  purchases[refId] = { times: limit - left + count, at: player.now };
  return player.grant(timesCell(reward, count));
}
