/*
 * Tests which faults `planFaults` finds in a made-up calendar file, and that `weekOf` refuses an
 * unknown key. A sound plan has to pass in silence; each case of the table then spoils one thing
 * and expects exactly one message, so a check that fires twice or in the wrong place fails too.
 */
import { expect, test } from 'vitest';
import { weekOf } from '../../server/activities/weeks.ts';
import { eOpenRefId } from '../../src/data/constants.ts';
import { type Named, planFaults } from './plans.ts';
import type { Source } from './tables/source.ts';

const rowsOf = (name: string, id: number): Source => ({ name, at: name, columns: ['id'], rows: [[id]] });
const named = [
  rowsOf('ItemRef', 100002),
  rowsOf('FunctionOpenRef', eOpenRefId.Flop),
  rowsOf('GetAwayRef', 5),
  rowsOf('ProductRef', 411),
];
const goal = { refId: 1, stat: 'farmHarvests', targetValue: 3, reward: '1_100002_5' };

/**
 * Lays `plan` over a sound plan and `row` over the second task only, so the first task stays right
 * and faults are expected in row 2. A plan that brings its own `tables` replaces both tasks, and
 * `row` then has no effect.
 */
const faultsOf = (plan: Partial<Named>, row: object = {}) => {
  const tables = { fairTaskRef: [goal, { ...goal, refId: 2, ...row }] };
  const whole = { key: 'harvest', way: 5, ownStats: ['rounds'], tables, ...plan };
  return planFaults([['server/calendar/fair.ts', [whole]]], named, new Set(['fairTaskRef']));
};

test('a plan that names only what exists has no faults', () => {
  expect(
    faultsOf({ fnId: eOpenRefId.Flop, points: 100002 }, { stat: 'rounds', productId: 411, targetLocation: '5' }),
  ).toEqual([]);
});

// The two races differ so that one check speaks at a time: `rounds` is among the plan's `ownStats`
// but has no measure of a good player, while `speed` brings its `best` but is a name that nothing
// counts.
test.each<[what: string, plan: Partial<Named>, row: object, fault: string]>([
  [
    'an item',
    {},
    { reward: '1_100003_5' },
    ': harvest, fairTaskRef: row 2 (2), column reward: there is no item 100003',
  ],
  [
    'a figure',
    {},
    { stat: 'farmHarvset' },
    ': harvest, fairTaskRef: row 2 (2), column stat: nothing counts "farmHarvset"',
  ],
  ['a product', {}, { productId: 9 }, ': harvest, fairTaskRef: row 2 (2), column productId: there is no product 9'],
  [
    'a jump',
    {},
    { targetLocation: '6' },
    ': harvest, fairTaskRef: row 2 (2), column targetLocation: there is no jump 6',
  ],
  ['the rivals of a race', {}, { rank1: 1, rank2: 1 }, ': harvest has places, but no race'],
  [
    'how good they are',
    { race: { among: 'city', stat: 'rounds' } },
    {},
    ": harvest: server/race/good.ts doesn't say how far a good player gets with rounds",
  ],
  ['an id twice', {}, { refId: 1 }, ': harvest, fairTaskRef: row 2 (1), column refId: 1 is taken by row 1'],
  [
    'a function',
    { fnId: eOpenRefId.Feast },
    {},
    `: row 1 (harvest), column fnId: there is no function ${eOpenRefId.Feast}`,
  ],
  [
    'a race',
    { race: { among: 'city', stat: 'speed', best: 1 } },
    {},
    ': row 1 (harvest), column stat: nothing counts "speed"',
  ],
  ['a table', { tables: { fairTasksRef: [goal] } }, {}, ': harvest, fairTasksRef: nobody reads such a table'],
])('%s that is wrong is named with its file and row', (_, plan, row, fault) => {
  // Compares the whole list, not just one entry, so additional faults show up.
  expect(faultsOf(plan, row)).toEqual([`server/calendar/fair.ts${fault}`]);
});

test('a play without a week is refused', () => expect(() => weekOf('harvset')).toThrow('harvset has no week'));
