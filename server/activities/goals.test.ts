/*
 * Holds the goal tables of the calendar's plans against what players can do. The first test works
 * out how far players of several levels come in the time of a goal, and lists the goals whose
 * target lies above the lowest of these. The second looks at shares, and at plans for life, whose
 * targets are held against what exists in total. The reference tables have to be loaded before
 * either runs.
 */
import { beforeAll, expect, test } from 'vitest';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { A_DAY, A_WEEK, type GoalRef, isGoal, isShare } from '@/game/view/dynamicActivity/activityRules';
import { eveningOf } from '@/game/view/guild/guildEvenings';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { PIECES } from '../../ref/clothes/wardrobe';
import { measureAt } from '../contests';
import { GOOD_A_DAY } from '../race/good';
import { NOTHING_DONE, type Stats } from '../stats';
import { loadTables } from '../tables';
import { nextRun, PLANS, type Plan } from './index';

beforeAll(loadTables);

const DAY = TimerUtils.oneDayMilliseconds;
const GROWN_UP = 170;
/** Of a guild so many do their part. */
const CREW = 8;
const YEAR = 365;

/** What races don't count, and so no table of good days has: how much of it anybody can do on any day. */
const ON_A_DAY: Partial<Stats> = {
  loginDays: 1,
  blessings: 3,
  basketsGiven: 1,
  flowersGiven: 5,
  arenaLosses: 3,
  messages: 20,
  shopExtensions: 1,
  manorFurnitureMade: 5,
  soulmateGifts: 3,
  honeyClubStars: 9,
  stages: 2,
  /** With what one buys. */
  treasures: 30,
  yuanPaid: Number.POSITIVE_INFINITY,
};

/**
 * No id or no row gives 0, which never raises the level that Math.max picks in the test.
 */
const opensAt = (id?: number) => (id ? (FunctionOpenRefMgr.it.getFunctionOpenRefById(id)?.level ?? 0) : 0);
const wayOpensAt = (way: unknown) => opensAt(GetAwayRefMgr.it.getGetAwayRefById(Number(way))?.jumpClass);

/** The fewest visits of the guild's peddler in any run of a year. */
function peddlersIn(plan: Plan) {
  let fewest = Number.POSITIVE_INFINITY;
  // Counted from time zero and not from the clock: it takes the runs that begin after day 365 and
  // before day 1095.
  for (let run = nextRun(plan, YEAR * DAY); run.startTime < 3 * YEAR * DAY; run = nextRun(plan, run.startTime)) {
    let visits = 0;
    for (const event of ['bargain1', 'bargain2'] as const)
      for (let at = eveningOf(event, run.startTime); at.startTime < run.endTime; at = eveningOf(event, at.endTime))
        visits++;
    fewest = Math.min(fewest, visits);
  }
  return fewest;
}

/** How far somebody of a level can come in the time of a goal. */
function mostOf(plan: Plan, { stat, resetType }: GoalRef, level: number) {
  // A run of 8 days gives a daily goal 1 day, a weekly one 7, and one without a reset all 8.
  const days = resetType === A_DAY ? 1 : resetType === A_WEEK ? Math.min(plan.runs, 7) : plan.runs;
  if (stat === 'bargains') return peddlersIn(plan);
  // What neither table has counts as 0 a day, so a figure new to the goals needs an entry in one
  // of them.
  const aDay = GOOD_A_DAY[stat as keyof Stats] ?? ON_A_DAY[stat as keyof Stats] ?? 0;
  return measureAt(aDay, level) * days * (plan.race?.among === 'guilds' ? CREW : 1);
}

const goalsOf = ({ tables }: Plan) =>
  Object.entries(tables).flatMap(([table, rows]) => rows.filter(isGoal).map(goal => ({ table, goal })));

test('every goal can be reached within its days by whoever sees it, whatever his level', () => {
  const beyond = PLANS.filter(({ isForLife }) => !isForLife).flatMap(plan => {
    const [race] = Object.values(plan.tables).flat() as { way?: number }[];
    const opens = Math.max(opensAt(plan.fnId), wayOpensAt(plan.way), plan.race ? wayOpensAt(race?.way) : 0);
    return goalsOf(plan).flatMap(({ table, goal }) => {
      const { stat, targetValue, refId } = goal;
      // Item ids and figures that only the plan's own rule raises have no daily amount to go by.
      if (!(stat in NOTHING_DONE) || plan.ownStats?.includes(stat)) return [];
      const { targetLocation } = goal as { targetLocation?: string };
      const from = Math.max(opens, wayOpensAt(targetLocation));
      // The opening level itself stays in, so the list has an entry even above 170; from 100 it is
      // 100, 115, 130, 140, 150, 170.
      const levels = [from, 60, 95, 115, 130, 140, 150, GROWN_UP].filter(level => level >= from);
      const most = Math.min(...levels.map(level => mostOf(plan, goal, level)));
      return most < targetValue ? [`${plan.key} ${table} ${refId}: ${stat} ${targetValue} of ${most}`] : [];
    });
  });
  expect(beyond).toEqual([]);
});

test('growth is measured by what a good player gains, and funds ask for no more than there is', () => {
  const shares = PLANS.flatMap(goalsOf).filter(({ goal }) => isShare(goal));
  // Without this, a filter that finds nothing would let the next check pass.
  expect(shares.length).toBeGreaterThan(20);
  expect(shares.filter(({ goal }) => goal.targetValue > 100 || goal.targetValue % 10)).toEqual([]);
  const all: Partial<Stats> = {
    clothes: PIECES.length,
    talentsJoined: TalentRefMgr.it.getAllRefs().length,
    saleStages: BargainRefMgr.it.stageCount,
  };
  for (const { goal } of PLANS.filter(({ isForLife }) => isForLife).flatMap(goalsOf))
    expect(goal.targetValue).toBeLessThanOrEqual(all[goal.stat as keyof Stats] ?? Number.POSITIVE_INFINITY);
});
