/*
 * Sells the packs of the limitBenefits activities in two ways: for money, where a push tells the
 * player what he got, and by a direct request, where the reward comes back in the answer.
 */
import { CmdCode, net } from '@gen/net';
import { activityOf } from '../activities';
import { sell, sellForMoney } from '../activities/sales';
import { FOR_ALL, feature } from '../feature';

const { limitBenefits } = net.CmdEnumActivityType;
const TABLE = 'limitBeneRef';

sellForMoney(
  net.CmdPayType.LimitBenefitsActivityType,
  limitBenefits,
  TABLE,
  (player, { activityId }, { refId }, reward) => player.push(CmdCode.LimitBeneBuyBc, { activityId, refId, reward }),
);

export const limitBene = feature(FOR_ALL, {
  LimitBeneBuy: (player, { activityId, refId }) => ({
    activityId,
    reward: sell(player, activityOf(player, limitBenefits, activityId), TABLE, refId),
  }),
});
