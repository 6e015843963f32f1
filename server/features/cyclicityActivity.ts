/*
 * Serves a recurring activity whose tickets are exchanged for goods, with rewards for logins,
 * tasks, charging and a paid investment. Claims go through the shared reward functions, which rely
 * on the measure set here. The activity's red badge lights when a claim leaves the player able to
 * afford something, and goes out when he opens the exchange or when the wheel turns and nothing is
 * affordable.
 */
import { CmdCode, net } from '@gen/net';
import { type CyclicityRefs, ROUNDS, roundsSince } from '@/game/view/cyclicityActivity/cyclicityRules';
import { doneFor, leftOf } from '@/game/view/dynamicActivity/activityRules';
import { type Activity, activitiesOf, activityOf } from '../activities';
import { claim, claimAll, measure } from '../activities/rewards';
import { exchange, sellRoad } from '../activities/sales';
import { seeProgress } from '../activities/state';
import { onDay } from '../days';
import { FOR_ALL, feature } from '../feature';
import { toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { showRedPoint } from './redPoint';

const { CyclicityActivity } = net.CmdEnumActivityType;

/**
 * Pages of the client and the tables they claim from. Charge rewards are missing because they have
 * a call of their own.
 */
const TABLES: Record<net.CmdCyclicityPage, keyof CyclicityRefs> = {
  [net.CmdCyclicityPage.CyclicityLogin]: 'cyclicityActivityLoginRef',
  [net.CmdCyclicityPage.CyclicityTask]: 'cyclicityActivityTaskRef',
  [net.CmdCyclicityPage.CyclicityInvestment]: 'cyclicityActivityInvestmentRef',
};

const find = (player: Player, activityId: string) => activityOf(player, CyclicityActivity, activityId);

const { CyclicityActivityRed } = net.CmdRedPointType;
const show = (player: Player, isShown: boolean) => showRedPoint(player, { type: CyclicityActivityRed, show: isShown });

/** Whether his tickets are enough for something. */
function canExchange(player: Player, activity: Activity<CyclicityRefs>) {
  const { cyclicityActivityCollectRef: goods } = activity.tables;
  const taken = seeProgress(player, activity).taken.cyclicityActivityCollectRef;
  // Only the number in the cost is compared, against the activity's points, so this holds for
  // goods priced in those points.
  const canPay = ({ cost }: (typeof goods)[number]) => player.count(activity.points!) >= toItems([cost])[0]!.count;
  // One row that is both affordable and not used up is enough.
  return goods.some(row => canPay(row) && leftOf(row, taken, player.now));
}

/** New tickets. */
function mark(player: Player, activity: Activity<CyclicityRefs>) {
  // Only ever lights the badge. Call it after the claim, when the new tickets are already in the
  // count.
  if (canExchange(player, activity)) show(player, true);
}

/** The badge ends with its wheel: at the next one the tickets are gone. */
onDay('wheel', player => {
  const isLit = player.redPoints[CyclicityActivityRed]?.show;
  // Looks at all of his activities of this kind, since they share one badge; an unlit badge needs
  // no message.
  if (isLit && !activitiesOf(player, CyclicityActivity).some(one => canExchange(player, one))) show(player, false);
});

measure(CyclicityActivity, (player, activity, goal) =>
  goal.stat === ROUNDS ? roundsSince(activity.startTime, player.now) : doneFor(seeProgress(player, activity), goal),
);

sellRoad(
  net.CmdPayType.CyclicityActivityInvestmentType,
  CyclicityActivity,
  'cyclicityActivityInvestmentRef',
  (player, { activityId }) => player.push(CmdCode.CyclicityActivityInvestmentBc, { activityId }),
);

export const cyclicityActivity = feature(FOR_ALL, {
  CyclicityActivityCollectEnter(player, { activityId }) {
    find(player, activityId);
    // Goes out on opening even if tickets remain; a later claim can light it again.
    show(player, false);
    return {};
  },

  CyclicityActivityCollectExchange(player, { activityId, refId, count }) {
    const reward = exchange(player, find(player, activityId), 'cyclicityActivityCollectRef', refId, count);
    return { activityId, refId, reward };
  },

  CyclicityActivityTakeChargeReward(player, { activityId, refId }) {
    const activity = find(player, activityId);
    const reward = claim(player, activity, 'cyclicityActivityChargeRef', refId);
    mark(player, activity);
    return { activityId, refId, reward };
  },

  CyclicityActivityTakeReward(player, { activityId, page, refId }) {
    const activity = find(player, activityId);
    // The page comes from the client, so a value outside TABLES is possible at run time and is
    // refused.
    const reward = claimAll(player, activity, [TABLES[page] ?? refuse(ResultCode.badRequest)], refId);
    mark(player, activity);
    return { activityId, reward };
  },
});
