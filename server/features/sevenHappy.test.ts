/*
 * Plays one run of the activity through the client against a test server, moving time on with
 * `gm('days', …)`. The steps depend on each other: a gift is bought after the login reward is
 * claimed, a payment opens the charge reward, and the last days leave the exchange open but not
 * the sale.
 */
import { CmdCode, net } from '@gen/net';
import { expect, test } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const MAGPIES = 203001;
const [DAILY_GIFT, TICKET] = [1, 3];
/**
 * The charge row is text because its id travels as text in the request and in the list of claimed
 * rewards.
 */
const [LOGIN, DAILY_CHARGE] = [1, '1'];

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;

test('magpies are earned and spent until the bridge is gone, and what was paid counts by the day', async () => {
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.DOUBLE_SEVENTH_FESTIVAL);
  await gm('activity', 'magpie');
  const { dynamicActivityInfo } = await client.send(CmdCode.GetDynamicActivityInfo);
  const { activityId } = dynamicActivityInfo.find(one => one.activityType === net.CmdEnumActivityType.SevenHappy)!;
  const info = () => client.send(CmdCode.SevenHappyInfo, { activityId });
  const gift = () => client.send(CmdCode.SevenHappyBuyShopItem, { activityId, refId: DAILY_GIFT, count: 1 });
  const exchange = () => client.send(CmdCode.SevenHappyExchange, { activityId, refId: TICKET, count: 1 });
  const charge = () => client.send(CmdCode.SevenHappyTakeChargeReward, { activityId, refId: DAILY_CHARGE });

  await client.send(CmdCode.SevenHappyTakeTaskReward, { activityId, taskRefId: LOGIN });
  expect((await gift()).shopItemInfos).toMatchObject({ buyCount: 1 });
  // Requests that should be refused are not awaited. Their refusals gather in `tips`, which the
  // end compares in the order sent: second gift, early charge, next day's charge, late gift.
  gift();
  charge();
  await gm('pay', 1);
  expect((await charge()).receivedChargeReward).toEqual([DAILY_CHARGE]);
  await gm('days', 1);
  // The charge claimed yesterday is gone from the list, and the 6 yuan stay under day 1, so
  // today's claim needs a new payment.
  charge();
  expect(await info()).toMatchObject({
    accumulativeChargeInfos: [{ days: 1, accumulativeCharge: 6 }],
    receivedChargeReward: [],
    shopItemInfos: [],
  });

  // The day of claims: nothing is sold any more, and magpies are still worth something.
  await gm('days', 5);
  gift();
  expect((await exchange()).exchangeInfos).toMatchObject({ exchangeCount: 1 });
  expect(player.count(MAGPIES)).toBe(60);
  expect(tips).toEqual(['购买次数达到上限', '未达到领取条件', '未达到领取条件', '活动已结束']);
});
