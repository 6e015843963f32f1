/*
 * Serves the furniture lottery: single and tenfold draws from its pools, and a shop that sells for
 * currency or for money. It holds no state of its own, since the number of purchases is asked from
 * the records of the activity whenever an answer needs it. Draws and purchases first look up the
 * activity through running, then the table row, and only then draw or sell.
 */
import { CmdCode, net } from '@gen/net';
import {
  type FurniturePoolRef,
  type FurnitureRefs,
  type FurnitureShopRef,
  furniturePool,
  PACKAGES,
} from '@/game/view/furnitureLottery/furnitureRules';
import { type Activity, activitiesOf, isRunning, rowOf, runningOf } from '../activities';
import { sell, sellForMoney } from '../activities/sales';
import { timesTaken } from '../activities/taken';
import { onLottery } from '../draw/news';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { drawFrom } from './draw';

const { FurnitureLottery } = net.CmdEnumActivityType;
const { OnceSummon, TenSummon } = net.WishTreeCostType;
const SHOP = 'furnitureLotteryShopRef';

const running = (player: Player, activityId: string) => runningOf(player, FurnitureLottery, activityId);

const boughtOf = (player: Player, activity: Activity, { refId }: { refId: number }) => ({
  activityId: activity.activityId,
  refId,
  count: timesTaken(player, activity, SHOP, refId),
});

/**
 * Draws and the lottery news both build their pools here, so the two work from the same prizes and
 * closing time.
 */
const poolOf = (activity: Activity<FurnitureRefs>, row: FurniturePoolRef) =>
  furniturePool(activity.activityId, row, activity.tables.furnitureLotteryPrizeRef, activity.closeTime);

onLottery(player =>
  activitiesOf(player, FurnitureLottery)
    .filter(activity => isRunning(player, activity))
    .flatMap(activity => activity.tables.furnitureLotteryPoolRef.map(row => poolOf(activity, row))),
);

// A purchase for money reaches the client as a push, with the same bought record that
// FurnitureLotteryBuy returns.
sellForMoney(net.CmdPayType.furnitureLotteryDirectBuy, FurnitureLottery, SHOP, (player, activity, goods, reward) => {
  const bought = boughtOf(player, activity, goods);
  player.push(CmdCode.FurnitureLotteryBuyBc, { bought, reward });
});

export const furnitureLottery = feature(FOR_ALL, {
  FurnitureLotteryInfo(player, { activityId }) {
    // A request without activityId matches nothing and gets an empty list. Activities are not
    // filtered by isRunning here, as they are for the news.
    const wanted = activitiesOf(player, FurnitureLottery).filter(one => activityId?.includes(one.activityId));
    return { bought: wanted.flatMap(one => one.tables[SHOP].map(row => boughtOf(player, one, row))) };
  },

  FurnitureLottery(player, { activityId, refId, isOnce }) {
    const activity = running(player, activityId);
    const row = rowOf<FurniturePoolRef>(activity, 'furnitureLotteryPoolRef', refId);
    const { reward } = drawFrom(player, poolOf(activity, row), isOnce ? OnceSummon : TenSummon);
    return { activityId, refId, reward };
  },

  FurnitureLotteryBuy(player, { activityId, refId, count }) {
    const activity = running(player, activityId);
    const row = rowOf<FurnitureShopRef>(activity, SHOP, refId);
    // A package passes here only if it costs no currency, and one at a time: a free one with count
    // 3 is refused, with count 0 or none it counts as 1. Other goods skip this test.
    if (row.type === PACKAGES && (row.cost || (count || 1) !== 1)) refuse(ResultCode.badRequest);
    const reward = sell(player, activity, SHOP, refId, count || 1);
    // The count is read after the sale, not before it.
    return { bought: boughtOf(player, activity, row), reward };
  },
});
