/*
 * Checks `flowerEffect` on a single table row: 3 flowers of 10 and 5 give 30 and 15.
 */
import { expect, test } from 'vitest';
import { RefTableMgr } from '@/data/ref/RefTableMgr';
import { flowerEffect } from './flowerEffect';

test('three flowers bring three times the friendship and the charm of one', () => {
  RefTableMgr.it.hold({ ItemRef: [2, 'refId', 'effectValue', 200127, '10#1_100070_5'] });
  expect(flowerEffect(200127, 3)).toEqual({ friendship: 30, charm: 15 });
});
