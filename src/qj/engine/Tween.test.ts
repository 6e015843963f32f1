import { expect, test, vi } from 'vitest';
import { Frame } from './Frame';
import { Tween } from './Tween';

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
