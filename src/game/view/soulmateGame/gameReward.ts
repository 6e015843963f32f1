import { TimerUtils } from '@/qj/util/TimerUtils';

/** What the first game that is won against a soulmate on a day brings; a daring one in blackjack brings it twice. */
export const GAME_REWARD = '1_200106_2';
export const GAME_INTIMACY = 20;

/** Whether there is still something to win from him today. */
export const isForReward = (receivedGameRewardTime: number, now: number) =>
  receivedGameRewardTime < TimerUtils.zeroPoint(now);
