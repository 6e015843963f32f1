/*
 * Checks which window OffLineUtils.start greets a player with. openView is replaced by a recorder,
 * so each test compares the names of windows that would have opened, and a shared set decides what
 * is due.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { endVisit } from '@/qj/util/visit';
import { wish, wished } from '@/qj/util/wish';
import type { ViewClass } from '@/qj/window/ViewMgr';
import { eLoginPopup, OffLineUtils } from './OffLineUtils';

const opened: string[] = [];
vi.mock('@/game/view/common/openView', () => ({
  async openView(load: () => Promise<ViewClass>) {
    opened.push((await load()).NAME);
  },
}));

/**
 * Not emptied between tests: the first one deletes every name it adds.
 */
const due = new Set<string>();
const join = (place: eLoginPopup, name: string) =>
  OffLineUtils.join(place, { isDue: () => due.has(name), load: async () => ({ NAME: name }) as ViewClass });

beforeEach(() => {
  opened.length = 0;
  // Joined in another order than the enum's, so only the place can decide: notice is 3,
  // rechargeEgg 7, offlineReward 12.
  join(eLoginPopup.offlineReward, 'Income');
  join(eLoginPopup.rechargeEgg, 'Egg');
  join(eLoginPopup.notice, 'Notice');
});

test('one window greets whoever comes, the most useful of those that are due', async () => {
  for (const name of ['Income', 'Egg', 'Notice']) due.add(name);
  for (const name of ['Notice', 'Egg', 'Income']) {
    await OffLineUtils.start(wish(wished));
    due.delete(name);
  }
  await OffLineUtils.start(wish(wished));
  expect(opened).toEqual(['Notice', 'Egg', 'Income']);
});

test('who leaves the city meanwhile is not greeted any more', async () => {
  due.add('Egg');
  const greeting = OffLineUtils.start(wish(wished));
  // start takes its visit before its first await, so the visit that ends here is already the
  // greeting's own.
  endVisit();
  await expect(greeting).rejects.toThrow();
  expect(opened).toEqual([]);
});

test('who has opened something himself before the window was there keeps it in front', async () => {
  due.add('Egg');
  const came = wish(wished);
  // This later wish takes over from came.
  const bag = wish(wished);
  await OffLineUtils.start(came);
  expect(opened).toEqual([]);
  expect(bag.isWanted()).toBe(true);
});
