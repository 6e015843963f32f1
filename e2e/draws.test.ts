/*
 * Plays one player through a free wish and two draws of ten and checks that each is paid for
 * exactly once, though the server restarts during the first draw of ten and the page is loaded
 * again after the second. The count of coins on the server tells whether a draw has happened,
 * while the order of the screens tells whether its prizes were shown.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const TREE = 'WishTreeView';
const PRIZES = 'WishTreeDressDetailDialog';

test('a free wish; ten while the server starts anew; ten while the page closes: what came is shown at the next login, once', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 60 });
    player.grant(Item.WISH_TREE_COIN, 21);
  });
  const toCity = async () => {
    while ((await phone.views()).at(-1) !== CITY) await phone.tapAside();
  };
  await phone.comeBack();
  await toCity();
  await phone.tap(CITY, 'tab.1');
  await phone.shows(CITY, 'boxWishTree');
  await phone.page.mouse.move(180, 300);
  for (let i = 0; i < 60 && !(await phone.node(CITY, 'boxWishTree'))?.reached; i++) {
    await phone.page.mouse.wheel(0, -120);
    await phone.page.waitForTimeout(60);
  }
  await phone.tap(CITY, 'boxWishTree');
  const { x, y } = await phone.settled(TREE, 'btnOnce');
  // Raw clicks, since `tap` would wait for the button to rest again before each one. With the
  // count still at 21 afterwards, none of the five was paid for.
  for (let i = 0; i < 5; i++) await phone.page.mouse.click(x + 20, y + 20);
  await phone.sees(PRIZES);
  expect(player.count(Item.WISH_TREE_COIN)).toBe(21);
  await phone.tapAside();
  await phone.tap(TREE, 'btnTen');
  await game.stopServer();
  await game.startServer();
  await phone.sees(PRIZES);
  await phone.tapAside();
  await phone.tap(TREE, 'btnTen');
  // Looks the player up anew: after the restart `game.server` is another server, and `player`
  // belongs to the old one. Two draws of ten leave 21 - 20 = 1.
  const coins = () => game.server.world.players.get(player.playerId)!.count(Item.WISH_TREE_COIN);
  await expect.poll(coins).toBe(1);

  await phone.enterAgain();
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.sees(CITY);
  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  expect(phone.faults).toEqual([]);
});
