/*
 * Takes one guest through the feast: fights for flowers, an event of his choice, and three
 * searches that end in a raid on another's table. The setup fills `phone` and `player`, which the
 * test shares with it. Taps go through the page, while flowers and searches are read straight from
 * the server's objects, so these are polled until the request has arrived.
 */
import { statesOf } from '@server/activities/state';
import type { Player } from '@server/Player';
import { settle } from '@server/residents';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import type { FeastState } from '@/game/view/feast/feastRules';
import type { Phone } from './game';
import { useGame } from './useGame';

let phone: Phone;
let player: Player;

const CITY = 'MainCityView';
const FEAST = 'FeastMain';

async function backTo(view: string) {
  while ((await phone.views()).at(-1) !== view) await phone.tapAside();
}

useGame(async game => {
  const { world } = game.server;
  ({ phone, player } = await game.newPlayer());
  settle(world, 20);
  // Moves the clock to the start of the feast before the page loads, so the player logs in while
  // it is running.
  game.begin('feast');
  world.change(player, () => {
    Object.assign(player, { level: 110, registerTime: 0 });
    player.grant(Item.TempleCoin, 20);
  });
  await phone.comeBack();
  await backTo(CITY);
});

test('at the feast a guest stands up to trouble, has a word to say, and comes out at a table that is not his', async () => {
  // Looks the entry up by its prefix at each call, so the rest of the id needn't be known.
  const state = () =>
    Object.entries(statesOf(player)).find(([id]) => id.startsWith('feast-'))![1] as unknown as FeastState;
  await phone.tap(CITY, 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.tap('FeastEnterDialog', 'btnGo');
  await phone.tap(FEAST, 'subBoss.btnSwap');
  await phone.tap(FEAST, 'subBoss.btnFight');
  await expect.poll(() => player.count(Item.FeastFlower)).toBe(20);
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.tap(FEAST, 'subBoss.btnAll');
  // One fight has brought 20 flowers; fighting all the others raises the total to 100.
  await expect.poll(() => player.count(Item.FeastFlower)).toBe(100);
  await phone.tap(FEAST, 'tab.0');
  await phone.tap(FEAST, 'subFeast.btnSelect');
  // Read before the tap, to be compared with the name shown at the feast afterwards. Index 1 is
  // the second entry.
  const chosen = await phone.reads('EventSelect', 'list.1.lbTitle');
  await phone.tap('EventSelect', 'list.1');
  await phone.tap(FEAST, 'subFeast.btnSecond');
  await phone.shows(FEAST, 'subFeast.btnNext');
  expect(await phone.reads(FEAST, 'subFeast.lbName')).toBe(chosen);
  await phone.tap(FEAST, 'tab.2');
  for (let i = 1; i <= 3; i++) {
    await phone.tap(FEAST, 'subSearch.list.1');
    // Waits for the server to count one search before the next tap, so that no tap falls into a
    // running request.
    await expect.poll(() => state().day.searches).toBe(i);
  }
  await phone.tap('PlunderDialog', 'btnGo');
  await phone.tap('FightView', 'btnSkip');
  // The fight may end either way; the test goes on from both screens.
  await expect.poll(async () => (await phone.views()).at(-1), { timeout: 30_000 }).toMatch(/^Fight(Win|Lose)View$/);
  await phone.tapAside();
  await phone.tap('FeastWinPlunder', 'btnOk');
  await phone.sees(FEAST);
  expect(phone.faults).toEqual([]);
});
