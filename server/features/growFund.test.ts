/*
 * Checks growth funds by sending requests through NetClient to the test server and reading back
 * the fund's state. The first test raises the level, claims a free reward, pays, and then claims
 * the paid side and the rest; the second buys a fund for diamonds. State carries over from step to
 * step, so the order of calls within a test matters.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const DIAMONDS = 100002;
const CARDS_COST = 300;
const LEVEL_FUND = 'fund-1-1-0';
const CARDS = 'fund-8-1-0';
const LEVEL_PRODUCT = 411;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const info = async (activityId: string) => (await client.send(CmdCode.DynamicGrowFundInfo, { activityId })).info!;

test('a fund pays for what was reached before it was bought', async () => {
  await city.newPlayer();
  await gm('level', 54);
  const take = (refId: number) => client.send(CmdCode.DynamicGrowFundReward, { activityId: LEVEL_FUND, refId });
  expect(await info(LEVEL_FUND)).toMatchObject({ progress: 54, buy: false });
  expect((await take(1)).reward).toHaveLength(1);
  // Goal 1 is claimed on the free side and the fund is not bought, so this is refused. Refusals
  // like this are not awaited; their texts are compared in order through tips at the end.
  take(1);
  await gm('pay', LEVEL_PRODUCT);
  gm('pay', LEVEL_PRODUCT);
  expect((await take(1)).reward).toEqual([expect.objectContaining({ itemRefId: DIAMONDS, count: 400 })]);
  // The free side of three goals, the paid one of three.
  const { reward } = await client.send(CmdCode.DynamicGrowFundOnceReward, { activityId: LEVEL_FUND, refId: 1 });
  expect(reward).toHaveLength(6);
  take(5);
  expect(await info(LEVEL_FUND)).toMatchObject({ buy: true, receivedId: [1, 2, 3, 4], freeReceivedId: [1, 2, 3, 4] });
  expect(tips).toEqual(['未达到领取条件', '指令有误：pay 411', '未达到领取条件']);
});

test('one fund costs diamonds, and none is given for nothing', async () => {
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.growFund);
  const buy = (activityId: string) => client.send(CmdCode.DynamicGrowFundBuy, { activityId });
  player.saved.hold(DIAMONDS, 0);
  await expect(buy(CARDS)).rejects.toThrow();
  expect((await info(CARDS)).buy).toBe(false);
  await gm('item', DIAMONDS, CARDS_COST);
  expect((await buy(CARDS)).info!.buy).toBe(true);
  await expect(buy(LEVEL_FUND)).rejects.toThrow();
  // The one purchase spent the 300 given, and the refused one took nothing.
  expect(player.count(DIAMONDS)).toBe(0);
});
