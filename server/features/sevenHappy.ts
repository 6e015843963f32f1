/*
 * Serves the SevenHappy activity: tasks, a shop, an exchange and rewards for charging. Requests
 * find the activity, let the shared `claim`, `sell` or `exchange` do the work, and then read the
 * counts back for the answer. Apart from requests, a listener on player statistics pushes task
 * progress and adds up payments by day in `charges`, which `SevenHappyInfo` later lists.
 */
import { CmdCode, net } from '@gen/net';
import { claimState } from '@/game/view/common/claims';
import { doneFor, leftOf, type TaskRef } from '@/game/view/dynamicActivity/activityRules';
import type { SevenHappyRefs } from '@/game/view/sevenHappy/sevenHappyRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { type Activity, activitiesOf, activityOf, isRunning, rowOf } from '../activities';
import { claim } from '../activities/rewards';
import { exchange, sell } from '../activities/sales';
import { keeps, seeProgress } from '../activities/state';
import { takenIn, timesTaken } from '../activities/taken';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onStat } from '../stats';

const { SevenHappy } = net.CmdEnumActivityType;

/** Yuan by the day of the run. */
const stateOf = keeps(SevenHappy, { charges: {} as Record<number, number> });

const find = (player: Player, activityId: string) => activityOf(player, SevenHappy, activityId);

/**
 * Progress is measured anew at each call, so the same function serves the info, the push after a
 * statistic changes and the answer after a claim.
 */
function taskOf(player: Player, activity: Activity, task: TaskRef): net.ICmdSevenHappyTaskInfo {
  const progress = seeProgress(player, activity);
  const done = doneFor(progress, task);
  // A task counts as taken once `leftOf` finds no claim left at the player's present time.
  const isTaken = !leftOf(task, progress.taken.sevenHappyTaskRef, player.now);
  return { taskRefId: task.refId, state: claimState(done >= task.targetValue, isTaken), progress: done };
}

/**
 * The ids become text here because the message lists them so, and a claim turns its id back into a
 * number.
 */
const chargesTaken = (player: Player, activity: Activity<SevenHappyRefs>) =>
  takenIn(player, activity, 'sevenHappyChargeRef').map(({ refId }) => `${refId}`);

// Two things may follow from one statistic: tasks that count it are pushed anew, and a payment
// also goes into the day's sum. The task part comes first and does not end the handler, so a
// payment can do both.
onStat((player, stat, _, rise) => {
  const [activity] = activitiesOf(player, SevenHappy);
  // Outside the run nothing is pushed and a payment is not added to any day.
  if (!activity || !isRunning(player, activity)) return;
  const tasks = activity.tables.sevenHappyTaskRef.filter(task => task.stat === stat);
  // No message goes out when no task of the activity counts this statistic.
  if (tasks.length)
    player.push(CmdCode.SevenHappyTaskUpdateBc, { taskInfos: tasks.map(task => taskOf(player, activity, task)) });
  if (stat !== 'yuanPaid') return;
  // Days count from 1 in spans of 24 hours from `startTime`. A payment 25 hours after the start
  // gives floor(25 / 24) + 1 = 2.
  const days = Math.floor((player.now - activity.startTime) / TimerUtils.oneDayMilliseconds) + 1;
  const { charges } = stateOf(player, activity);
  // The first payment of a day starts from 0. With 6 already kept for the day, a rise of 6 makes
  // 12, and the push carries that sum, not the rise.
  const accumulativeCharge = (charges[days] ?? 0) + rise;
  charges[days] = accumulativeCharge;
  player.push(CmdCode.SevenHappyChargeUpdateBc, { accumulativeChargeInfo: { days, accumulativeCharge } });
});

export const sevenHappy = feature(FOR_ALL, {
  // Goods and exchanges are listed from what was taken, so a row never bought is absent instead of
  // showing a count of 0. Tasks are listed in full, whatever their state. The keys of `charges`
  // come out of `Object.entries` as text and are made numbers again.
  SevenHappyInfo(player, { activityId }) {
    const activity = find(player, activityId);
    const taken = (table: keyof SevenHappyRefs) => takenIn(player, activity, table);
    return {
      activityId,
      accumulativeChargeInfos: Object.entries(stateOf.read(player, activity).charges).map(
        ([days, accumulativeCharge]) => ({ days: Number(days), accumulativeCharge }),
      ),
      shopItemInfos: taken('sevenHappyShopRef').map(({ refId, times }) => ({ refId, buyCount: times })),
      taskInfos: activity.tables.sevenHappyTaskRef.map(task => taskOf(player, activity, task)),
      exchangeInfos: taken('sevenHappyExchangeRef').map(({ refId, times }) => ({ refId, exchangeCount: times })),
      receivedChargeReward: chargesTaken(player, activity),
    };
  },

  SevenHappyTakeChargeReward(player, { activityId, refId }) {
    const activity = find(player, activityId);
    // The table row is looked up by number, while the answer returns the id as the text that came
    // in.
    const reward = claim(player, activity, 'sevenHappyChargeRef', Number(refId));
    return { activityId, refId, reward, receivedChargeReward: chargesTaken(player, activity) };
  },

  SevenHappyTakeTaskReward(player, { activityId, taskRefId }) {
    const activity = find(player, activityId);
    const reward = claim(player, activity, 'sevenHappyTaskRef', taskRefId);
    const task = rowOf<TaskRef>(activity, 'sevenHappyTaskRef', taskRefId);
    // The task is described after the claim, so the answer carries its state with this claim
    // counted.
    return { activityId, taskRefId, reward, taskInfos: taskOf(player, activity, task) };
  },

  SevenHappyBuyShopItem(player, { activityId, refId, count }) {
    const activity = find(player, activityId);
    const reward = sell(player, activity, 'sevenHappyShopRef', refId, count);
    // Read after the sale, so the count includes what was just bought.
    const buyCount = timesTaken(player, activity, 'sevenHappyShopRef', refId);
    return { activityId, refId, reward, shopItemInfos: { refId, buyCount } };
  },

  SevenHappyExchange(player, { activityId, refId, count }) {
    const activity = find(player, activityId);
    const reward = exchange(player, activity, 'sevenHappyExchangeRef', refId, count);
    // As with the sale, the count must be read after the exchange or the client would be told the
    // old one.
    const exchangeCount = timesTaken(player, activity, 'sevenHappyExchangeRef', refId);
    return { activityId, refId, reward, exchangeInfos: { refId, exchangeCount } };
  },
});
