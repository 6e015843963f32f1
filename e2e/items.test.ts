/*
 * Checks that impatient clicking neither pays nor delivers twice. Each test gives a player known
 * amounts, presses the confirming buttons five times in a row and compares what the server holds
 * with what one action should leave. The first test also stops the server between opening a
 * purchase and confirming it.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import type { Phone } from './game';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const MALL = 'ShopExchangeView';
const CONFIRM = 'ShopConfirmBuySingleView';
const BROCADE = 209002;

/** Somebody to whom the city is open, who holds these items. */
async function enter(items: Record<number, number>) {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 50 });
    for (const id in items) player.grant(Number(id), items[id]!);
  });
  await phone.comeBack();
  /** As the server has it. */
  const count = (id: number) => game.server.world.players.get(player.playerId)!.count(id);
  return { phone, count };
}

/** As fast as a machine can. */
async function hammer(phone: Phone, view: string, path: string) {
  // The click goes to the middle of the settled box: one at x 100 that is 40 wide is hit at 120.
  // All five clicks follow at once, with no wait for an answer in between.
  const { x, y, width, height } = await phone.settled(view, path);
  await phone.page.mouse.click(x + width / 2, y + height / 2, { clickCount: 5 });
}

async function closeReward(phone: Phone, behind: string) {
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.sees(behind);
}

test('goods are paid once and arrive once, also when the server dies under the purchase', async () => {
  const { phone, count } = await enter({ [Item.DIAMONDS]: 1000 });
  await phone.tap(CITY, '商城');
  await phone.tap(MALL, 'list.0.btnBuy');
  await phone.tap(CONFIRM, 'btnMax');
  // Both labels are read before confirming, while the dialog is still open.
  const [most, price] = [await phone.reads(CONFIRM, 'lbCount'), Number(await phone.reads(CONFIRM, 'lbPrice'))];
  await hammer(phone, CONFIRM, 'btnConfirm');
  await closeReward(phone, MALL);
  // The label has the form count/5, so the server's count is written the same way for comparison.
  // A second payment would leave fewer diamonds than 1000 minus one price.
  expect([`${count(Item.GOLD_SURFACE)}/5`, count(Item.DIAMONDS)]).toEqual([most, 1000 - price]);

  const held = count(Item.DIAMONDS);
  await phone.tap(MALL, 'list.0.btnBuy');
  const next = Number(await phone.reads(CONFIRM, 'lbPrice'));
  // The server is gone before the clicks, so none of them can be answered until it runs again.
  await game.stopServer();
  await hammer(phone, CONFIRM, 'btnConfirm');
  await phone.sees('ReconnectView');
  await game.startServer();
  // Nothing is tapped after the restart: the reward has to come from the purchase that was left
  // hanging.
  await phone.sees('ItemRewardDialog');
  expect([count(BROCADE), count(Item.DIAMONDS)]).toEqual([10, held - next]);
  expect(phone.faults).toEqual([]);
});

test('things are used, sold and composed as often as was asked, and the task for it pays once', async () => {
  const { phone, count } = await enter({ [Item.OLD_CITY_ITEM1]: 12, [Item.AFLOWER]: 30, [Item.INJECTION_CARD]: 3 });
  await phone.tap(CITY, '背包');
  /** Two of them. */
  const spend = async (row: number, button: string, dialog: string) => {
    await phone.tap('BagView', `list.${row}`);
    await phone.tap('ItemInfoDialog', button);
    // One tap on plus raises the amount from one to two.
    await phone.tap(dialog, 'btnPlus');
    await hammer(phone, dialog, 'btnConfirm');
    await phone.sees('BagView');
  };
  await spend(0, 'btnOperate', 'ItemUseDialog');
  // Three less two leaves one. If a second click had counted as well, none would be left.
  await expect.poll(() => count(Item.INJECTION_CARD)).toBe(1);
  await spend(2, 'btnSell', 'ItemRecoveryDialog');
  // Here 12 less two leaves 10.
  await expect.poll(() => count(Item.OLD_CITY_ITEM1)).toBe(10);
  await phone.tap('BagView', 'BagViewItem2');
  await phone.tap('BagView', 'listCompose.0.btnCompose');
  await phone.tap('ItemComposeDialog', 'btnPlus');
  await hammer(phone, 'ItemComposeDialog', 'btnConfirm');
  await closeReward(phone, 'ItemComposeDialog');
  // Composing twice takes ten flowers each time: 30 - 2 * 10 = 10.
  expect(count(Item.AFLOWER)).toBe(10);

  await phone.tap('ItemComposeDialog', 'btnClose');
  await phone.tap('BagView', 'btnClose');
  await phone.tap(CITY, '任务');
  await hammer(phone, 'TaskView', 'list.0.btnGo');
  // The label is split at its space and the second part is the number.
  const points = async () => Number((await phone.reads('TaskView', 'lbPoints')).split(' ')[1]);
  await expect.poll(points).toBeGreaterThan(0);
  // The points on the page must be those on the server, even though the button was pressed five
  // times.
  expect(count(Item.DAILY_POINT)).toBe(await points());
  expect(phone.faults).toEqual([]);
});
