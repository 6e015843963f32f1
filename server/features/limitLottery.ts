/*
 * Runs the wishes of the limited lottery, together with its tasks and its gift shop. Each request
 * finds the running activity by its id, and for a wish poolOf turns the activity's tables into the
 * pool to draw from. Wishes, tasks and purchases can all change whether the badge should be lit,
 * so each handler ends with look, which works it out anew.
 */
import { net } from '@gen/net';
import { TEN } from '@/game/view/draw/drawRules';
import { type LimitRefs, limitPool } from '@/game/view/limitLottery/limitRules';
import { isMale } from '@/game/view/wishtree/wishRules';
import { type Activity, activitiesOf, isRunning, runningOf } from '../activities';
import { claim } from '../activities/rewards';
import { sell, sellForMoney } from '../activities/sales';
import { onLogin } from '../changes';
import { onHour } from '../days';
import { onLottery } from '../draw/news';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { isResident } from '../residents';
import { tally } from '../stats';
import { drawFrom, freeTimeOf } from './draw';
import { showRedPoint } from './redPoint';

const { LimitLottery } = net.CmdEnumActivityType;
const { LimitLotteryRed } = net.CmdRedPointType;
const GIFTS = 'limitLotteryGiftRef';

const running = (player: Player, activityId: string) => runningOf(player, LimitLottery, activityId);

/**
 * The pool depends on the player as well as on the activity, since isMale goes into it. The
 * activity needs at least one config row.
 */
function poolOf(player: Player, { activityId, closeTime, tables }: Activity<LimitRefs>) {
  const { limitLotteryConfigRef, limitLotteryPrizeRef } = tables;
  return limitPool(activityId, limitLotteryConfigRef[0]!, limitLotteryPrizeRef, isMale(player), closeTime);
}

const current = (player: Player) => activitiesOf(player, LimitLottery).find(one => isRunning(player, one));
onLottery(player => {
  const activity = current(player);
  return activity ? [poolOf(player, activity)] : [];
});

/** The badge is lit while a wish is free, or rings for ten are there. */
function look(player: Player) {
  const activity = current(player);
  const pool = activity && poolOf(player, activity);
  // Without a running activity there is no pool and show is false, which puts the badge out. The
  // free time is the moment from which a wish is free, so it counts once it is no longer ahead of
  // now.
  const show = !!pool && (freeTimeOf(player, pool.key) <= player.now || player.count(pool.ticket!) >= TEN);
  showRedPoint(player, { type: LimitLotteryRed, show });
}
onLogin(look);
// A free wish can come due, and an activity can end, without any request from the player; only
// this hourly look notices that while he stays logged in.
onHour('limitLottery', player => {
  if (!isResident(player)) look(player);
});

sellForMoney(net.CmdPayType.LimitLotteryActivityType, LimitLottery, GIFTS);

export const limitLottery = feature(FOR_ALL, {
  LimitLottery(player, { activityId, costType }) {
    const { reward, prizes } = drawFrom(player, poolOf(player, running(player, activityId)), costType);
    // Counts prizes and not requests, so a draw that brings ten adds ten.
    tally(player, 'wishes', prizes.length);
    // Has to come after the draw, because look reads the tickets and the free time that it leaves.
    look(player);
    return { activityId, reward };
  },

  LimitLotteryTask(player, { activityId, refId }) {
    const reward = claim(player, running(player, activityId), 'limitLotteryTaskRef', refId);
    look(player);
    return { activityId, refId, reward };
  },

  LimitLotteryBuy(player, { activityId, refId, count }) {
    const reward = sell(player, running(player, activityId), GIFTS, refId, count);
    look(player);
    return { activityId, refId, reward };
  },
});
