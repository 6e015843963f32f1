/*
 * Checks which screens open when several are asked for at once, with the view manager's push
 * replaced by one that notes names.
 */
import { expect, test, vi } from 'vitest';
import { openView } from '@/game/view/common/openView';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { wish, wished } from './wish';

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

const open = (NAME: string, ms: number) =>
  openView(async () => {
    await wait(ms);
    return { NAME } as ViewClass;
  });

test('of what a player taps before it is there only the last opens; rewards and news open in any case', async () => {
  const shown: string[] = [];
  vi.spyOn(ViewMgr.it, 'push').mockImplementation(async ({ NAME }) => {
    // Taken before the wait, as the current wish is set only while its call runs synchronously.
    const { isWanted } = wished();
    // Pictures take their time, too.
    await wait(10);
    if (isWanted()) shown.push(NAME);
  });
  const bag = wish(() => open('Bag', 0));
  const mail = wish(() => open('Mail', 100));
  const reward = open('Reward', 50);
  // The outer wish gets number 3, the inner one 4; being the last given, 4 wins over bag with 1
  // and mail with 2.
  const shop = wish(() => wish(() => open('Shop', 5)));
  await Promise.all([bag, mail, reward, shop]);
  expect(shown).toEqual(['Shop', 'Reward']);
});
