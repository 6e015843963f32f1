import { loadTables } from '@server/tables';
import { beforeAll, expect, test } from 'vitest';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { lastRun, PLANS, type Plan } from './index';

beforeAll(loadTables);

const YEAR = 365;
/** From this level on there is an activity to play. */
const GROWN = 30;
const announced = PLANS.filter(({ isOffer, isWelcome }) => !isOffer && !isWelcome);
const levelOf = ({ fnId, way }: Plan) =>
  FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId ?? GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass)!.level;

test('a day has one activity to play, one race and five things at most, and newcomers have their part in it', () => {
  for (let day = YEAR; day < 2 * YEAR; day++) {
    const now = (day + 0.5) * TimerUtils.oneDayMilliseconds;
    const running = announced.filter(plan => now < lastRun(plan, now).endTime);
    const names = running.map(({ key }) => key).join();
    expect(running.filter(({ isMain }) => isMain).length, names).toBeLessThan(2);
    expect(running.filter(({ race, isMain }) => race && !isMain).length, names).toBeLessThan(2);
    expect(running.length, names).toBeLessThan(6);
  }
  expect(PLANS.filter(plan => plan.isMain && levelOf(plan) > GROWN)).toEqual([]);
});
