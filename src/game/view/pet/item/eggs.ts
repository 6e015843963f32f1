import { Ease, Image, Tween } from '@/qj/engine';

const EGG = { width: 180, height: 190, ground: 170 };
const ROCK = 0.08;
const ROCK_MS = 120;

/** An egg that stands at x, y. */
export function makeEgg({ scale, ...place }: { x: number; y: number; skin: string; scale: number }) {
  const egg = Object.assign(new Image(), { width: EGG.width, height: EGG.height, ...place });
  egg.pivot.set(EGG.width / 2, EGG.ground);
  egg.scale.set(scale);
  return egg;
}

/** It rocks so often, and stands still again. */
export function rock(egg: Image, times: number, ms = ROCK_MS, done?: () => void) {
  const turn = times ? (times % 2 ? ROCK : -ROCK) : 0;
  Tween.to(egg, { rotation: turn }, ms, Ease.quadInOut, () => (times ? rock(egg, times - 1, ms, done) : done?.()));
}
