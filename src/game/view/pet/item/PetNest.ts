/*
 * Three eggs behind the rim of a nest, stirred in turn by a timer unless the player wants
 * stillness.
 */
import { Box, Image, wantsStillness } from '@/qj/engine';
import { makeEgg, rock } from './eggs';

const EGGS = [
  { x: -130, y: -6, skin: 'pet/egg-0', scale: 1.25 },
  { x: 134, y: -6, skin: 'pet/egg-2', scale: 1.25 },
  { x: 4, y: 10, skin: 'pet/egg-1', scale: 1.6 },
];
const FRONT = { skin: 'pet/nest', x: -256, y: -62, width: 520, height: 146 };
const STIR_MS = 1300;

/** A nest with eggs; now and then one of them stirs. */
export class PetNest extends Box {
  private readonly eggs = EGGS.map(place => this.addChild(makeEgg(place)));
  private next = 0;

  constructor() {
    super();
    // The eggs are added by the field initializer, which runs before this line, so the rim lies
    // over them.
    this.addChild(Object.assign(new Image(), FRONT));
    if (!wantsStillness()) this.timer.loop(STIR_MS, () => rock(this.eggs[this.next++ % this.eggs.length]!, 4));
  }
}
