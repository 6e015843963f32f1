/*
 * Holds the real tables against the code that reads them: ids named in enums must have rows,
 * levels must fit together, links must lead to the expected texts, and a few getters must answer
 * rightly at their edges. The tables are loaded from disk before the first test, and the tests
 * only look things up in them.
 */
import { beforeAll, expect, test } from 'vitest';
import { CommonUtils } from '../CommonUtils';
import { EnumRp, eActivityCopyPrice, eOpenRefId, eSystemType } from '../constants';
import { ActivityCopyPriceRefMgr } from './ActivityCopyPriceRefMgr';
import { DesignWorkshopRefMgr } from './DesignWorkshopRefMgr';
import { loadTablesFromDisk } from './disk';
import { FunctionOpenRefMgr } from './FunctionOpenRefMgr';
import { PreDescRefMgr } from './PreDescRefMgr';
import { RpRefMgr } from './RpRefMgr';
import { StallAreaRefMgr, StallTeamRefMgr } from './StallRefs';

beforeAll(loadTablesFromDisk);

/**
 * A numeric enum also maps its values back to names, so the strings among them are dropped here.
 */
const numbersOf = (members: object) => Object.values(members).filter(value => typeof value === 'number');

test('every function that code names has its row, below one that opens no later', () => {
  const rows = FunctionOpenRefMgr.it;
  const missing = numbersOf(eOpenRefId).filter(id => id && !rows.getFunctionOpenRefById(id));
  const misplaced = rows.getFunctionOpenRefList().filter(({ parentId, level }) => {
    // Written as `!(a <= b)` so that a level that is not there counts as misplaced too; a row
    // whose parent is 0 is passed over.
    return parentId && !(rows.getFunctionOpenRefById(parentId)!.level <= level);
  });
  const foreshown = rows.getForeshowRefs().map(({ refId }) => rows.getFunctionOpenRefById(refId)!.level);
  expect([missing, misplaced]).toEqual([[], []]);
  expect(foreshown).toEqual(foreshown.toSorted((a, b) => a - b));
  expect([rows.getParFnId(99), rows.getSubFnIds(99)]).toEqual([0, []]);
});

test('whoever is let in finds something that he may do there', () => {
  const levelOf = (id: number) => FunctionOpenRefMgr.it.getFunctionOpenRefById(id)!.level;
  const [workshop, stalls] = [levelOf(eOpenRefId.DesignWorkshop), levelOf(eOpenRefId.stall)];
  // One row at or below the level that opens the function is enough.
  expect(DesignWorkshopRefMgr.it.getRefs().some(({ level }) => level <= workshop)).toBe(true);
  expect(StallAreaRefMgr.it.getRefs().some(({ playerLevel }) => playerLevel <= stalls)).toBe(true);
  expect(StallTeamRefMgr.it.getAllRefs().some(({ playerLevel }) => playerLevel <= stalls)).toBe(true);
});

test('every legal text is there, and its links lead to others', () => {
  const texts = numbersOf(eSystemType)
    .filter(id => id > 1000)
    .map(id => PreDescRefMgr.it.getDescRefById(id)!.desc);
  expect(texts).toHaveLength(10);
  const links = texts.flatMap(text => [...text.matchAll(/href='(\d+)'/g)].map(([, id]) => Number(id)));
  // Sorting without a comparer goes by text, which is right for numbers of four digits; a number
  // linked twice would fail.
  expect(links.toSorted()).toEqual([1003, 1004, 1005, 1006, 1008, 1009]);
  expect(texts.join('')).not.toMatch(/[{}]/);
});

test('repeated purchases cost more, until the last price holds', () => {
  const price = (bought: number) => CommonUtils.getActivityCopyPrice(eActivityCopyPrice.globalTalentStrength, bought);
  // After 5 purchases the price has gone from 50 to 100, and after 50 it is still 100.
  expect([price(0), price(5), price(50)].map(row => row?.cost)).toEqual([
    '1_100002_50',
    '1_100002_100',
    '1_100002_100',
  ]);
  expect(ActivityCopyPriceRefMgr.it.getNextPrice(99, 0)).toBeUndefined();
});

test('a badge threshold is reached by its very value', () => {
  // The threshold here is 3: two events stay below it, the third reaches it.
  expect([2, 3].map(events => RpRefMgr.it.greaterEqual(events, EnumRp.LeafEvent))).toEqual([false, true]);
});
