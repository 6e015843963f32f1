import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

const EGG = { width: 180, height: 190, ground: 170 };
const EGGS = [
  { x: -130, y: -6, skin: 'pet/egg-0', scale: 1.25 },
  { x: 134, y: -6, skin: 'pet/egg-2', scale: 1.25 },
  { x: 4, y: 10, skin: 'pet/egg-1', scale: 1.6 },
];
const FRONT = { skin: 'pet/nest', x: -256, y: -62, width: 520, height: 146 };
const STIR_MS = 1300;
const ROCK = 0.08;
const ROCK_MS = 120;

/** A nest with eggs; now and then one of them stirs. */
export class PetNest extends Box {
  private readonly eggs = EGGS.map(({ scale, ...place }) => {
    const egg = Object.assign(new Image(), { width: EGG.width, height: EGG.height, ...place });
    egg.pivot.set(EGG.width / 2, EGG.ground);
    egg.scale.set(scale);
    return this.addChild(egg);
  });
  private next = 0;

  constructor() {
    super();
    this.addChild(Object.assign(new Image(), FRONT));
    if (!wantsStillness()) this.timer.loop(STIR_MS, () => rock(this.eggs[this.next++ % this.eggs.length]!, 4));
  }
}

/** An egg rocks so often, and stands still again. */
export function rock(egg: Image, times: number, ms = ROCK_MS, done?: () => void) {
  const turn = times ? (times % 2 ? ROCK : -ROCK) : 0;
  Tween.to(egg, { rotation: turn }, ms, Ease.quadInOut, () => (times ? rock(egg, times - 1, ms, done) : done?.()));
}
