/*
 * Plays the manor through its client commands against a test server: placing, first furnishing,
 * plans, making, selling and book rewards. The tests rely on requests being handled in the order
 * they are sent. Expected refusals are not awaited; an awaited request behind them lets their tips
 * arrive before they are compared.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const STOOL = 310002;
const RUG = 310006;
const TABLE = 310001;
const WOOD = 208001;
const YARD = 1;
const HALL = 2;
const COPPER = 100001;

const city = useTestServer({ level: 14 });
const client = NetClient.it;
const piece = (refId: number, x: number, y: number, areaId = YARD, id = 0) => ({
  id,
  refId,
  areaId,
  x,
  y,
  flip: false,
});
const place = (...args: Parameters<typeof piece>) => client.send(CmdCode.ManorPlace, { furniture: piece(...args) });
const settled = () => client.send(CmdCode.ManorInfo);

test('a piece stands only where it fits, and no more often than it is owned', async () => {
  await city.newPlayer({ [STOOL]: 2, [TABLE]: 1 });
  // Placing before any ManorInfo raises lastId, so the ManorInfo at the end does not furnish the
  // manor, and just the table and two stools are found.
  const { furniture } = await place(TABLE, 0, 0);
  place(STOOL, 1, 1);
  place(STOOL, 8, 0);
  place(STOOL, 0, 2, HALL);
  // No rug is owned here, yet the tip is about room: place looks for room before it counts.
  place(RUG, 3, 3);
  await place(STOOL, 2, 0);
  await place(STOOL, 3, 0);
  place(STOOL, 4, 0);
  // The table goes on over its own old place; a stool cannot become a table.
  await place(TABLE, 0, 1, YARD, furniture!.id);
  place(STOOL, 6, 6, YARD, furniture!.id);
  const { manor } = await settled();
  expect(manor!.furniture).toHaveLength(3);
  expect(tips).toEqual([
    '这里放不下',
    '这里放不下',
    '区域未解锁',
    '这里放不下',
    '这个家具已经用完啦',
    '操作无效，请重试',
  ]);
});

test('a manor that opens is furnished, once', async () => {
  const me = await city.newPlayer();
  await me.gm('level', 1);
  expect((await settled()).manor!.furniture).toEqual([]);
  await me.gm('level', 14);
  const { furniture } = (await settled()).manor!;
  expect(furniture.length).toBeGreaterThan(8);
  // Two stools stand in the first yard and one is left over; standing pieces still count as owned.
  expect(me.count(STOOL)).toBe(3);
  // This empties the list but leaves lastId above 0, so nothing is furnished a second time.
  await client.send(CmdCode.ManorTakeBack, { ids: furniture.map(({ id }) => id) });
  expect((await settled()).manor!.furniture).toEqual([]);
});

test('things stand on rugs, also when a kept plan is used again', async () => {
  await city.newPlayer({ [STOOL]: 1, [RUG]: 1, [COPPER]: 200_000 });
  await client.send(CmdCode.ManorUnlockArea, { areaId: HALL });
  await place(RUG, 0, 0, HALL);
  await place(STOOL, 1, 1, HALL);
  const { plan } = await client.send(CmdCode.ManorSavePlan, { planId: 1, areaId: HALL });
  // The plan lists the rug first, and arranging puts the pieces down in that order.
  await client.send(CmdCode.ManorTakeBack, { ids: plan!.furniture.map(({ id }) => id) });
  expect((await settled()).manor!.furniture).toEqual([]);
  await client.send(CmdCode.ManorArrange, { areaId: HALL, furniture: plan!.furniture });
  expect((await settled()).manor!.furniture).toHaveLength(2);
});

test('an arrangement that cannot be completed leaves everything as it was', async () => {
  await city.newPlayer({ [STOOL]: 1 });
  await place(STOOL, 5, 5);
  // The yard is cleared and the first stool put down before the second is refused, as only one is
  // owned. The old stool at 5, 5 shows that a refused request is undone whole.
  client.send(CmdCode.ManorArrange, { areaId: YARD, furniture: [piece(STOOL, 0, 0), piece(STOOL, 1, 0)] });
  expect((await settled()).manor!.furniture).toMatchObject([{ x: 5, y: 5 }]);
});

test('making costs material; selling gives half of it back, but not what stands in the manor', async () => {
  const me = await city.newPlayer({ [WOOD]: 60 });
  await client.send(CmdCode.ManorMake, { refId: STOOL, count: 2 });
  expect(me.count(STOOL)).toBe(2);
  expect(me.count(WOOD)).toBe(40);
  await place(STOOL, 0, 0);
  client.send(CmdCode.ManorSell, { refId: STOOL, count: 2 });
  client.send(CmdCode.ManorMake, { refId: STOOL, count: -1 });
  // Two stools took 60 - 40 = 20 wood, so one costs 10 and sells for 5: 40 + 5 = 45.
  await client.send(CmdCode.ManorSell, { refId: STOOL, count: 1 });
  expect([me.count(STOOL), me.count(WOOD)]).toEqual([1, 45]);
  expect(tips).toHaveLength(2);
});

test('a reward of the furniture book is earned, and given once', async () => {
  const me = await city.newPlayer({ [STOOL]: 1, [TABLE]: 1 });
  const take = () => client.send(CmdCode.ManorTakeReward, { rewardRefId: 1 });
  take();
  // Owning the rug is enough; it is not put down.
  await me.gm('item', RUG, 1);

  await take();
  take();
  await settled();
  expect(me.count(100002)).toBe(20);
  expect(tips).toEqual(['未达到领取条件', '已领取奖励']);
});
