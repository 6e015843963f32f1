/*
 * Checks two rules of the countdown: a text written over it stops it, and an end already reached
 * calls back only after `setData` has returned.
 */
import { expect, test, vi } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { CountDownItem } from './CountDownItem';

test('a text that is written over a running time stays', () => {
  vi.useFakeTimers();
  const time = new CountDownItem();
  vi.spyOn(time, 'isOnStage', 'get').mockReturnValue(true);
  time.setData(TimerUtils.serverTime + 3000, '{0}', () => {
    time.text = '时间到';
  });
  time.text = '可收摊';
  // Goes past the end at three seconds, where a timer still running would have written 时间到.
  vi.advanceTimersByTime(5000);
  expect(time.text).toBe('可收摊');
  vi.useRealTimers();
});

test('a time that is over when it is set ends after what set it, unless another one was set', async () => {
  const [early, done] = [vi.fn(), vi.fn()];
  const time = new CountDownItem();
  time.setData(TimerUtils.serverTime - 1, '{0}', early);
  // Replaces the first callback before it had a chance to run.
  time.setData(TimerUtils.serverTime, '{0}', done);
  expect(done).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(early).not.toHaveBeenCalled();
});
