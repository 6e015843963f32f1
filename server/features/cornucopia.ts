/*
 * Sells pots for money and hands out their rewards by day. A purchase notes its moment in the kept
 * state, the measure turns that state and the present time into a day, and taking claims from the
 * pot's own table what the measure allows.
 */
import { net } from '@gen/net';
import { dayOfPot, daysTable, freshPots, type PotDayRef } from '@/game/view/cornucopia/potRules';
import { activityOf } from '../activities';
import { claimAll, measure } from '../activities/rewards';
import { sellForMoney } from '../activities/sales';
import { keeps } from '../activities/state';
import { FOR_ALL, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';

const { cornucopia: POTS } = net.CmdEnumActivityType;

const stateOf = keeps(POTS, freshPots);

measure(POTS, (player, activity, goal) =>
  dayOfPot(stateOf.read(player, activity), (goal as PotDayRef).potRefId, player.now),
);

sellForMoney(net.CmdPayType.treasurePot, POTS, 'cornucopiaRef', (player, activity, { refId }) => {
  // Buying the same pot again replaces the earlier moment.
  stateOf(player, activity).boughtAt[refId] = player.now;
});

export const cornucopia = feature(FOR_ALL, {
  CornucopiaTake(player, { activityId, potRefId }) {
    const activity = activityOf(player, POTS, activityId);
    const table = daysTable(potRefId);
    // The table name is built from the client's potRefId, so it may name none of this activity's
    // tables.
    if (!activity.tables[table]) refuse(ResultCode.badRequest);
    return { activityId, reward: claimAll(player, activity, [table]) };
  },
});
