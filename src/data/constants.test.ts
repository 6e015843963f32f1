/*
 * Pins down properties of the shared constants that a reordering or a new entry could change
 * unnoticed: reverse look-ups of enums, the numbering of red-point paths, and gaps in a table.
 */
import { expect, test } from 'vitest';
import { BagViewTips, eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType, OFFSET_BUBLLE_WIDTH, RPPath } from './constants';

test('where two names share an id, the later one is its name', () => {
  // A numeric enum's reverse entry is overwritten by each later member with the same value.
  expect([200050, 200067, 200068, 207001, 100125].map(id => eCURRENCY_INITIAL_TYPE[id])).toEqual([
    'FARM_TREE',
    'CLOTH_LEVEL_ITEM1',
    'CLOTH_LEVEL_ITEM2',
    'QING_LUAN_COIN',
    'FurnitureLotteryItem1',
  ]);
  // The earlier name still resolves to its id.
  expect(eCURRENCY_INITIAL_TYPE.PLANK).toBe(200050);
  expect(eOpenRefId[9997]).toBe('limitTimeConsume');
  expect(eSystemType[0]).toBe('null');
});

test('red-point segments are counted in the order of their declaration', () => {
  expect([RPPath.SINGLE, RPPath.TASK_TAB_DAILY, RPPath.Friend_Send_Flowers_Select]).toEqual([
    'RP1_1',
    'RP1_17',
    'RP1_101',
  ]);
});

test('look-ups and sizes', () => {
  expect(BagViewTips[1]).toBe('未持有道具');
  // Kind 3 has no entry, so there is no fallback text.
  expect(BagViewTips[3]).toBeUndefined();
  expect(OFFSET_BUBLLE_WIDTH).toBe(-81);
});
