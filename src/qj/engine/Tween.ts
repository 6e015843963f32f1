import { safely } from '@/qj/util/safely';
import { beginSeen } from './ahead';
import { Frame } from './Frame';

export type Ease = (t: number) => number;

export const Ease = {
  linear: (t: number) => t,
  quadOut: (t: number) => t * (2 - t),
  quadIn: (t: number) => t * t,
  quadInOut: (t: number) => (t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) ** 2),
  cubicOut: (t: number) => 1 - (1 - t) ** 3,
  /** Runs a little past the end and comes back. */
  backOut: (t: number) => 1 + 2.70158 * (t - 1) ** 3 + 1.70158 * (t - 1) ** 2,
};

/** Up and down as things fall. */
const leap: Ease = t => 4 * t * (1 - t);

/** Whether such a move ends where it began. */
const comesBack = (ease: Ease) => Math.abs(ease(1)) < 0.001;

interface Run {
  target: object;
  time: number;
  hasBegun: boolean;
  ms: number;
  ease: Ease;
  props: [name: string, from: number, to: number][];
  done?: () => void;
}

/**
 * Moves number properties over time. A new move of a property takes it from the one that runs; what was on its way back
 * to where it began still ends there when it is set going again.
 */
export class Tween {
  private static runs: Run[] = [];

  static to<K extends string>(
    target: Record<NoInfer<K>, number>,
    props: Record<K, number>,
    ms: number,
    ease: Ease = Ease.quadOut,
    done?: () => void,
  ) {
    const names = Object.keys(props) as K[];
    const starts: Partial<Record<string, number>> = {};
    for (const run of Tween.runs) {
      if (run.target !== target) continue;
      if (comesBack(run.ease) && comesBack(ease)) for (const [name, from] of run.props) starts[name] = from;
      run.props = run.props.filter(([name]) => !names.includes(name as K));
    }
    const moves = names.map((name): Run['props'][0] => [name, starts[name] ?? target[name], props[name]]);
    const run: Run = { target, time: 0, hasBegun: false, ms, ease, props: moves, done };
    Tween.runs.push(run);
    beginSeen(() => {
      run.hasBegun = true;
      Frame.add(Tween.step);
    });
  }

  /** Up within `ms` and down again. Who is in the air lands first, or he would come down higher up. */
  static hop(target: { y: number }, height: number, ms: number) {
    if (Tween.runs.some(run => run.target === target && run.ease === leap)) return;
    Tween.to(target, { y: target.y - height }, ms * 2, leap);
  }

  /** Ends all moves of a target where they are; nobody is told. */
  static clear(target: object) {
    Tween.runs = Tween.runs.filter(run => run.target !== target);
  }

  private static step = (elapsed: number) => {
    for (const run of Tween.runs) {
      // A target that was let go by an earlier callback of this frame must not be touched.
      if (!run.hasBegun || !Tween.runs.includes(run)) continue;
      safely(() => Tween.move(run, elapsed));
    }
    if (!Tween.runs.some(({ hasBegun }) => hasBegun)) Frame.remove(Tween.step);
  };

  private static move(run: Run, elapsed: number) {
    run.time += elapsed;
    const part = run.ms > 0 ? Math.min(run.time / run.ms, 1) : 1;
    if (part === 1) Tween.runs = Tween.runs.filter(other => other !== run);
    const eased = run.ease(part);
    const values = run.target as Record<string, number>;
    for (const [name, from, to] of run.props) values[name] = from + (to - from) * eased;
    if (part === 1) run.done?.();
  }
}
