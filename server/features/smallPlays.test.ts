/*
 * Plays two limited-time activities, a climb and a puzzle, from end to end against a test server.
 * Each test starts with a fresh player and a freshly opened run, then sends commands as the client
 * would and moves time on by whole days. Most sends turn a refusal into null, so a test can count
 * successes or loop until the first refusal. The texts of refusals are read from the shared list
 * of tips.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { NetClient } from '@/qj/net/NetClient';
import { lastRun, PLANS } from '../activities';
import { tally } from '../stats';
import { tips, useTestServer } from '../testing';

const SUIT = 410104;
const DIAMONDS = 100002;

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;

/**
 * The id is looked up by the server's own clock after the activity was opened, so it belongs to
 * the run that is on now. A key that is not among PLANS throws here.
 */
async function visit(key: string) {
  const player = await city.newPlayer();
  await gm('level', 106);
  await gm('activity', key);
  const { activityId } = lastRun(PLANS.find(plan => plan.key === key)!, city.server.world.now);
  return { player, activityId };
}

test('three keepers a day let somebody by, and the last ones only who has grown', async () => {
  const { activityId } = await visit('climbing');
  const pass = () => client.send(CmdCode.ClimbingPass, { activityId }).catch(() => null);
  const chests = () => client.send(CmdCode.ClimbingChest, { activityId }).catch(() => null);
  await client.send(CmdCode.ClimbingInfo, { activityId });
  expect(await chests()).toBeNull();
  const days: number[] = [];
  for (let day = 0; day < 3; day++) {
    // Four tries go out at once each day, and those that were not refused are counted: three,
    // three, then one.
    const passed = await Promise.all([1, 2, 3, 4].map(pass));
    days.push(passed.filter(Boolean).length);
    await gm('days', 1);
  }
  expect(days).toEqual([3, 3, 1]);
  expect(tips).toContain('今天爬够了，歇歇脚，明天接着爬');
  // The last refusal came on the third day, so its text has to be the latest tip. The daily one
  // just has to be somewhere in the list.
  expect(tips.at(-1)).toContain('还上不去');
  expect((await chests())!.reward.length).toBeGreaterThan(3);
  expect(await chests()).toBeNull();
});

test('whoever has used up his day is told to come back tomorrow, but not on the last one', async () => {
  const { activityId } = await visit('puzzle');
  const useUp = async () => {
    // Ends at the first refusal, whose tip is then the last in the list.
    while (await client.send(CmdCode.PayPuzzlePlace, { activityId }).catch(() => null));
    return tips.at(-1);
  };
  await gm('days', 4);
  expect(await useUp()).toContain('在明天口袋里');
  await gm('days', 1);
  expect(await useUp()).toContain('今晚收桌子');
});

test('each day has a piece, charging brings more, and nine make a picture', async () => {
  const { player, activityId } = await visit('puzzle');
  const place = () => client.send(CmdCode.PayPuzzlePlace, { activityId }).catch(() => null);
  const prize = () => client.send(CmdCode.PayPuzzlePrize, { activityId }).catch(() => null);
  expect([(await place())!.placed, await place(), await prize()]).toEqual([1, null, null]);
  // What was paid for yesterday is still there.
  await gm('pay', 2);
  await gm('days', 1);
  // One piece of the new day and the two paid for the day before: 1 + 3 = 4.
  for (const placed of [2, 3, 4]) expect((await place())!.placed).toBe(placed);
  expect(await place()).toBeNull();
  await gm('pay', 1);
  expect([(await place())!.placed, await place()]).toEqual([5, null]);
  // Two days of three pieces each would make 5 + 6 = 11, so the picture is full at nine and the
  // loop stops there.
  for (let day = 0; day < 2; day++) {
    await gm('days', 1);
    await gm('pay', 2);
    while (await place());
  }
  expect(await prize()).not.toBeNull();
  expect([await prize(), await place(), player.count(SUIT)]).toEqual([null, null, 1]);
});

test('pieces that were paid for and forgotten find their places, and all that they bring comes by mail', async () => {
  const { activityId } = await visit('puzzle');
  // Nine pieces are earned in three days but one a day is placed, which leaves six for the end of
  // the run.
  for (let day = 0; day < 3; day++) {
    await gm('pay', 2);
    const { reward } = await client.send(CmdCode.PayPuzzlePlace, { activityId });
    expect(reward).toHaveLength(1);
    await gm('days', 1);
  }
  await gm('days', 5);
  const { email } = await client.send(CmdCode.EmailList);
  const letters = email.map(({ attachment }) => attachment).join();
  expect([letters.includes(`${SUIT}`), letters.includes('1_200012_1')]).toEqual([true, true]);
});

test('who comes every day and celebrates needs no money for the picture, and diamonds come for a suit that he has', async () => {
  const { player, activityId } = await visit('puzzle');
  player.saved.hold(SUIT, 1);
  const days: number[] = [];
  for (let day = 0; day < 5; day++) {
    // Three celebrations bring one piece on top of the day's own, so nine are reached as 2 + 2 + 2
    // + 2 + 1.
    for (let i = 0; i < 3; i++) city.server.world.change(player.saved, () => tally(player.saved, 'celebrations'));
    let placed = 0;
    while (await client.send(CmdCode.PayPuzzlePlace, { activityId }).catch(() => null)) placed++;
    days.push(placed);
    await gm('days', 1);
  }
  expect(days).toEqual([2, 2, 2, 2, 1]);
  const { reward } = await client.send(CmdCode.PayPuzzlePrize, { activityId });
  expect(reward).toEqual([expect.objectContaining({ itemRefId: DIAMONDS, count: 600 })]);
});
