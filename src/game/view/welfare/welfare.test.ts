/*
 * Plays the welfare through its proxies against a test server: the seven presents, a month of the
 * calendar, gifts by the hour, and weekends. go moves the time for server and client alike and
 * lets both proxies deal with the new day; regular uses it to bring a player past the first seven
 * days. Proxies and red points are set up once for all the tests, so each test that needs a player
 * makes a new one and sets the clock for itself.
 */
import { useTestServer } from '@server/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId, eReceiveStatus } from '@/data/constants';
import { SevenSignRefMgr } from '@/data/ref/WelfareRefs';
import { SevenDaySignProxy } from '@/game/view/sevenDaySign/SevenDaySignProxy';
import { sevenDaySignCtrl } from '@/game/view/sevenDaySign/sevenDaySignCtrl';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { daysUntil, isHere, SignType, weekendOf } from './calendarRules';
import { giftExpressCtrl } from './giftExpressCtrl';
import { monthSignInCtrl } from './monthSignInCtrl';
import { WelfareProxy } from './WelfareProxy';

const DAY = TimerUtils.oneDayMilliseconds;
const DIAMONDS = 100002;
const { today, again, makeUp } = SignType;

const CTRLS = [sevenDaySignCtrl, monthSignInCtrl, giftExpressCtrl];

const city = useTestServer();
const { gm } = city;
const month = () => WelfareProxy.re.monthSignInInfoVO!;
/**
 * Reads the time as UTC+8, so the results do not depend on the zone of the machine.
 */
const at = (time: string) => Date.parse(`${time}+08:00`);
const isLit = async (fnId: number) => {
  // Red points are not brought up to date at once, so they get 30 milliseconds before they are
  // read.
  await new Promise(resolve => setTimeout(resolve, 30));
  return RPMgr.isShow(RPPathMgr.fnId2(eOpenRefId.welfare, fnId));
};

/** Midnights pass while the game is open. */
async function go(time: number) {
  // Both clocks are set before the proxies are told, so that they reckon with the new day and not
  // the old one.
  city.clock.now = TimerUtils.serverTime = time;
  await SevenDaySignProxy.re.dealOClock();
  await WelfareProxy.re.dealOClock();
}

/** Somebody who has claimed what the first seven days bring. */
async function regular(time: string) {
  city.clock.now = at(time);
  const me = await city.newPlayer({ [DIAMONDS]: 1000 });
  await gm('level', 60);
  for (const { refId } of SevenSignRefMgr.it.getRefs()) {
    // The present with refId 1 is claimed one day after the start and the one with refId 7 seven
    // days after: whoever starts on the 10th is done on the 17th.
    await go(at(time) + refId * DAY);
    await SevenDaySignProxy.re.sendSevenDaySign(refId);
  }
  return me;
}

