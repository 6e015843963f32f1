/*
 * Moves the small figures in the honey club's picture. `HoneyCouple` puts two persons into one
 * `pair`: the pair glides to the next garden while each person hops inside it, so the two
 * movements add up. The bees loop round fixed middles. Where stillness is wanted, the couple is
 * simply set down and the bees stay put.
 */
import type { SoulmateHoneyClubDialogUI } from '@gen/ui/soulmate/SoulmateHoneyClubDialogUI';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

export interface Spot {
  x: number;
  y: number;
}

/** The middles of the gardens, from the first one on. */
export const SPOTS: readonly Spot[] = [
  { x: 512, y: 742 },
  { x: 248, y: 616 },
  { x: 512, y: 490 },
  { x: 248, y: 364 },
];
const WALK_MS = 900;
const PERSON = { width: 84, height: 141 };
const HOP = 7;
const BEE_MS = 6000;
const BEES = [
  { x: 60, y: 330, size: 0.7, wide: 46 },
  { x: 640, y: 590, size: 0.66, wide: 30 },
  { x: 396, y: 300, size: 0.8, wide: 60 },
];

/** He and the player, who go from garden to garden together. */
export class HoneyCouple {
  private readonly he = Object.assign(new Image(), PERSON);
  private readonly you = Object.assign(new Box(), PERSON);
  private readonly pair = new Box();
  /**
   * −1 until the first `stand`, which puts the pair down without a walk.
   */
  private place = -1;

  constructor(parent: Box) {
    this.he.x = -PERSON.width - 12;
    this.you.x = 12;
    this.pair.addChild(this.he, this.you);
    parent.addChild(this.pair);
  }

  /** The player wears what he went out in last. */
  dress(picture: string) {
    this.he.skin = picture;
    DressHelper.putModelWithClothes(this.you, DressProxy.re.shownLook);
  }

  stand(place: number, walks: boolean) {
    // Drawing again with the same place must not start the walk anew.
    if (place === this.place) return;
    const isFirst = this.place < 0;
    this.place = place;
    const { x, y } = SPOTS[place]!;
    // The pair is placed by its top, so its height comes off: the first garden gives 742 + 40 −
    // 141 = 641.
    const feet = { x, y: y + 40 - PERSON.height };
    if (isFirst || !walks || wantsStillness()) return void this.pair.position.set(feet.x, feet.y);
    Tween.to(this.pair, feet, WALK_MS, Ease.quadInOut);
    for (const [i, one] of [this.he, this.you].entries()) {
      // The ease returns the height itself: five hops in one walk, up to 7 high, the player half a
      // hop apart from him. That shift would leave the player in the air at t = 1, hence the 0.
      Tween.to(one, { y: -HOP }, WALK_MS, t => Math.abs(Math.sin((t * 5 + i * 0.5) * Math.PI)) * (t < 1 ? 1 : 0));
    }
  }
}

/** Bees fly their loops. */
export function letBeesFly({ boxBees }: SoulmateHoneyClubDialogUI) {
  const bees = BEES.map(({ x, y, size }) => {
    const bee = boxBees.addChild(Object.assign(new Image(), { skin: 'soulmateHoney/bee', x, y }));
    bee.scale.set(size);
    return bee;
  });
  if (wantsStillness()) return;
  let time = 0;
  boxBees.timer.frameLoop(elapsed => {
    time += elapsed;
    for (const [i, bee] of bees.entries()) {
      const { x, y, wide } = BEES[i]!;
      // A loop takes 6000 ms, and the bees are a third of it apart.
      const angle = (time / BEE_MS + i / BEES.length) * 2 * Math.PI;
      // y swings twice while x swings once, which draws a lying eight; `wide` 60 reaches 60
      // sideways and 20 up or down.
      bee.position.set(x + Math.cos(angle) * wide, y + (Math.sin(2 * angle) * wide) / 3);
    }
  });
}
