/*
 * Shows that impatient taps on a slow line start a stage only once. The page's socket is led
 * through the test, which can hold back the server's messages; the taps fall into that gap, and
 * the tickets on the server tell how many runs were paid.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const HILL = 'ObservatoryMain';
const ROOM = 'DressMainView';
const RESULT = 'ObservatoryAutoReward';
const { ObservatoryTicket: TICKETS } = eCURRENCY_INITIAL_TYPE;

test('on a slow line five taps are one run of a stage, and whoever wants to leave meanwhile sees its result', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  let delay = 0;
  // Only sockets opened after this call are routed, so it comes before comeBack. The pattern
  // matches any address.
  await phone.page.routeWebSocket(/./, client => {
    const server = client.connectToServer();
    // Only what the server sends is delayed; the page's own messages pass at once. The delay is
    // read as each message arrives, so it can be changed during the test.
    server.onMessage(message => void setTimeout(() => client.send(message), delay));
  });
  const met = { level: 106, activityNoticeSwitch: true, sevenDays: [1, 2, 3, 4, 5, 6, 7] };
  world.change(me, () => Object.assign(me, met));
  game.begin('observatory-1');
  world.change(me, () => me.grant(TICKETS, 5));
  await phone.comeBack();
  // Counted instead of taken to be 5, so that tickets from elsewhere do not disturb the sum.
  const held = me.count(TICKETS);
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.tap(HILL, 'btnGo');
  const { x, y } = await phone.settled(ROOM, 'select.btnSave');
  delay = 3000;
  // Plain clicks at the place measured before do not wait for the page, so all five fall within
  // the three seconds.
  for (let i = 0; i < 5; i++) await phone.page.mouse.click(x + 20, y + 20);
  // He tries to leave while the answer is still under way, and must be shown the result
  // nevertheless.
  await phone.tap(ROOM, 'btnClose');
  await phone.sees(RESULT);
  delay = 0;
  expect(await phone.views()).not.toContain('CommonAlertDialog');
  await phone.dismiss(RESULT, 'btnSure');
  await phone.sees(HILL);
  expect([held - me.count(TICKETS), phone.faults]).toEqual([1, []]);
});
