/*
 * Words a phase of the feast as a span of weekdays, taken from the guild's calendar.
 */
import { Language } from '@/data/Language';
import { eveningOf, type GuildEvent } from '@/game/view/guild/guildEvenings';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';

const DAYS = '一二三四五六日';
/**
 * Weekdays count from 1 for Monday, the string from 0.
 */
const dayOf = (time: number) => `周${DAYS[TimerUtils.getNowTimeWeek(time) - 1]}`;

/** On which days of the week something is done. */
export function phaseText(event: GuildEvent, what: string) {
  const { startTime, endTime } = eveningOf(event);
  // The end is exclusive: one at midnight on Wednesday must read as Tuesday, hence one millisecond
  // less.
  return StringUtil.format(Language.m40, `${dayOf(startTime)}${Language.m41}${dayOf(endTime - 1)}`, what);
}
