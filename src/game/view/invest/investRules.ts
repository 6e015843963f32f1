import { net } from '@gen/net';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';

export const TEAMS = 4;
export const TEAM_SIZE = 3;
/** Battles a day for each partner, and how often one more can be bought for all of them. */
export const FIGHTS = 3;
export const EXTRA_FIGHTS = 3;
export const FIGHT_PRICE = '1_100002_30';
/** Of the goods a town gives. */
export const DONATION_SCORE = 2;
export const CLEAR_SCORE = 20;

const HOUR = 3600_000;
const HOURS = 8;
const MONDAY = 1;
/** On Monday morning the last season is shown. */
export const OPENS_AT = 8 * HOUR;
export const WEEK = 7 * TimerUtils.oneDayMilliseconds;
/** What an hour at a point of each grade brings. Output and cost are seconds of the city's income. */
const GRADES: Readonly<Record<number, { profit: number; goods: number; score: number }>> = {
  1: { profit: 18, goods: 1, score: 10 },
  2: { profit: 25, goods: 1.5, score: 15 },
  3: { profit: 35, goods: 2, score: 22 },
};
const COST = 20;
/** Percent for each other team in town: of the own guild to the output, of anybody to the cost. */
export const FRIENDS_BONUS = 5;
export const CROWD_COST = 10;

export const TOP_LEVEL = 10;
/** So much more of its goods each level takes. */
const STEP = 40;

/** What a building has taken in all when it reaches a level. */
export const donatedAt = (level: number) => (STEP * level * (level + 1)) / 2;

export function levelOfBuilding(donated: number) {
  let level = 0;
  while (level < TOP_LEVEL && donated >= donatedAt(level + 1)) level++;
  return level;
}

export type InvestEffect = 'output' | 'defence' | 'saving' | 'scouting' | 'hours' | 'score';

/** What a guild's buildings add: percent, but for the hours. */
export function effectOf(donated: ReadonlyMap<number, number>, effect: InvestEffect) {
  const ref = InvestBuildingRefMgr.it.getRefs().find(row => row.effect === effect)!;
  return ref.perLevel * levelOfBuilding(donated.get(ref.refId) ?? 0);
}

export const longestStay = (donated: ReadonlyMap<number, number>) => HOURS + effectOf(donated, 'hours');

/** What an hour of work brings and costs, with so many other teams of friends and of anybody in town. */
export function termsOf(grade: number, donated: ReadonlyMap<number, number>, friends: number, others: number) {
  const { profit, goods, score } = GRADES[grade]!;
  const more = (percent: number) => 1 + percent / 100;
  return {
    cost: Math.round((COST * more(CROWD_COST * others)) / more(effectOf(donated, 'saving'))),
    output: Math.round((COST + profit) * more(effectOf(donated, 'output')) * more(FRIENDS_BONUS * friends)),
    goods,
    score: score * more(effectOf(donated, 'score')),
  };
}

/** The season that runs at a time, Monday to Monday. */
export function seasonAt(now: number) {
  const week = TimerUtils.formatTimeWeekly(MONDAY, now);
  const isShown = now < week + OPENS_AT;
  return {
    week,
    state: isShown ? net.InvestState.show : net.InvestState.run,
    /** When the state ends. */
    endTime: isShown ? week + OPENS_AT : week + WEEK,
  };
}

/** How much of its work a team has done, 0 to 1, and in hours. */
export function progressOf({ startTime, plannedEndTime, outputEndTime }: net.ICmdInvestStay, now: number) {
  const worked = Math.max(Math.min(now, outputEndTime) - startTime, 0);
  return { part: worked / (plannedEndTime - startTime), hours: worked / HOUR };
}

/** What a stay has brought by now: seconds of income, the coins that were not needed, and goods. */
export function harvestOf(stay: net.ICmdInvestStay, now: number) {
  const { part, hours } = progressOf(stay, now);
  return {
    seconds: Math.floor(hours * stay.outputSeconds),
    coins: Math.floor(stay.coins * (1 - part)),
    goods: Math.floor(hours * stay.goods),
  };
}
