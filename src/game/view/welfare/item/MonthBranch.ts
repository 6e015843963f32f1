/*
 * Shows the signed days of a month as flowers on a branch, with a glow at today's place. The map
 * of flowers remembers what is already there, so repeated calls add only what is missing. Flowers
 * of a newly shown month simply stand there; those added later open with falling petals.
 */
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** Where the flower of each day sits on the branch of the month's picture. */
const SPOTS = [
  [21, 189],
  [62, 208],
  [100, 179],
  [137, 189],
  [172, 157],
  [207, 171],
  [241, 147],
  [111, 149],
  [140, 142],
  [173, 101],
  [210, 108],
  [251, 76],
  [275, 149],
  [308, 166],
  [341, 137],
  [372, 149],
  [404, 120],
  [436, 134],
  [468, 112],
  [337, 119],
  [371, 115],
  [408, 75],
  [448, 84],
  [490, 57],
  [496, 113],
  [522, 132],
  [546, 106],
  [569, 122],
  [591, 96],
  [613, 114],
  [635, 93],
] as const;
const SIZE = 48;
const GLOW = 92;
const OPEN_MS = 360;
const PETALS = 3;
const FALL_MS = 1400;
const NOD_MS = 260;
const NEXT_MS = 30;

/** A branch on which a flower opens for every day that was signed. */
export class MonthBranch extends Box {
  /**
   * Added first, so the flowers come to lie above it.
   */
  private readonly glow = this.addChild(this.make('welfare/glow', GLOW));
  private readonly flowers = new Map<number, Image>();
  private month = 0;

  override mouseEnabled = false;

  /** Flowers that are new since the last time open before one's eyes. */
  show(month: number, signed: readonly number[], today: number) {
    // The month starts at 0, so the first call counts as a new month and nothing is animated.
    const isNew = month !== this.month;
    if (isNew) this.clear();
    this.month = month;
    this.put(this.glow, today);
    for (const day of signed) {
      if (this.flowers.has(day)) continue;
      const flower = this.addChild(this.make(`welfare/flower-${month}`, SIZE));
      this.put(flower, day);
      this.flowers.set(day, flower);
      if (!isNew && !wantsStillness()) this.open(flower);
    }
  }

  /** The month is full: every flower nods. */
  nod() {
    if (wantsStillness()) return;
    for (const [day, flower] of this.flowers) {
      const back = () => Tween.to(flower.scale, { x: 1, y: 1 }, NOD_MS);
      // The delay grows with the day, from 30 ms for the 1st to 930 ms for the 31st, so the nod
      // runs along the branch.
      this.timer.once(day * NEXT_MS, () => Tween.to(flower.scale, { x: 1.3, y: 1.3 }, NOD_MS, Ease.quadOut, back));
    }
  }

  private clear() {
    // Falling petals are not in the map, so they fall on and remove themselves.
    for (const flower of this.flowers.values()) flower.destroy();
    this.flowers.clear();
  }

  private open(flower: Image) {
    flower.scale.set(0.3);
    Tween.to(flower.scale, { x: 1, y: 1 }, OPEN_MS, Ease.backOut);
    for (let i = 0; i < PETALS; i++) {
      const petal = this.addChild(this.make(`welfare/flower-${this.month}`, SIZE));
      petal.position.copyFrom(flower.position);
      petal.scale.set(0.34);
      // The three petals drift by -40, 4 and 48 sideways and sink by 90, 106 and 122, each 200 ms
      // slower than the one before.
      const to = { x: petal.x - 40 + i * 44, y: petal.y + 90 + i * 16, alpha: 0 };
      Tween.to(petal, to, FALL_MS + i * 200, Ease.quadIn, () => petal.destroy());
    }
  }

  private make(skin: string, size: number) {
    const image = Object.assign(new Image(), { skin, width: size, height: size });
    // Centred, so that a flower grows about its spot and not from a corner.
    image.pivot.set(size / 2, size / 2);
    return image;
  }

  private put(image: Image, day: number) {
    // Days count from 1 to 31. Any other has no spot, and taking it apart would throw.
    const [x, y] = SPOTS[day - 1]!;
    image.position.set(x, y);
  }
}
