/*
 * Plays the use of two kinds of items through the client: flowers given to a friend, and a gift
 * whose content the player chooses. Each test also sends three requests that must fail and counts
 * the tips they leave.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const CHARM = 100070;
const FLOWER = 200127;
const CHOICE = 208012;
const GOLD = 100005;

const city = useTestServer();
const use = (itemRefId: number, useCount: number, extParams: string | number, client = NetClient.it) =>
  client.send(CmdCode.ItemUse, { itemRefId, useCount, extParams: `${extParams}` });

test('flowers bring charm to both, and are given to others only', async () => {
  const friend = await city.newPlayer({}, new NetClient());
  const me = await city.newPlayer({ [FLOWER]: 5 });
  await use(FLOWER, 3, friend.id);
  // These are not awaited, as they are refused; the awaited heartbeat after them comes before the
  // checks.
  for (const nobody of [me.id, 77, '']) use(FLOWER, 1, nobody);
  await me.client.send(CmdCode.HeartBeat);
  // Three of five flowers leave 2, and each brings 5 charm to both sides, so 15, and 10 friend
  // value, so 30.
  expect([me.count(FLOWER), me.count(CHARM), friend.count(CHARM)]).toEqual([2, 15, 15]);
  expect(me.saved).toMatchObject({ friendValues: { [friend.id]: 30 } });
  expect(tips).toHaveLength(3);
});

test('of a gift the player gets what he chose, as often as he opens it', async () => {
  const me = await city.newPlayer({ [CHOICE]: 3 });
  await use(CHOICE, 2, 3);
  for (const nothing of [4, -1, '']) use(CHOICE, 1, nothing);
  await me.client.send(CmdCode.HeartBeat);
  // Two openings bring 100 gold each and leave one of three gifts; the refused choices use up
  // none.
  expect([me.count(GOLD), me.count(CHOICE)]).toEqual([200, 1]);
  expect(tips).toHaveLength(3);
});
