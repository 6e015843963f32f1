/*
 * Sells baskets that the player fills himself from a shelf, either for money or through a direct
 * request. A pick is stored by basket in the activity's state, and both ways of buying end in
 * fill, which reads it, grants the goods and returns the reward for the answer or the push
 * message.
 */
import { CmdCode, net } from '@gen/net';
import { type BasketRef, freshPicks, type SelectShopRefs } from '@/game/view/selectShop/selectShopRules';
import { type Activity, rowOf, runningOf } from '../activities';
import { sell, sellForMoney } from '../activities/sales';
import { keeps } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const { selectShop: SelectShop } = net.CmdEnumActivityType;
const BASKETS = 'selectShopBasketRef';

const stateOf = keeps(SelectShop, freshPicks);

const basketOf = (activity: Activity, refId: number) => rowOf<BasketRef>(activity, BASKETS, refId);

/** Hands over what was picked; who has not said anything gets what lies in front. */
function fill(player: Player, activity: Activity<SelectShopRefs>, basketId: number) {
  const { size, times } = basketOf(activity, basketId);
  const { selectShopShelfRef: shelf } = activity.tables;
  // A pick is not deleted after the purchase, so the next basket of this kind is filled the same
  // way. Without a pick, a basket of size 3 gets the first three rows of the shelf.
  const ids = stateOf(player, activity).picks[basketId] ?? shelf.slice(0, size).map(({ refId }) => refId);
  // Filtering the shelf gives the goods in shelf order, whatever the order of picking, and passes
  // over ids that are not on it.
  const goods = shelf.filter(({ refId }) => ids.includes(refId));
  // Every reward is multiplied by the basket's times, then all go out in a single grant.
  return player.grant(goods.map(({ reward }) => timesCell(reward, times)).join(','));
}

sellForMoney(net.CmdPayType.SelectShop, SelectShop, BASKETS, (player, activity, { refId }) => {
  const reward = fill(player, activity, refId);
  player.push(CmdCode.SelectShopBuyBc, { activityId: activity.activityId, basketId: refId, reward });
});

export const selectShop = feature(FOR_ALL, {
  SelectShopPick(player, { activityId, basketId, goodsIds }) {
    const activity = runningOf(player, SelectShop, activityId);
    const { size } = basketOf(activity, basketId);
    // Exactly size different goods are needed: for a size of 3, both 4, 5 and 4, 4, 5 are refused.
    if (goodsIds.length !== size || new Set(goodsIds).size !== size) refuse(ResultCode.badRequest);
    for (const id of goodsIds) rowOf(activity, 'selectShopShelfRef', id);
    // Stores a copy, so the state does not share its array with the request.
    stateOf(player, activity).picks[basketId] = [...goodsIds];
    return {};
  },

  SelectShopTake(player, { activityId, basketId }) {
    const activity = runningOf(player, SelectShop, activityId);
    // The sale comes first: if it is refused, nothing is handed over.
    sell(player, activity, BASKETS, basketId);
    return { activityId, reward: fill(player, activity, basketId) };
  },
});
