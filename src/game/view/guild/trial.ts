import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { Label } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { GuildProxy } from './GuildProxy';
import { isTrialLate } from './guildRules';

const SUNDAY = 7;

export const trialLevel = () => GameUtil.getConstantRefNumber('GUILD_BOSS_OPEN_TARGET_GUILD_LEVEL');
export const trialAttempts = () => ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.GUILD_TRIAL_CHALLENGE);
export const isBeaten = (refId: number) => !!GuildProxy.re.trial.guildBossInfoData.get(refId)?.dead;
export const isOpen = (refId: number) => !!GuildProxy.re.trial.guildBossInfoData.get(refId)?.unlocked;

/** The door before which the guild stands; nothing when all are done for today. */
export const nextDoor = () => GuildBossRefMgr.it.getRefs().find(({ refId }) => !isBeaten(refId));

/** Whether there is something to do for the player: a door to hit, or one to open. */
export function isShowRp() {
  const { guildInfoData, isLeader } = GuildProxy.re;
  const door = nextDoor();
  if (!door || !guildInfoData) return false;
  if (isOpen(door.refId)) return trialAttempts() > 0;
  return isLeader && guildInfoData.guildSupplies >= door.cost && !isTrialLate(TimerUtils.serverTime);
}

/** Counts down to the end of the week. */
export function drawWeekLeft(label: Label) {
  const end = TimerUtils.formatTimeWeekly(SUNDAY) + TimerUtils.oneDayMilliseconds;
  label.text = `本周结算 ${TimerUtils.leftTime(end - TimerUtils.serverTime, 'dd天hh:mm:ss')}`;
}