beforeAll(() => {
  const models: ProxyClass[] = [ExpireTimerProxy, WelfareProxy, SevenDaySignProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
  // The controllers read the proxies, so they start after these are registered.
  for (const ctrl of CTRLS) ctrl.start();
});
afterAll(async () => {
  for (const ctrl of CTRLS) ctrl.stop();
  // Only the wait matters here, not the answer: red points still under way can settle before the
  // tests end.
  await isLit(0);
});

test('each of seven days brings its present once, the last one a suit, and then the calendar begins', async () => {
  city.clock.now = at('2027-01-28T12:00');
  const me = await city.newPlayer();
  await go(at('2027-01-30T12:00'));
  const { re } = SevenDaySignProxy;
  // One day was missed: that costs a day and nothing else.
  expect(re.cumulativeLoginDays).toBe(2);
  // Two days of coming do not open the third present.
  await expect(re.sendSevenDaySign(3)).rejects.toBeDefined();
  await re.sendSevenDaySign(1);
  // The second present is still waiting, so the light stays on after the first.
  expect(await isLit(eOpenRefId.sevenDaySign)).toBe(true);
  await re.sendSevenDaySign(2);
  await expect(re.sendSevenDaySign(2)).rejects.toBeDefined();
  expect([await isLit(eOpenRefId.sevenDaySign), await isLit(eOpenRefId.monthSignIn)]).toEqual([false, false]);
  // The calendar is closed while the seven days last, even with nothing left to claim today.
  await expect(WelfareProxy.re.sendMonthSignIn(today)).rejects.toBeDefined();
  for (let day = 3; day <= 7; day++) {
    // Day 3 falls on 31 January and day 7 on 4 February. The first four days of February therefore
    // belong to the seven presents, and the calendar counts them as signed and welcomed, not as
    // missed.
    await go(at('2027-01-28T12:00') + day * DAY);
    const { reward } = await re.sendSevenDaySign(day);
    if (day === 7) expect(reward.every(({ itemRefId }) => me.count(itemRefId) === 1)).toBe(true);
  }
  const { signIn, signedRefIds, welcomedRefIds, missedRefIds } = month();
  expect([re.isOver, signIn, signedRefIds, welcomedRefIds, missedRefIds]).toEqual([
    true,
    true,
    [1, 2, 3, 4],
    [1, 2, 3, 4],
    [],
  ]);
});

test('a whole month is signed, missed, made up and paid for, and the next one begins anew at midnight', async () => {
  const me = await regular('2028-01-10T23:50');
  const { re } = WelfareProxy;
  // A leap year's February, with the first three days missed.
  for (let day = 4; day <= 29; day++) {
    // Day 4 is three days after the first, which leaves days 1 to 3 unsigned. Each round stands at
    // midnight exactly, where the new day has to be open already.
    await go(at('2028-02-01T00:00') + (day - 1) * DAY);
    expect([month().todayRefId, month().signIn]).toEqual([day, false]);
    await re.sendMonthSignIn(today);
    await expect(re.sendMonthSignIn(today)).rejects.toBeDefined();
  }
  // 29 days less 3 missed ones leave 26 signed.
  expect([month().progressRefId, month().missedRefIds, month().getMonthSignInRefs().length]).toEqual([
    26,
    [1, 2, 3],
    29,
  ]);
  const before = me.count(DIAMONDS);
  for (let i = 0; i < 3; i++) await re.sendMonthSignIn(makeUp);
  // Three days made up cost 90 diamonds, 30 for each, and fill the month to 29. With nothing
  // missed, a fourth is refused.
  expect([month().progressRefId, before - me.count(DIAMONDS)]).toEqual([29, 90]);
  await expect(re.sendMonthSignIn(makeUp)).rejects.toBeDefined();

  // Signing again is refused until something has been paid that day.
  await expect(re.sendMonthSignIn(again)).rejects.toBeDefined();
  await gm('pay', 1);
  await vi.waitFor(() => expect(month().signInAgain).toBe(eReceiveStatus.canReceive));
  // The month ends with the second present earned but not claimed.
  await go(at('2028-03-01T00:00'));
  // What the payment had earned came by mail.
  const { emails } = me.saved as unknown as { emails: { title: string }[] };
  expect(emails.map(({ title }) => title)).toContain('签到的另一份');
  expect(month()).toMatchObject({ progressRefId: 0, todayRefId: 1, signIn: false, signInAgain: 0, missedRefIds: [] });
  expect(await isLit(eOpenRefId.monthSignIn)).toBe(true);
  await re.sendMonthSignIn(today);
  await gm('pay', 1);
  await vi.waitFor(() => expect(month().signInAgain).toBe(eReceiveStatus.canReceive));
  await re.sendMonthSignIn(again);
  await expect(re.sendMonthSignIn(again)).rejects.toBeDefined();
  // Once both presents of the day are taken, the light goes out.
  expect([month().signInAgain, await isLit(eOpenRefId.monthSignIn)]).toEqual([eReceiveStatus.received, false]);
});

test('a gift is signed for within its hours, once a day', async () => {
  // 43200 seconds are 12:00 and 46800 are 13:00. Both ends belong to the hours; one second before
  // or after does not.
  const noon = { rewardTime: '43200_46800' };
  expect(['11:59:59', '12:00:00', '13:00:00', '13:00:01'].map(time => isHere(noon, at(`2027-05-01T${time}`)))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  city.clock.now = at('2027-05-01T11:30');
  await city.newPlayer();
  await gm('level', 60);
  await go(at('2027-05-01T12:30'));
  const { re } = WelfareProxy;
  expect([re.giftAtDoor!.refId, await isLit(eOpenRefId.giftExpress)]).toEqual([3, true]);
  // Gift 2 is not the one at the door at 12:30, so it cannot be signed for.
  await expect(re.sendSignFor(2)).rejects.toBeDefined();
  await re.sendSignFor(3);
  expect([re.giftAtDoor, await isLit(eOpenRefId.giftExpress)]).toEqual([undefined, false]);
  await go(at('2027-05-02T12:30'));
  // The next day brings the same gift again, though it was signed for the day before.
  expect(re.giftAtDoor!.refId).toBe(3);
});

test('weekends last until Monday, and count the days to the next one', async () => {
  const days = (weekday: number) => [1, 2, 3, 4].map(sort => daysUntil(sort, weekday));
  // Weekdays run from 1 for Monday to 7 for Sunday. A day asked about itself is 7 days away, not
  // 0: on Sunday, sort 2 gives 7. Sorts 3 and 4 both count to Monday.
  expect([days(3), days(7), days(1)]).toEqual([
    [3, 4, 5, 5],
    [6, 7, 1, 1],
    [5, 6, 7, 7],
  ]);
  city.clock.now = at('2027-04-30T20:00');
  await city.newPlayer();
  await gm('level', 60);
  const { re } = WelfareProxy;
  // 30 April is a Friday, so Saturday's present is still refused.
  await expect(re.requestWeekendRewardTakeReqMsg(1)).rejects.toBeDefined();
  // entries counts from 0, while sorts begin at 1.
  for (const [sort, day] of ['2027-05-01T09:00', '2027-05-02T09:00', '2027-05-03T09:00'].entries()) {
    await go(at(day));
    await re.requestWeekendRewardTakeReqMsg(sort + 1);
    await expect(re.requestWeekendRewardTakeReqMsg(sort + 1)).rejects.toBeDefined();
  }
  // The last minute of Monday still belongs to the weekend that began on Saturday at midnight.
  expect([re.weekendRewardId, weekendOf(at('2027-05-03T23:59'))]).toEqual([[1, 2, 3], at('2027-05-01T00:00')]);
  await go(at('2027-05-04T00:00'));
  // On Tuesday the list of taken presents is empty, so the next Saturday can bring sort 1 again.
  expect(re.weekendRewardId).toEqual([]);
  await go(at('2027-05-08T00:00'));
  await re.requestWeekendRewardTakeReqMsg(1);
  expect(re.weekendRewardId).toEqual([1]);
});
