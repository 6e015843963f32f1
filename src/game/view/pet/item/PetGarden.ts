import { Box, Image, Tween, wantsStillness } from '@/qj/engine';
import { makeEgg, rock } from './eggs';

/** With sky for tall phones. */
const PICTURE = { x: -125, y: -400, width: 1000, height: 1320, skin: 'ui/pet/garden.png' };
/** Where others sit about: their paws, and how large they are. */
const SEATS = [
  { x: 653, y: 366, scale: 0.46 },
  { x: 104, y: 642, scale: 0.34 },
  { x: 82, y: 806, scale: 0.56 },
];
const CANVAS = { width: 340, height: 370, ground: 350 };
const HOP = 12;
const HOP_MS = 150;
const HOP_EVERY_MS = 1700;
/** The eggs in the nest, from behind to the front. */
const EGGS = [
  { x: 558, y: 756, skin: 'pet/egg-0', scale: 0.6 },
  { x: 694, y: 756, skin: 'pet/egg-2', scale: 0.6 },
  { x: 626, y: 764, skin: 'pet/cracked-1', scale: 0.7 },
];

/** The garden with its nest, and other pets that play there. */
export class PetGarden extends Box {
  private readonly guests = SEATS.map(({ x, y, scale }) => {
    const guest = Object.assign(new Image(), { width: CANVAS.width, height: CANVAS.height, x, y });
    guest.pivot.set(CANVAS.width / 2, CANVAS.ground);
    guest.scale.set(scale);
    return this.addChild(guest);
  });
  private readonly eggs = EGGS.map(place => this.addChild(makeEgg(place)));
  private next = 0;

  constructor() {
    super();
    this.addChildAt(Object.assign(new Image(), PICTURE), 0);
    this.addChild(Object.assign(new Image(), { skin: 'pet/nest', x: 466, y: 720, width: 320, height: 90 }));
    if (!wantsStillness()) this.timer.loop(HOP_EVERY_MS, this.liven);
  }

  /** Who else is here today. */
  gather(petRefIds: number[]) {
    for (const [i, guest] of this.guests.entries()) guest.skin = petRefIds[i] ? `ui/pet/${petRefIds[i]}.png` : '';
  }

  /** One pet hops, one egg stirs. */
  private readonly liven = () => {
    const guest = this.guests[this.next % this.guests.length]!;
    const egg = this.eggs[this.next++ % this.eggs.length]!;
    Tween.hop(guest, HOP, HOP_MS);
    rock(egg, 4);
  };
}
