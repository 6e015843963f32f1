import type { VipModuleChallengeCountRef } from '@gen/refs';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';

interface Count {
  /** Since when the next attempt has been coming back; 0 while all are there. */
  since: number;
  bought: number;
  /** The day of the purchases. */
  day: number;
}

const state = { attempts: {} as Record<number, Count> };
type Vip = Player & typeof state;

const MINUTE = 60_000;

/** Gives back the attempts that are due. A new player has them all. */
function refill(player: Vip, row: VipModuleChallengeCountRef) {
  const { itemRefId, restoreLimit, restoreMinutes } = row;
  const day = TimerUtils.zeroPoint(player.now);
  const known = player.attempts[itemRefId];
  const count = known ?? { since: 0, bought: 0, day };
  player.attempts[itemRefId] = count;
  if (count.day !== day) Object.assign(count, { day, bought: 0 });

  const missing = restoreLimit - player.count(itemRefId);
  if (missing <= 0) {
    count.since = 0;
  } else if (!known) {
    player.grant(itemRefId, missing);
  } else {
    count.since ||= player.now;
    const due = Math.min(Math.floor((player.now - count.since) / (restoreMinutes * MINUTE)), missing);
    player.grant(itemRefId, due);
    count.since = due === missing ? 0 : count.since + due * restoreMinutes * MINUTE;
  }
  const nextRestoreTime = count.since && count.since + restoreMinutes * MINUTE;
  return { itemRefId, dailyBuyCount: count.bought, nextRestoreTime };
}

const rowsOf = ({ vipLevel }: Player) => VipModuleChallengeCountRefMgr.it.getRowsOfLevel(vipLevel);

export const vip = feature(state, {
  VipModuleChallengeCountList: player => ({ countInfos: rowsOf(player).map(row => refill(player, row)) }),

  VipBuyModuleChallengeCount(player, { itemRefId, count }) {
    const row = rowsOf(player).find(row => row.itemRefId === itemRefId) ?? refuse(ResultCode.badRequest);
    refill(player, row);
    const attempts = player.attempts[itemRefId]!;
    if (count < 1) refuse(ResultCode.badRequest);
    if (attempts.bought + count > row.buyLimit) refuse(ResultCode.soldOut);
    const prices = row.cost.split('#');
    const reward = Array.from({ length: count }, () => {
      player.pay(prices[attempts.bought++] ?? prices.at(-1)!);
      return player.grant(row.reward);
    });
    return { countInfo: refill(player, row), reward: reward.flat() };
  },
});
