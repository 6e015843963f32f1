import { Box, type UIComponent, wantsStillness } from '@/qj/engine';
import { visit } from '@/qj/util/visit';

type Step = readonly [at: number, step: () => void];

/**
 * The player looks on for so many milliseconds, or until the scene is over, before he is told what came of it. Whoever
 * leaves the screen has seen enough, and is told at once.
 */
export function untilSeen(ui: UIComponent, scene: number | Promise<unknown>) {
  const left = new Promise(done => (ui.isHalted ? done(ui) : ui.once('halted', done)));
  const over = typeof scene === 'number' ? ui.timer.wait(scene) : scene;
  return visit().during(Promise.race([left, over]));
}

/**
 * Something in motion on a screen that nobody taps meanwhile: each step comes at its time, in milliseconds. After the
 * last one, or at once when the player taps, `settle` leaves the picture as it is in the end. Also over when the screen
 * closes.
 */
export function playMoment(ui: UIComponent, steps: readonly Step[], settle: () => void) {
  if (ui.isHalted) return Promise.resolve();
  const cover = Object.assign(new Box(), { mouseEnabled: true, left: 0, right: 0, top: 0, bottom: 0 });
  const seen = new Promise<void>(resolve => {
    const finish = () => {
      cover.destroy();
      settle();
    };
    ui.addChild(cover);
    cover.once('halted', () => resolve());
    cover.onClick(finish);
    if (wantsStillness()) return finish();
    for (const [at, step] of steps) cover.timer.once(at, step);
    cover.timer.once(Math.max(...steps.map(([at]) => at)) + 1, finish);
  });
  return visit().during(seen);
}
