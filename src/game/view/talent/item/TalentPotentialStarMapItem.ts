/*
 * Draws a star map anew on each `show`. Both boxes are emptied, then one pass over the map's
 * points adds a star for each and a line from the point before it.
 */
import { TalentPotentialStarMapItemUI } from '@gen/ui/talent/item/TalentPotentialStarMapItemUI';
import { Image } from '@/qj/engine';

/** Where the ten stars of each map stand, in the order in which they are lit. */
const MAPS = [
  [
    [80, 300],
    [150, 220],
    [120, 130],
    [220, 170],
    [300, 110],
    [370, 190],
    [330, 280],
    [440, 310],
    [520, 230],
    [480, 120],
  ],
  [
    [70, 130],
    [150, 150],
    [225, 190],
    [300, 210],
    [320, 300],
    [440, 310],
    [480, 220],
    [400, 180],
    [500, 140],
    [560, 90],
  ],
  [
    [80, 90],
    [130, 180],
    [210, 240],
    [180, 330],
    [300, 330],
    [350, 240],
    [300, 160],
    [410, 120],
    [490, 190],
    [550, 300],
  ],
  [
    [100, 320],
    [90, 210],
    [160, 120],
    [260, 90],
    [360, 110],
    [450, 90],
    [530, 150],
    [550, 260],
    [460, 330],
    [310, 220],
  ],
  [
    [60, 180],
    [130, 240],
    [190, 180],
    [250, 240],
    [310, 180],
    [370, 240],
    [430, 180],
    [490, 240],
    [550, 180],
    [560, 90],
  ],
  [
    [80, 320],
    [170, 290],
    [250, 240],
    [180, 160],
    [100, 110],
    [310, 170],
    [390, 110],
    [470, 150],
    [530, 240],
    [400, 300],
  ],
] as const;
const SIZE = 46;
const LAST = 72;
const LINE = 5;

export class TalentPotentialStarMapItem extends TalentPotentialStarMapItemUI {
  show(map: number, lit: number) {
    // The copy keeps the loop steady should `destroy` take a child out of the list being walked.
    for (const box of [this.boxLines, this.boxStars]) for (const child of [...box.children]) child.destroy();
    // `map` counts from 1, so 1 to 6 are valid.
    const stars = MAPS[map - 1]!;
    for (const [i, [x, y]] of stars.entries()) {
      const size = i === stars.length - 1 ? LAST : SIZE;
      // With `lit` at 3, the stars at index 0 to 2 shine; the last star gets its own picture once
      // `lit` reaches 10.
      const skin = `talent/${i >= lit ? 'star-off' : size === LAST ? 'star-high' : 'star'}`;
      this.boxStars.addChild(
        Object.assign(new Image(), { skin, width: size, height: size, x: x - size / 2, y: y - size / 2 }),
      );
      // The first star has none before it, so ten stars get nine lines, each in the state of the
      // star at its end.
      const before = stars[i - 1];
      if (before) this.drawLine(before, [x, y], i < lit);
    }
  }

  private drawLine([x1, y1]: readonly [number, number], [x2, y2]: readonly [number, number], isLit: boolean) {
    const line = this.boxLines.addChild(new Image());
    // From [80, 300] to [150, 220] the bar is about 106 long.
    const width = Math.hypot(x2 - x1, y2 - y1);
    Object.assign(line, { skin: 'white', color: isLit ? '#FFE08A' : '#A98FC0', width, height: LINE, x: x1, y: y1 });
    // A pivot at half the thickness keeps the bar's middle on both points when it turns.
    line.pivot.y = LINE / 2;
    line.rotation = Math.atan2(y2 - y1, x2 - x1);
  }
}
