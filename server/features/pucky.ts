/*
 * Sells the goods of the pond activity and keeps its red point in step with the free ones. The
 * badge is worked out anew after a purchase and when the login days of a player with a session
 * change.
 */
import { net } from '@gen/net';
import { isGoods, leftOf } from '@/game/view/dynamicActivity/activityRules';
import { activitiesOf, activityOf, isRunning } from '../activities';
import { sell } from '../activities/sales';
import { seeProgress } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onStat } from '../stats';
import { hasFunction } from './funcOpen';
import { showRedPoint } from './redPoint';

const { pucky: POND } = net.CmdEnumActivityType;
const TABLE = 'puckyRef';

/** Switches the badge for what a fish gives away. */
function mark(player: Player) {
  const pond = activitiesOf(player, POND).find(one => isRunning(player, one));
  // Without a running pond or the opened function nothing is sent, not even to hide the badge.
  if (!pond || !hasFunction(player, pond.fnId!)) return;
  const { taken } = seeProgress(player, pond);
  // Free goods are those without a cost; one with something left to take is enough to show the
  // badge.
  const gifts = pond.tables[TABLE]!.filter(isGoods).filter(({ cost }) => !cost);
  const show = gifts.some(gift => leftOf(gift, taken[TABLE], player.now) > 0);
  showRedPoint(player, { type: net.CmdRedPointType.PuckyRed, show });
}

onStat((player, stat) => {
  if (stat === 'loginDays' && player.session) mark(player);
});

export const pucky = feature(FOR_ALL, {
  PuckyBuy(player, { activityId, refId, count }) {
    const reward = sell(player, activityOf(player, POND, activityId), TABLE, refId, count);
    mark(player);
    return { activityId, reward };
  },
});
