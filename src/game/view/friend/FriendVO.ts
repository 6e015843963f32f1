import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** A player in any list of the friend screens. */
export interface FriendVO {
  playerId: number;
  nickname: string;
  personality: net.CmdPlayerPersonality[];
  vipLevel: number;
  level: number;
  identityId: number;
  isOnline: boolean;
  /** When he left, by the server's clock. */
  offlineTime: number;
  power: number;
  friendValue: number;
  canSendGift: boolean;
  canRewardGift: boolean;
  /** The player has asked him to be friends. */
  hadApplied: boolean;
}

export function friendOf(base: net.CmdFriendBaseVO, more: Partial<FriendVO> = {}): FriendVO {
  const { playerId, nickname, vipLevel, level, offlineTime, power } = base;
  return {
    playerId,
    nickname,
    personality: base.playerPersonality,
    vipLevel,
    level,
    identityId: base.identityRefId,
    isOnline: base.online,
    offlineTime,
    power,
    friendValue: 0,
    canSendGift: false,
    canRewardGift: false,
    hadApplied: false,
    ...more,
  };
}

/** How long somebody has been away. */
export function awayFor(offlineTime: number) {
  const { day, hour, minute, second } = TimerUtils.timeParse(TimerUtils.serverTime - offlineTime);
  if (day) return day + Language.p418;
  if (hour) return hour + Language.p419;
  return minute ? minute + Language.p420 : second + Language.p421;
}
