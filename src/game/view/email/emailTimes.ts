/*
 * Turns the sending and expiry times of a letter into short texts.
 */
import type { net } from '@gen/net';
import { TimerUtils } from '@/qj/util/TimerUtils';

export const timeSent = ({ sendTime }: net.CmdEmailVO) => TimerUtils.timeFormat(sendTime, 'MM-dd hh:mm');

export function timeLeft({ expireTime }: net.CmdEmailVO) {
  // Rounds up: 25 hours left count as 2 days, while 24 hours or less give at most 1 and read as
  // the last day.
  const days = Math.ceil((expireTime - TimerUtils.serverTime) / TimerUtils.oneDayMilliseconds);
  return days > 1 ? `还留${days}天` : '今天到期';
}
