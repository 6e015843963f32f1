/*
 * Keeps count of the days that a player missed and lets him fetch their rewards later. At login
 * the whole days of absence are added to every row of the recovery table, up to a limit. Taking a
 * row turns its days into a reward and sets them back to zero, independently of the other rows.
 */
import { eOpenRefId } from '@/data/constants';
import { RewardRecoveryRefMgr } from '@/data/ref/RewardRecoveryRefMgr';
import { rewardOfDays } from '@/game/view/rewardRecovery/recoveryRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onLogin } from '../changes';
import { feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { hasFunction } from './funcOpen';

/** What lies further back is gone. */
const DAYS_AT_MOST = 3;

const state = {
  /** Days that can be fetched, by row. */
  missedDays: {} as Record<number, number>,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Whole days on which the player was not here. */
function daysAway({ now, lastOfflineTime }: Player) {
  const { zeroPoint, oneDayMilliseconds } = TimerUtils;
  // Last seen on Monday and back on Thursday makes 3 - 1 = 2 days, Tuesday and Wednesday. Rounding
  // evens out days of 23 or 25 hours, and a return on the same day gives 0 instead of -1.
  return Math.max(Math.round((zeroPoint(now) - zeroPoint(lastOfflineTime)) / oneDayMilliseconds) - 1, 0);
}

onLogin(player => {
  const days = daysAway(player);
  if (!days || !hasFunction(player, eOpenRefId.rewardRecovery)) return;
  // Days left from an earlier absence are kept: 2 old and 2 new ones become 3, the limit.
  for (const { refId } of RewardRecoveryRefMgr.it.getRefs())
    player.missedDays[refId] = Math.min((player.missedDays[refId] ?? 0) + days, DAYS_AT_MOST);
});

export const rewardRecovery = feature({ fnId: eOpenRefId.rewardRecovery, looks: ['RewardRecoveryInfo'] }, state, {
  RewardRecoveryInfo: ({ missedDays }) => ({
    infos: RewardRecoveryRefMgr.it.getRefs().map(({ refId }) => ({ refId, days: missedDays[refId] ?? 0 })),
  }),

  RewardRecoveryTake(player, { refId }) {
    const row = RewardRecoveryRefMgr.it.getRewardRecoveryRefById(refId) ?? refuse(ResultCode.badRequest);
    // Refuses a stored 0 just like a row that was never missed.
    const days = player.missedDays[refId] || refuse(ResultCode.notCollected);
    player.missedDays[refId] = 0;
    return { refId, reward: player.grant(rewardOfDays(row, player.identityRefId, days)) };
  },
});
