import { KFStallRefMgr, StallAreaRefMgr, StallStreetRefMgr } from '@/data/ref/StallRefs';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** With what more time for a team is paid. */
export const FOR_GOLD = 1;
export const FOR_DIAMONDS = 2;

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const MONDAY = 1;

/** The market that this city shares with its neighbours; the others are rows of `StallAreaRef`. */
export const KF_ARENA = 99;
/** The team that holds a stall there; the others are rows of `StallTeamRef`. */
export const KF_TEAM = 99;
/** Talents who hold a stall, or take one. */
export const GUARDS = 6;
/** Stalls in a street. */
export const PLACES = 5;
export const STALL_TIME = 8 * HOUR;
export const DELAY_TIME = 2 * HOUR;
/** Nobody takes anything from who was just robbed. */
export const RESPITE = HOUR / 2;
/** What a market earns more on its busy day, in per cent. */
const BUSY = 20;

const KF_IDS = 9900;
const LEVELS = [1, 1, 2, 2, 3];

export interface Pitch {
  id: number;
  areaId: number;
  /** A street of `StallStreetRef`, or a stall of `KFStallRef`. */
  streetId: number;
  /** From 1 on. */
  place: number;
  level: number;
  name: string;
  /** What it brings each minute, but for busy days. */
  income: number;
}

export const stallIdOf = (areaId: number, streetId: number, place: number) =>
  (areaId === KF_ARENA ? KF_IDS : 0) + streetId * 10 + place;

/** What lies behind the id of a stall; nothing when there is none. */
export function pitchOf(id: number): Pitch | undefined {
  const place = id % 10;
  if (place < 1 || place > PLACES) return undefined;
  if (id > KF_IDS) {
    const streetId = Math.floor((id - KF_IDS) / 10);
    const ref = KFStallRefMgr.it.getKFStallRefById(streetId);
    const income = Number(ref?.income.split(',')[place - 1]);
    return ref && { id, areaId: KF_ARENA, streetId, place, level: 4 - Math.ceil(place / 2), name: ref.name, income };
  }
  const street = StallStreetRefMgr.it.getStreetRefById(Math.floor(id / 10));
  if (!street) return undefined;
  const { areaId, refId: streetId, name } = street;
  const [low, high] = StallAreaRefMgr.it.getStallAreaRefById(areaId)!.rewardLimit.split('~').map(Number);
  const level = LEVELS[place - 1]!;
  return { id, areaId, streetId, place, level, name, income: Math.round(low! + ((high! - low!) * (level - 1)) / 2) };
}

/** Each day another market is busy. */
export function additionOf(areaId: number, now: number) {
  const day = Math.round(TimerUtils.zeroPoint(now) / TimerUtils.oneDayMilliseconds);
  return areaId === 1 + (day % StallAreaRefMgr.it.getRefs().length) ? BUSY : 0;
}

/** What a stall that opens now brings each minute. */
export const incomeAt = ({ areaId, income }: Pitch, now: number) =>
  Math.round((income * (100 + additionOf(areaId, now))) / 100);

interface Run {
  income: number;
  startTime: number;
  endTime: number;
  looted: number;
}

/** Whole minutes for which a stall has earned since its takings were collected. */
export const minutesOf = ({ startTime, endTime }: Pick<Run, 'startTime' | 'endTime'>, now: number) =>
  Math.max(Math.floor((Math.min(now, endTime) - startTime) / MINUTE), 0);

export const takingsOf = (run: Run, now: number) => Math.max(minutesOf(run, now) * run.income - run.looted, 0);

/** What a won attack takes of a stall's takings. The share is in ten-thousandths. */
export const lootOf = (takings: number, share: number) => Math.floor((takings * share) / 10_000);

export function weekOf(time: number) {
  const start = TimerUtils.formatTimeWeekly(MONDAY, time);
  return { start, end: start + 7 * TimerUtils.oneDayMilliseconds };
}
