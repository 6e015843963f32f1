/*
 * Runs moves on real timers and looks at where they end. A frame callback or setter that throws
 * must stop neither the other moves nor the drawing, and a move that returns to its start must
 * still get there when it is begun again midway.
 */
import { expect, test, vi } from 'vitest';
import { Frame } from './Frame';
import { Ease, Tween } from './Tween';

test('what fails while it moves stops neither others nor the picture', async () => {
  const faults: unknown[] = [];
  vi.stubGlobal('queueMicrotask', (tell: () => void) => {
    try {
      tell();
    } catch (fault) {
      faults.push(fault);
    }
  });
  const draw = vi.spyOn(Frame, 'draw');
  const broken = {
    get x() {
      return 0;
    },
    // `move` drops a finished run before it writes, so this throw cannot keep the run alive; `end`
    // stays uncalled because it comes after the write.
    set x(_: number) {
      throw 'gone';
    },
  };
  const whole = { x: 0 };
  const fail = () => {
    throw 'lost';
  };
  Frame.add(fail);
  const end = vi.fn();
  Tween.to(broken, { x: 1 }, 30, undefined, end);
  Tween.to(whole, { x: 1 }, 30);
  Frame.redraw();
  await vi.waitFor(() => expect([whole.x, draw.mock.calls.length]).toEqual([1, 1]));
  Frame.remove(fail);
  const heard = faults.length;
  await new Promise(done => setTimeout(done, 100));
  expect([new Set(faults), faults.length, end.mock.calls]).toEqual([new Set(['lost', 'gone']), heard, []]);
});

test('what goes up and down ends where it began, also when it hops again in the air', async () => {
  const frog = { x: 0, y: 100 };
  for (let i = 0; i < 12; i++) {
    Tween.hop(frog, 10, 30);
    await new Promise(done => setTimeout(done, 20));
  }
  await new Promise<void>(landed => Tween.to(frog, { x: 1 }, 100, Ease.linear, landed));
  expect(frog.y).toBe(100);
  // At t = 1 the sine is almost 0, so a new walk inherits the old start. After about 40 of 60 ms y
  // is near 65, and a walk starting from there would end there.
  const walk = (arrived?: () => void) => Tween.to(frog, { y: 60 }, 60, t => Math.sin(t * Math.PI), arrived);
  for (let i = 0; i < 4; i++) {
    walk();
    await new Promise(done => setTimeout(done, 40));
  }
  await new Promise<void>(walk);
  expect(frog.y).toBeCloseTo(100);
});
