import type { net } from '@gen/net';
import type { ProductRef } from '@gen/refs';
import { type ActivityGoods, costFor, isGoods, leftOf, ROAD_BOUGHT } from '@/game/view/dynamicActivity/activityRules';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { type Activity, isRunning, rowOf, runningOf } from './index';
import { raise, riseOf, seeProgress } from './state';
import type { TablesOf } from './tables';
import { take, timesTaken } from './taken';

type Kind = net.CmdEnumActivityType;

/** Sells something while the activity runs. */
export function sell(player: Player, activity: Activity, table: string, refId: number, count = 1) {
  if (!isRunning(player, activity)) refuse(ResultCode.activityOver);
  return exchange(player, activity, table, refId, count);
}

/** The same for what can be had until the activity is gone. */
export function exchange(player: Player, activity: Activity, table: string, refId: number, count = 1) {
  const goods = rowOf<ActivityGoods>(activity, table, refId);
  if (!isGoods(goods) || goods.productId || count < 1) refuse(ResultCode.badRequest);
  if ((goods.vip ?? 0) > player.vipLevel) refuse(ResultCode.vipShort);
  const bought = timesTaken(player, activity, table, refId);
  take(player, activity, table, goods, count, costFor(goods, bought, count));
  return player.grant(timesCell(goods.reward, count));
}

type Paid<K extends Kind> = (
  player: Player,
  activity: Activity<TablesOf<K>>,
  goods: ActivityGoods,
  reward: net.ICmdItemVO[],
) => void;

/**
 * Sells the rows of an activity's table that name a product. `tell` is the activity's own push, for who looks at it. An
 * order names the activity only where several of a kind may run at once.
 */
export function sellForMoney<K extends Kind>(payType: net.CmdPayType, type: K, table: string, tell?: Paid<K>) {
  const goodsIn = (activity: Activity, productId: number) =>
    activity.tables[table]!.filter(isGoods).find(row => row.productId === productId);
  const find = (player: Player, productId: number, activityId: string) => {
    const activity = runningOf(
      player,
      type,
      one => (!activityId || one.activityId === activityId) && !!goodsIn(one, productId),
    );
    return { activity, goods: goodsIn(activity, productId)! };
  };
  const left = (player: Player, { refId }: ProductRef, param: string) => {
    const { activity, goods } = find(player, refId, param);
    return leftOf(goods, seeProgress(player, activity).taken[table], player.now);
  };
  onPaid(payType, {
    check(player, product, param) {
      if (!left(player, product, param)) refuse(ResultCode.soldOut);
    },
    left,
    deliver(player, { refId }, param) {
      const { activity, goods } = find(player, refId, param);
      take(player, activity, table, goods);
      const reward = player.grant(goods.reward);
      tell?.(player, activity, goods, reward);
    },
  });
}

/** A run whose road is for sale: the first row of `table` names the product. */
function roadFor<K extends Kind>(player: Player, type: K, table: string, productId: number) {
  const isSold = (activity: Activity) => (activity.tables[table]![0] as { productId?: number }).productId === productId;
  return runningOf(player, type, isSold);
}

/** Opens the paid side of an activity's road, once a run. */
export function openRoad(player: Player, activity: Activity) {
  if (riseOf(player, activity, ROAD_BOUGHT)) refuse(ResultCode.soldOut);
  raise(player, activity, ROAD_BOUGHT, 1);
}

/** The same for money. */
export function sellRoad<K extends Kind>(
  payType: net.CmdPayType,
  type: K,
  table: string,
  tell: (player: Player, activity: Activity<TablesOf<K>>) => void,
) {
  onPaid(payType, {
    check(player, { refId }) {
      if (riseOf(player, roadFor(player, type, table, refId), ROAD_BOUGHT)) refuse(ResultCode.soldOut);
    },
    deliver(player, { refId }) {
      const activity = roadFor(player, type, table, refId);
      openRoad(player, activity);
      tell(player, activity);
    },
  });
}
