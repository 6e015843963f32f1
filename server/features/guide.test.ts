/*
 * Plays the newcomer's guide with the client's GuideNewProxy against the test server. Game actions
 * and finished or skipped lessons go to the server, and the tests read which lesson the client
 * then shows, by its phaseId. The proxies are registered once for all tests, so each test begins
 * with enter, which makes a new player on both sides.
 */
import { CmdCode } from '@gen/net';
import { expect, test } from 'vitest';
import { GlobalData, Player } from '@/data/GlobalData';
import { PlayerProxy } from '@/data/PlayerProxy';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { useTestServer } from '../testing';

const { gm, newPlayer } = useTestServer();
for (const type of [PlayerProxy, GuideNewProxy]) AppFacade.it.registerProxy<PlayerProxy | GuideNewProxy>(type);
/**
 * comeBack assigns this anew, because renewing the proxies leaves the old instance behind.
 */
let { re: guide } = GuideNewProxy;

async function enter() {
  const me = await newPlayer();
  GlobalData.player = Object.assign(new Player(), { guideRefId: 0 });
  return me;
}
const at = () => guide.lesson?.phaseId;
const buy = () => NetClient.it.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });

test('a newcomer is led from his first shop to his first workers', async () => {
  const me = await enter();
  expect(at()).toBe(1);
  // Only a shop ends the lesson about buying one.
  await guide.finishLesson(guide.lesson!);
  expect(at()).toBe(1);
  await buy();
  expect(at()).toBe(2);
  await guide.finishLesson(guide.lesson!);
  expect(at()).toBe(3);
  await NetClient.it.send(CmdCode.IndustryRecruitment, { buildingRefId: 1, count: 2 });
  expect(at()).toBe(4);
  // A finished lesson is kept as the refId of its last step, so 302 is where the third lesson
  // ended.
  expect(me.saved).toMatchObject({ guideRefId: 302 });
});

test('what somebody has done already is not taught', async () => {
  await enter();
  await buy();
  await NetClient.it.send(CmdCode.IndustryRecruitment, { buildingRefId: 1, count: 2 });
  // Buying has passed the first lesson, but the second has no goal to count and still waits. Once
  // it is finished, the third is passed in the same go, since the workers are there already.
  await guide.finishLesson(guide.lesson!);
  expect(at()).toBe(4);
});

test('one lesson can be passed over, or all', async () => {
  await enter();
  await guide.leaveLesson(guide.lesson!, false);
  expect(at()).toBe(2);
  await guide.leaveLesson(guide.lesson!, true);
  expect(at()).toBeUndefined();
});

test('a function that opens is explained once, after the first steps', async () => {
  await enter();
  await gm('level', 3);
  expect(at()).toBe(1);
  while (!guide.lesson!.fnId) await guide.leaveLesson(guide.lesson!, false);
  expect(guide.lesson!.fnId).toBe(103);
  await guide.finishLesson(guide.lesson!);
  expect(at()).toBeUndefined();
});

test('a lesson that was not taken before the page went away comes again, until it is taken', async () => {
  const me = await enter();
  const comeBack = async () => {
    AppFacade.it.renewProxies();
    ({ re: guide } = GuideNewProxy);
    // Stands for the player's return; the lesson is read once this has been answered.
    await NetClient.it.send(CmdCode.FuncOpenList);
    return at();
  };
  await guide.leaveLesson(guide.lesson!, true);
  await gm('level', 3);
  expect(await comeBack()).toBe(11);
  await guide.finishLesson(guide.lesson!);
  expect(await comeBack()).toBeUndefined();
  expect(me.saved).toMatchObject({ level: 3, waitingLessons: [] });
});
