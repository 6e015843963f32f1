import { safely } from '@/qj/util/safely';

type Step = (elapsed: number) => void;

interface Mover {
  readonly displayed: boolean;
}

/** The frame clock. It runs only while somebody moves or something has to be drawn; a still screen has no frames. */
export class Frame {
  /** Set by the stage. */
  static draw: () => void = () => {};

  static drawing = false;
  /** Set by the stage while it needs more time for a picture. Nothing moves until that is seen. */
  static late = false;

  private static steps = new Map<Step, Mover | undefined>();
  /** Of those whom nobody sees. They come back to sight with a change of the picture. */
  private static resting = new Map<Step, Mover>();
  private static asked = false;
  private static stale = false;
  private static last = 0;

  /** Calls `step` every frame with the milliseconds since the one before; only while `mover` is seen, if there is one. */
  static add(step: Step, mover?: Mover) {
    Frame.steps.set(step, mover);
    Frame.ask();
  }

  static remove(step: Step) {
    Frame.steps.delete(step);
    Frame.resting.delete(step);
  }

  static redraw() {
    Frame.stale = true;
    Frame.ask();
  }

  private static ask() {
    if (Frame.asked) return;
    Frame.asked = true;
    // Until the next picture is ready the screen's beat matters to nobody.
    if (!Frame.late && typeof requestAnimationFrame === 'function') requestAnimationFrame(Frame.tick);
    else setTimeout(() => Frame.tick(performance.now()), Frame.late ? 0 : 16);
  }

  private static tick = (now: number) => {
    const elapsed = Frame.last ? Math.min(now - Frame.last, 100) : 16;
    Frame.asked = false;
    Frame.last = now;
    if (Frame.stale) Frame.wake();
    if (!Frame.late) for (const [step, mover] of [...Frame.steps]) safely(() => Frame.move(step, mover, elapsed));
    if (Frame.stale || Frame.late) {
      Frame.stale = Frame.late = false;
      Frame.drawing = true;
      safely(Frame.draw);
      Frame.drawing = false;
    }
    if (Frame.steps.size || Frame.stale || Frame.late) Frame.ask();
    else if (!Frame.asked) Frame.last = 0;
  };

  private static move(step: Step, mover: Mover | undefined, elapsed: number) {
    if (!Frame.steps.has(step)) return;
    if (!mover || mover.displayed) return step(elapsed);
    Frame.steps.delete(step);
    Frame.resting.set(step, mover);
  }

  private static wake() {
    for (const [step, mover] of Frame.resting) {
      if (!mover.displayed) continue;
      Frame.resting.delete(step);
      Frame.steps.set(step, mover);
    }
  }
}
