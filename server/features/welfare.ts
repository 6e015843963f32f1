/*
 * Gives the weekend rewards, each on its own day and once a weekend, and a single reward for
 * subscribing to the welfare topic. The taken sorts are stored with the start of their weekend and
 * emptied when they are first needed in another one, so no timer has to reset them.
 */
import { eOpenRefId } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { WeekendRewardRefMgr } from '@/data/ref/WelfareRefs';
import { isWeekendDay, WELFARE_TOPIC, weekendOf } from '@/game/view/welfare/calendarRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isSubscribed } from './platform';

const state = {
  weekend: { start: 0, sorts: [] as number[] },
  isPushRewarded: false,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** What was taken since Saturday. */
function takenOf({ weekend, now }: Player) {
  const start = weekendOf(now);
  // Changes the saved object in place, so a sort pushed by the caller is kept. A new player's
  // start of 0 differs from the current weekend and is replaced here.
  if (weekend.start !== start) Object.assign(weekend, { start, sorts: [] });
  return weekend;
}

const isWeekend = (now: number) =>
  WeekendRewardRefMgr.it.getRefs().some(({ sort }) => isWeekendDay(sort, TimerUtils.getNowTimeWeek(now)));

export const welfare = feature({ ...FOR_ALL, others: { WeekendRewardTake: eOpenRefId.weekendReward } }, state, {
  WeekendRewardInfo: player => ({ sorts: isWeekend(player.now) ? takenOf(player).sorts : [] }),

  WeekendRewardTake(player, { sort }) {
    const row = WeekendRewardRefMgr.it.getRefBySort(sort) ?? refuse(ResultCode.badRequest);
    const { sorts } = takenOf(player);
    // The day is checked before the list: a reward taken yesterday answers notCollected today, not
    // alreadyTaken.
    if (!isWeekendDay(sort, TimerUtils.getNowTimeWeek(player.now))) refuse(ResultCode.notCollected);
    if (sorts.includes(sort)) refuse(ResultCode.alreadyTaken);
    sorts.push(sort);
    return { sort, reward: player.grant(row.reward) };
  },

  WelfarePushInfo: ({ isPushRewarded }) => ({ taken: isPushRewarded }),

  WelfarePushTake(player) {
    if (player.isPushRewarded) refuse(ResultCode.alreadyTaken);
    if (!isSubscribed(player, WELFARE_TOPIC)) refuse(ResultCode.notCollected);
    player.isPushRewarded = true;
    return { reward: player.grant(ConstantRefMgr.it.getConstantRefById('WeiXinPushReward')!.value) };
  },
});
