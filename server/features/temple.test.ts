/*
 * Plays the temple through a client against a test server: the first test greets and treats
 * spirits and follows what they add to a shop, the second buys a weekly offer twice. In the first
 * test the requests that are to be refused are sent without waiting, and their messages are
 * compared at the end, in order, through tips.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { levelOf, TREAT_COST } from '@/game/view/temple/templeRules';
import { NetClient } from '@/qj/net/NetClient';
import { shopParts } from '../city';
import { tips, useTestServer } from '../testing';

const { DOLLAR, TempleCoin, INJECTION_NUM } = eCURRENCY_INITIAL_TYPE;
const SOUP = 431;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const treat = (refId: number) => client.send(CmdCode.TempleTreat, { refId });
const greet = () => client.send(CmdCode.TempleGreet);

test('spirits that are looked after raise what their shops earn, and none gets far ahead', async () => {
  const player = await city.newPlayer({ [TempleCoin]: 1000, [DOLLAR]: 1000 });
  await client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  const helps = () => shopParts(player.saved, 1).temple;
  treat(1);
  await gm('reach', eOpenRefId.Temple);
  expect(helps()).toBe(0);
  const { presents } = await greet();
  expect(presents.map(({ reward }) => reward.length > 0)).toEqual(Array(5).fill(true));
  expect(helps()).toBe(200);
  greet();
  treat(6);
  // A treat gives 1 or 2 care by chance, so the treats are counted and the coins spent are worked
  // out from that count.
  let treats = 0;
  let care = 0;
  while (levelOf({ 1: care }, 1) < 4) {
    ({ care } = (await treat(1)).spirit);
    treats++;
  }
  expect([helps(), player.count(TempleCoin)]).toEqual([800, 1000 - treats * TREAT_COST]);
  treat(1);
  await gm('days', 1);
  // Read after the day has turned, so that only the greeting can account for the rise.
  const attempts = player.count(INJECTION_NUM);
  await greet();
  expect(player.count(INJECTION_NUM)).toBeGreaterThan(attempts);
  expect(tips).toEqual([
    '角色等级达到108级开启',
    '今天都拜过了，明天再来',
    expect.any(String),
    '先去看看逗点吧，它也在等',
  ]);
});

test('a meal is sold once a week', async () => {
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.GodBuy1);
  await gm('pay', SOUP);
  gm('pay', SOUP);
  // The list holds the offer's own refId, not the product id that was paid for.
  expect((await client.send(CmdCode.TempleInfo)).bought).toEqual([1]);
  expect(player.count(TempleCoin)).toBe(50);
  // Seven days reach the next week from any weekday.
  await gm('days', 7);
  expect((await client.send(CmdCode.TempleInfo)).bought).toEqual([]);
});
