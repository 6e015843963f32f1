/*
 * Checks the search at bounds, in gaps and on an empty list.
 */
import { expect, test, vi } from 'vitest';
import { RangeBinarySearch } from './RangeBinarySearch';

const fill = (pair: [number, number], [low, high]: number[]) => {
  pair[0] = low!;
  pair[1] = high!;
};

test('finds the range that holds the target, its bounds included', () => {
  const ranges = [
    [1, 3],
    [5, 5],
    [8, 12],
    [20, 30],
  ];
  // 4 and 19 lie in gaps, 0 and 31 outside.
  const found = [0, 1, 3, 4, 5, 8, 12, 19, 30, 31].map(target => RangeBinarySearch(ranges, target, fill));
  expect(found).toEqual([-1, 0, 0, -1, 1, 2, 2, -1, 3, -1]);
  const never = vi.fn();
  expect(RangeBinarySearch([], 1, never)).toBe(-1);
  // With high at -1 the loop never runs, so no bounds are asked for.
  expect(never).not.toHaveBeenCalled();
});
