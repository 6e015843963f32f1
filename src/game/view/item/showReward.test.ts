/*
 * Pins down when a reward flies to its counter and when it opens the box. Both outlets are
 * replaced by mocks, and the tests count the calls to each. The moment of the last celebration
 * lives in the tested module and outlasts a test, so the cases that expect a box rely on no
 * `endCelebration` shortly before them.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { UserLocalStore } from '@/data/UserLocalStore';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AppFacade } from '@/qj/facade/AppFacade';
import { ItemProxy } from './ItemProxy';
import { ItemVO } from './ItemVO';
import { claimAll, endCelebration, showReward } from './showReward';

/**
 * `vi.mock` is moved above the imports, so the mock it hands out must be hoisted too.
 */
const showGain = vi.hoisted(() => vi.fn());
vi.mock('@/game/view/common/flyItems', () => ({ showGain }));
const box = vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();

const BRICK = 200001;
const WOOD = 200002;
const SUIT = 508085;
beforeAll(() => {
  loadTablesFromDisk();
  AppFacade.it.registerProxy(ItemProxy);
  // Five wood held after five received means there was none before. Fifty of the rest means there
  // was some, unless fifty were received, as with the suit below.
  vi.spyOn(ItemProxy.re, 'getCount').mockImplementation(id => (id === WOOD ? 5 : 50));
});
beforeEach(() => {
  vi.clearAllMocks();
  // Wood remembered from an earlier test would count as small change.
  UserLocalStore.set(UserLocalStore.Seen_Items, '');
});

test.each<[string, [id: number, count: number][], 'flies' | 'box']>([
  ['a few diamonds', [[Item.DIAMONDS, 20]], 'flies'],
  ['a heap of diamonds', [[Item.DIAMONDS, 500]], 'box'],
  ['more of what is there', [[BRICK, 5]], 'flies'],
  ['the first of its kind', [[WOOD, 5]], 'box'],
  [
    'something precious',
    [
      [Item.DIAMONDS, 5],
      [200118, 1],
    ],
    'box',
  ],
])('%s', async (_what, items, how) => {
  await showReward(items.map(([id, count]) => new ItemVO(id, count)));
  expect([showGain.mock.calls.length, box.mock.calls.length]).toEqual(how === 'flies' ? [1, 0] : [0, 1]);
});

test('what the player has had before is small change, also after he used it up', async () => {
  const log = () => showReward([new ItemVO(WOOD, 5)]);
  await log();
  // The count held is still five, so only the memory of the first time lets this one fly.
  await log();
  expect([showGain.mock.calls.length, box.mock.calls.length]).toEqual([1, 1]);
});

test('who claims one reward after another is congratulated once, and again for a treasure', async () => {
  vi.useFakeTimers({ toFake: ['performance'] });
  onTestFinished(() => void vi.useRealTimers());
  const diamonds = () => showReward([new ItemVO(Item.DIAMONDS, 500)]);
  await diamonds();
  // The mocked box doesn't report that the player has closed it, so the test does.
  endCelebration();
  // The claims come 2000, 4000 and 6000 ms after the box. The last would be too late for the 5000
  // ms, but each one that flies starts the time anew.
  for (let claim = 0; claim < 3; claim++) {
    vi.advanceTimersByTime(2000);
    await diamonds();
  }
  expect([showGain.mock.calls.length, box.mock.calls.length]).toEqual([3, 1]);
  await showReward([new ItemVO(SUIT, 50)]);
  // Longer than the row lasts, so the same diamonds open the box again: the third, after the first
  // heap and the suit.
  vi.advanceTimersByTime(6000);
  await diamonds();
  expect([showGain.mock.calls.length, box.mock.calls.length]).toEqual([3, 3]);
});

test('what was claimed before a refusal is shown, together', async () => {
  const rows = [1, 2, 3];
  const claim = async (row: number) => {
    if (row === 3) throw new Error('refused');
    rows.shift();
    return { reward: [new ItemVO(Item.DIAMONDS, 10)] };
  };
  await expect(claimAll(() => rows, claim)).rejects.toThrow('refused');
  // `claimAll` doesn't wait for the showing before it passes the refusal on, so the call may come
  // a little later.
  await vi.waitFor(() => expect(showGain).toHaveBeenCalledOnce());
  // Two claims of 10 went through before the third was refused, and they arrive as one item of 20.
  expect(showGain.mock.calls[0]![0]).toMatchObject([{ itemRefId: Item.DIAMONDS, count: 20 }]);
});
