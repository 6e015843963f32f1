/*
 * Checks composing and taking apart through the client's own calls, comparing what the player
 * holds afterwards and how many tips the refusals left.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const FLOWER = 200127;
const BASKET = 200128;
const TEN_FLOWERS = 3;

const city = useTestServer({ level: 4 });
const compose = (count: number) => NetClient.it.send(CmdCode.ItemCompound, { refId: TEN_FLOWERS, count });

test('composing uses up what it takes, never less and never backwards', async () => {
  const me = await city.newPlayer({ [FLOWER]: 25, [BASKET]: 1 });
  await compose(2);
  // Two baskets took 20 of the 25 flowers, so one more fails for want of flowers, and 0 and -1 for
  // their count: three tips. These are not awaited; the heartbeat after them is.
  for (const count of [1, 0, -1]) compose(count);
  await NetClient.it.send(CmdCode.HeartBeat);
  expect([me.count(FLOWER), me.count(BASKET)]).toEqual([5, 3]);
  expect(tips).toHaveLength(3);
});

test('taken apart, half comes back; what was never composed cannot be', async () => {
  const me = await city.newPlayer({ [BASKET]: 1, [FLOWER]: 1 });
  const split = (refId: number) => NetClient.it.send(CmdCode.ItemSplit, { split: [{ refId, count: 1 }] });
  await split(BASKET);
  split(FLOWER);
  split(BASKET);
  await NetClient.it.send(CmdCode.HeartBeat);
  // The basket gives back 5 of its 10 flowers, and 1 + 5 makes 6.
  expect([me.count(FLOWER), me.count(BASKET)]).toEqual([6, 0]);
  expect(tips).toHaveLength(2);
});
