import { net } from '@gen/net';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { eveningOf, type GuildEvent } from '@/game/view/guild/guildEvenings';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** So much of one thing is given at once. */
export const GIVEN_AT_ONCE = 999;

const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_Banquet, Guild_Feast_End } =
  net.CmdGuildFeastStatus;

const MINUTE = 60_000;
export const ROCKETS_AT_ONCE = 10;
/** The host chooses among times so far apart. */
const STEP = 30 * MINUTE;

/** Midnight at the start of the Monday before: feasts are known by their week. */
export const weekOf = (now: number) =>
  TimerUtils.zeroPoint(now) - (TimerUtils.getNowTimeWeek(now) - 1) * TimerUtils.oneDayMilliseconds;

export const lengthOfFeast = () => GuildFeastRefMgr.it.getConfigRef().minutes * MINUTE;

/** The times at which the feast of a week may begin. At the last one it begins by itself. */
export function feastTimes(week: number) {
  const { startTime, endTime } = eveningOf('feast', week);
  const count = (endTime - lengthOfFeast() - startTime) / STEP + 1;
  return Array.from({ length: count }, (_, i) => startTime + i * STEP);
}

const PHASES: [status: net.CmdGuildFeastStatus, event: GuildEvent][] = [
  [Guild_Feast_Apply, 'feastApply'],
  [Guild_Feast_Vote, 'feastVote'],
  [Guild_Feast_Task, 'feastTask'],
];

/** What a guild does for its feast at a time, and until when. */
export function phaseOf(now: number, feastEnd: number) {
  const week = weekOf(now);
  for (const [status, event] of PHASES) {
    const { endTime } = eveningOf(event, week);
    if (now < endTime) return { status, endTime };
  }
  if (now < feastEnd) return { status: Guild_Feast_Banquet, endTime: feastEnd };
  return { status: Guild_Feast_End, endTime: eveningOf('feastApply', feastEnd).startTime };
}

/** When a dish comes to the table. */
export const servedAt = (startTime: number, { minute }: { minute: number }) => startTime + minute * MINUTE;
