/*
 * Plays the feast through the client against a test server: one test covers the shared trouble,
 * its fights and its goal reward, the other the tables, searches, plunder and revenge. Both start
 * from guest(), which opens the activity and hands over its id, its start time and a reader for
 * the saved state. Requests expected to fail are sent without await, and the closing check on tips
 * compares their messages in the order sent, so adding or moving one changes that list.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { eventsOf, type FeastState, placesOf, SEARCHES, TURNS } from '@/game/view/feast/feastRules';
import { NetClient } from '@/qj/net/NetClient';
import { statesOf } from '../activities/state';
import { settle } from '../residents';
import { tips, useTestServer } from '../testing';

const { FeastFlower } = eCURRENCY_INITIAL_TYPE;
const HALF_A_DAY = 720;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const troubleOf = async (activityId: string) => (await client.send(CmdCode.FeastInfo, { activityId })).trouble!;

/**
 * The feast is started before it is looked up, and found by the prefix of its id. state is a
 * function so that each call reads what is saved at that moment.
 */
async function guest() {
  settle(city.server.world, 30);
  const player = await city.newPlayer();
  await gm('reach', eOpenRefId.Feast);
  await gm('activity', 'feast');
  const { dynamicActivityInfo } = await client.send(CmdCode.GetDynamicActivityInfo);
  const info = dynamicActivityInfo.find(({ activityId }) => activityId.startsWith('feast-'))!;
  const { activityId } = info;
  const run = { startTime: Number(info.startTime) };
  return { player, activityId, run, state: () => statesOf(player.saved)[activityId] as unknown as FeastState };
}

test('the town manages its trouble, and whoever helped gets a piece once it is over', async () => {
  const { player, activityId } = await guest();
  const [first] = Object.keys((player.saved as unknown as { talents: object }).talents).map(Number);
  const fight = (talentRefId: number[]) => client.send(CmdCode.FeastFight, { activityId, talentRefId });
  const claim = (refId: number) => client.send(CmdCode.FeastClaim, { activityId, table: 'feastTroubleRef', refId });
  const { number, left } = await troubleOf(activityId);
  const fresh = await fight([first!]);
  expect(Number(fresh.trouble.left)).toBe(Number(left) - Number(fresh.damage));
  const tired = await fight([first!]);
  expect(Number(tired.damage)).toBeLessThan(Number(fresh.damage));
  fight([first!, first!]);
  // The goal's refId is one above the number of its trouble. The trouble is not over yet, so this
  // claim is refused.
  claim(number + 1);
  // Two fights have counted so far, since the one with a doubled talent was refused. Starting at 2
  // brings the total to exactly TURNS, and the next fight is one too many.
  for (let i = 2; i < TURNS; i++) await fight([first!]);
  fight([first!]);
  // 710 and then 20 add up to 730: the first step stays within this trouble, the second passes the
  // 720 mark and brings the next one.
  await gm('clock', HALF_A_DAY - 10);
  expect(Number((await troubleOf(activityId)).left)).toBe(0);
  expect((await claim(number + 1)).reward.length).toBe(3);
  claim(number + 1);
  await gm('clock', 20);
  const next = await troubleOf(activityId);
  expect([next.number, Number(next.damage), next.rank]).toEqual([number + 1, 0, 0]);
  expect(tips).toEqual([expect.any(String), '未达到领取条件', '今天出力够多了，坐下吃口热的', expect.any(String)]);
});

test('each table is asked once a day; who searches comes by a dish, and somebody comes for his', async () => {
  const { player, activityId, run, state } = await guest();
  const choose = (eventRefId: number, choice: number) =>
    client.send(CmdCode.FeastChoose, { activityId, eventRefId, choice });
  const [first, ...others] = eventsOf(run, player.saved.now).reverse();
  const decide = async ({ refId, rivals }: (typeof others)[number]) => {
    const { result, choice } = await choose(refId, 1);
    expect(!!result).toBe(!!rivals);
    // Whoever wins has his way.
    expect([choice, state().day.tables.at(-1)!.choice]).toEqual(Array(2).fill(result?.isVictory === false ? 2 : 1));
  };
  await decide(first!);
  choose(first!.refId, 2);
  for (const event of others) await decide(event);
  // The same table as before now gets another message, because the day's count is checked before
  // the table is looked up.
  choose(first!.refId, 1);
  const met: boolean[] = [];
  for (let i = 0; i < SEARCHES; i++) {
    // The places depend on how many searches are done, so i has to keep step with the server's
    // counter.
    const [{ refId: placeRefId } = { refId: 0 }] = placesOf(run, player.saved.now, i);
    met.push(!!(await client.send(CmdCode.FeastSearch, { activityId, placeRefId })).met);
  }
  expect(met).toEqual([false, false, true, false, false, true]);
  await client.send(CmdCode.FeastPlunder, { activityId });
  // The first plunder cleared who was met, so nobody is left for a second.
  client.send(CmdCode.FeastPlunder, { activityId });
  await gm('days', 1);
  const [robbery] = state().robbed;
  const held = player.count(FeastFlower);
  const revenge = { activityId, playerId: robbery!.playerId, forgive: true };
  await client.send(CmdCode.FeastRevenge, revenge);
  client.send(CmdCode.FeastRevenge, revenge);
  const [next] = eventsOf(run, player.saved.now);
  expect((await choose(next!.refId, 2)).reward[0]!.itemRefId).toBe(FeastFlower);
  // held was read before the pardon and the table, whose flowers make 32 together.
  expect(player.count(FeastFlower)).toBe(held + 12 + 20);
  expect(tips).toEqual(['那张桌子已经收了', '今天的席面都照看过了', '那张桌子已经收了', '那张桌子已经收了']);
});
