/*
 * Plays the exchange against the test server, from a locked function to an empty purse. The order
 * matters, since each call depends on what the ones before it left behind.
 */
import { CmdCode } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { fragmentOf, fragmentsToJoin } from '@/game/view/talent/talentGrowth';
import { NetClient } from '@/qj/net/NetClient';

const { gm, newPlayer } = useTestServer();
const CHEF = { refId: 1, talentRefId: 300016 };

beforeAll(loadTablesFromDisk);

test('a master comes for tokens, and sends as much as he is worth when he is called again', async () => {
  const player = await newPlayer({ [Item.BigFour1]: 90 });
  const call = () => NetClient.it.sendOnce(CmdCode.BigFourTalentExchange, { refId: CHEF.refId });
  // Refused while the function is still locked, which gives the first of the two tips below.
  await expect(call()).rejects.toThrow();
  await gm('reach', eOpenRefId.bigFour);
  expect((await call()).reward).toMatchObject([{ itemRefId: CHEF.talentRefId }]);
  await call();
  expect(player.count(fragmentOf(CHEF.talentRefId))).toBe(fragmentsToJoin(CHEF.talentRefId));
  await expect(call()).rejects.toThrow();
  // Two successful calls took 80 of the 90 tokens, 40 each, so the remaining 10 can't pay for a
  // third.
  expect([player.count(Item.BigFour1), tips]).toEqual([10, ['角色等级达到18级开启', '道具不足']]);
});
