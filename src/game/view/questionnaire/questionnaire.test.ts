/*
 * Plays the questionnaire against a test server, then checks the places on the answer wall by
 * their coordinates. The first test follows one player from the locked state through answers, a
 * new day and a pushed question. Its steps build on one another, so the expected ids hold only in
 * this order.
 */
import { reach } from '@server/stats';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { QuestionRefMgr } from '@/data/ref/QuestionRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { MainlineProxy } from '@/game/view/mainline/MainlineProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { AnswerWall } from './item/AnswerWall';
import { QuestionnaireProxy } from './QuestionnaireProxy';
import './routes';

const city = useTestServer();
const { gm } = city;

beforeAll(() => {
  const models: ProxyClass[] = [
    ExpireTimerProxy,
    DynamicActivityProxy,
    QuestionnaireProxy,
    MainlineProxy,
    MainCityRollingProxy,
  ];
  for (const type of models) AppFacade.it.registerProxy(type);
  // The client reads the world's clock anew on each access, so both sides agree on the time
  // throughout.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
});

test('three neighbours ask a day; each is answered once, and more come as the player gets to know them', async () => {
  const player = await city.newPlayer();
  const { re } = QuestionnaireProxy;
  const look = async () => {
    await DynamicActivityProxy.re.sendGetDynamicActivityInfo();
    await re.sendQuestionUnlockList();
    // A copy, because a QuestionUnlockBc push appends to the proxy's own array.
    return [...re.questions];
  };
  const answer = async () => {
    for (const id of [...re.questions]) await re.sendQuestionCommit(id, 2);
  };
  await gm('activity', 'questionnaire');
  expect(await look()).toEqual([]);
  await gm('reach', `${eOpenRefId.Questionnaire}`);
  expect(await look()).toEqual([1, 2, 23]);
  expect(re.checkQuestionOpen()).toBe(true);
  // Question 1 does not take answer 4, and question 3 is not in the list. Neither attempt uses up
  // a question, so answer() can still commit all three.
  await expect(re.sendQuestionCommit(1, 4)).rejects.toThrow();
  await expect(re.sendQuestionCommit(3, 1)).rejects.toThrow();
  await answer();
  await expect(re.sendQuestionCommit(1, 1)).rejects.toThrow();
  expect(await look()).toEqual([]);
  expect(re.checkQuestionOpen()).toBe(false);

  await gm('days', '1');
  expect(await look()).toEqual([26, 27]);
  // The city invites him as long as there is anything that he could be asked.
  vi.spyOn(OpenMgr.it, 'opensAt').mockReturnValue('');
  const isInvited = () => MainCityRollingProxy.re.rollingList.some(({ ref }) => ref.way === eGetWayType.Questionnaire);
  expect(isInvited()).toBe(true);
  await answer();
  expect(isInvited()).toBe(false);
  // Who was met this very moment is at the door at once.
  city.server.world.change(player.saved, () => reach(player.saved, 'chapters', 4));
  // The new question arrives by push and without a request, hence the polling.
  await vi.waitFor(() => expect(re.questions).toEqual([5]));
  // isExpected compares each question's `after` with this client-side chapter, which the test sets
  // by hand.
  MainlineProxy.re.chapterId = 5;
  expect(isInvited()).toBe(true);
  await gm('days', '7');
  expect(await look()).toEqual([]);
  // Three answers on the first day and two on the second; question 5 was never answered.
  expect(re.answers).toHaveLength(5);
});

test('every answer has a place of its own on the wall, where the narrowest phone shows it', () => {
  const wall = new AnswerWall();
  const places = QuestionRefMgr.it.getRefs().map((_, i) => wall.placeOf(i));
  // Places are compared as strings, since a Set tells arrays apart by identity. placeOf() wraps
  // after 14 + 16 = 30 places, so a 31st question would share the first one and fail here.
  expect(new Set(places.map(String)).size).toBe(places.length);
  // The limit is 688; the rightmost column stands at 624 + 60 = 684.
  expect(places.filter(([x]) => x < 0 || x > 750 - 62)).toEqual([]);
});
