/*
 * Runs mainTaskTitle over bare and numbered titles, two of which hold a decimal point that must
 * not end them.
 */
import { expect, test } from 'vitest';
import { mainTaskTitle } from './mainTaskTitle';

test('a title loses what stands before and after its points, and keeps its decimals', () => {
  const titles = ['招募员工', '3.招募员工', '3.招募员工.2', '每分钟赚到7.2万', '3.每分钟赚到7.2万.1'].map(
    mainTaskTitle,
  );
  expect(titles).toEqual(['招募员工', '招募员工', '招募员工', '每分钟赚到7.2万', '每分钟赚到7.2万']);
});
