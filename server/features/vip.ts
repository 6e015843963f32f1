/*
 * Gives back spent attempts as time passes and sells more of them, with limits and prices from the
 * row for the player's VIP level. There is no timer: refill works out what is due whenever
 * somebody asks, buys or is about to spend. It is driven by since, the moment from which the next
 * attempt is counted, so spending code should call refillAttempts first.
 */
import type { VipModuleChallengeCountRef } from '@gen/refs';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

const state = {
  /** Since when the next attempt of each kind has been coming back; 0 while all are there. */
  attempts: {} as Record<number, { since: number }>,
  attemptsBought: ofToday({} as Record<number, number>),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const MINUTE = 60_000;

/** Gives back the attempts that are due. A new player has them all. */
function refill(player: Player, row: VipModuleChallengeCountRef) {
  const { itemRefId, restoreLimit, restoreMinutes } = row;
  // No entry means this kind was not looked at before, which is how a new player is told from one
  // who has spent his attempts.
  const known = player.attempts[itemRefId];
  const count = known ?? { since: 0 };
  player.attempts[itemRefId] = count;

  const missing = restoreLimit - player.count(itemRefId);
  // Bought attempts may lift the count above the limit; then nothing comes back and no time runs.
  if (missing <= 0) {
    count.since = 0;
  } else if (!known) {
    player.grant(itemRefId, missing);
  } else {
    // A since of 0 starts the time now. One that lies ahead, after the clock went back, is pulled
    // to the present, or due would be negative.
    count.since = Math.min(count.since || player.now, player.now);
    // With 60 minutes each, 90 minutes gone and three missing, one is due.
    const due = Math.min(Math.floor((player.now - count.since) / (restoreMinutes * MINUTE)), missing);
    player.grant(itemRefId, due);
    // Moves on by whole steps, so the 30 minutes left over in that case count for the next one.
    // Once all are back the time stops.
    count.since = due === missing ? 0 : count.since + due * restoreMinutes * MINUTE;
  }
  const nextRestoreTime = count.since && count.since + restoreMinutes * MINUTE;
  return { itemRefId, dailyBuyCount: player.attemptsBought[itemRefId] ?? 0, nextRestoreTime };
}

const rowsOf = ({ vipLevel }: Player) => VipModuleChallengeCountRefMgr.it.getRowsOfLevel(vipLevel);

/**
 * The level must have a row for this kind; callers pass kinds that do.
 */
const rowOf = (player: Player, itemRefId: number) => rowsOf(player).find(row => row.itemRefId === itemRefId)!;

/** Before attempts are spent, those that are due come back. */
export const refillAttempts = (player: Player, itemRefId: number) => refill(player, rowOf(player, itemRefId));

/** When the next one comes back; 0 while all are there. */
export const nextAttemptOf = (player: Player, itemRefId: number) => refillAttempts(player, itemRefId).nextRestoreTime;

export const vip = feature(FOR_ALL, state, {
  VipModuleChallengeCountList: player => ({ countInfos: rowsOf(player).map(row => refill(player, row)) }),

  VipBuyModuleChallengeCount(player, { itemRefId, count }) {
    const row = rowsOf(player).find(row => row.itemRefId === itemRefId) ?? refuse(ResultCode.badRequest);
    // What is due comes back first, so bought attempts don't stand in for it.
    refill(player, row);
    let bought = player.attemptsBought[itemRefId] ?? 0;
    if (count < 1) refuse(ResultCode.badRequest);
    // The whole order has to fit: with a limit of 2 and one bought, a count of 2 is refused and
    // not cut down.
    if (bought + count > row.buyLimit) refuse(ResultCode.soldOut);
    const prices = row.cost.split('#');
    const reward = Array.from({ length: count }, () => {
      // Each attempt costs the next price in the list, going on from those bought today. With 20
      // and 40 listed, the third and later ones cost 40.
      player.pay(prices[bought++] ?? prices.at(-1)!);
      return player.grant(row.reward);
    });
    player.attemptsBought[itemRefId] = bought;
    // Runs again because the purchase may have filled the count, which stops the time.
    return { countInfo: refill(player, row), reward: reward.flat() };
  },
});
