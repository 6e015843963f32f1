/*
 * Tests the checks of config tables on small tables built in place: the form of cells and keys
 * with `faultsOf`, and reward cells with `rewardFaults`.
 */
import { expect, test } from 'vitest';
import { faultsOf, rewardFaults } from './checks.ts';
import type { Cell, Source } from './source.ts';

const table = (columns: string[], ...rows: Cell[][]): Source => ({
  name: 'ShopRef',
  at: 'ref/ShopRef.json',
  columns,
  rows,
});

// Only a part of each message is compared. 2 ** 53 is the first whole number above the safe range,
// and the cast lets a null past the type of a cell.
test.each<[string, Source, string]>([
  ['a missing cell', table(['id', 'name'], [1]), 'row 1 (1) has 1 cells for 2 columns'],
  ['an id used twice', table(['id'], [7], [8], [7]), 'row 3 (7), column id: 7 is taken by row 1'],
  ['a number that loses digits', table(['id', 'cost'], [1, 2 ** 53]), 'row 1 (1), column cost: 9007199254740992 is no'],
  ['a fraction', table(['id', 'rate'], [1, 0.5]), 'row 1 (1), column rate: 0.5 is no whole number'],
  ['a missing value', table(['id', 'name'], [1, null as never]), 'row 1 (1), column name: null is neither'],
])('%s is named with its place', (_, source, fault) => expect(faultsOf(source).join()).toContain(fault));

// Neither column is unique alone; only row 3 repeats the pair 1_1 of row 1.
test('several columns may make the key', () => {
  const source = table(['refId', 'lv'], [1, 1], [1, 2], [1, 1]);
  expect(faultsOf({ ...source, key: ['refId', 'lv'] })).toEqual([
    'ref/ShopRef.json: row 3 (1), column refId+lv: 1_1 is taken by row 1',
  ]);
});

// Both `,` and `#` may part the entries, and an empty cell is fine. The `effect` column holds
// similar text that must not be taken for rewards, and 5_31_1 passes although `ItemRef` has no 31.
test('reward cells are well-formed and name items that exist', () => {
  const items: Source = { name: 'ItemRef', at: 'ref/ItemRef.json', columns: ['refId'], rows: [[100002]] };
  const shop = table(
    ['id', 'reward', 'effect'],
    [1, '1_100002_5,1_100002_1', '29_1_0_80'],
    [2, '1_100002_5#5_31_1', '1_0_1'],
    [3, '1_100002', ''],
    [4, '1_100003_5', '3_1_0_80'],
    [5, '', ''],
  );
  expect(rewardFaults([items, shop])).toEqual([
    'ref/ShopRef.json: row 3 (3), column reward: "1_100002" is no list of type_item_count',
    'ref/ShopRef.json: row 4 (4), column reward: there is no item 100003',
  ]);
});
