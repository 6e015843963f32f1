/*
 * Takes the seven presents of a new player one after another, moving the world's clock instead of
 * waiting. The caption of one button tells the state: to be taken, taken for today, or gone once
 * the calendar replaces it.
 */
import { expect, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { useGame } from './useGame';

const game = useGame();

const PUSH = 'WelfareSevenDayPushDialog';
const WELFARE = 'WelfareDialog';

test('one window greets a player and leads to his present; the next ones come at midnight, and then the calendar', async () => {
  const { phone, world, player: me } = await game.newPlayer({ level: 20 });
  await phone.comeBack();
  await phone.enterAgain();
  await phone.tap(PUSH, 'btnGo');
  await phone.tap(WELFARE, 'btnGet');
  await expect.poll(() => me).toMatchObject({ sevenDays: [1] });
  await expect.poll(() => phone.reads(WELFARE, 'btnGet')).toBe('明天再来');
  for (const day of ['二', '三', '四', '五', '六', '七']) {
    // The clock is moved by a span, here what is left until the next midnight: at 18:00 that is
    // six hours.
    world.moveClock(TimerUtils.zeroPoint(world.now) + TimerUtils.oneDayMilliseconds - world.now);
    await expect.poll(() => phone.reads(WELFARE, 'btnGet')).toBe(`领取第${day}天`);
    // The present of the day before may still be celebrated.
    await phone.tapAsideTo(WELFARE);
    await phone.tap(WELFARE, 'btnGet');
    // Any other caption will do, and so will a missing button, which is what the seventh day may
    // leave.
    await expect.poll(() => phone.node(WELFARE, 'btnGet').then(button => button?.text)).not.toBe(`领取第${day}天`);
  }
  // After the last day the calendar is there at once.
  await phone.shows(WELFARE, 'lbMonth');
  expect(phone.faults).toEqual([]);
}, 120_000);
