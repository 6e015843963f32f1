/*
 * Writes an activity's name as stacked, outlined letters and sets the countdown on the ribbon.
 * setData calls setName first, which loads the feast's pictures and has the letters built only for
 * a new name; a screen that uses the ribbon otherwise calls setName alone. The stack is made of
 * one layer for each outline, with one label for each letter in it.
 */
import { FeastTitleUI } from '@gen/ui/dynamicActivity/item/FeastTitleUI';
import { DynamicActivityState } from '@/data/constants';
import { FeastRefMgr } from '@/data/ref/FeastRefMgr';
import { Box, Ease, Label, Tween, wantsStillness } from '@/qj/engine';
import { DynamicActivityProxy } from '../DynamicActivityProxy';
import type { DynamicActivityVO } from '../DynamicActivityVO';

const WIDTH = 430;
const LARGEST = 104;
/** Room that a letter takes, as a share of its size. */
const PACE = 0.98;
const EVERY_MS = 40;
const DROP = 60;
const DROP_MS = 320;

/** The name of an activity in dancing letters, and a ribbon that counts the time down. */
export class FeastTitle extends FeastTitleUI {
  /**
   * The name that now stands there. Without it every refresh would build the letters anew and let
   * them drop again.
   */
  private written = '';

  /** The ribbon stays free for what its screen writes there. */
  setName({ activityName, ref }: DynamicActivityVO) {
    const folder = `ui/activity/${ref.feast}`;
    this.imgRibbon.skin = `${folder}/ribbon.png`;
    this.imgCharmLeft.skin = this.imgCharmRight.skin = `${folder}/charm.png`;
    if (this.written !== activityName) this.write(activityName, ref.feast);
  }

  setData(activity: DynamicActivityVO, done?: () => void) {
    const { startTime, endTime, awardEndTime } = activity;
    this.setName(activity);
    const { state } = DynamicActivityProxy.re.getActivityState(activity);
    if (state === DynamicActivityState.notStarted) this.lbTime.setData(startTime, '{0} 后开始', done);
    else if (state === DynamicActivityState.rewarding) this.lbTime.setData(awardEndTime, '领奖 {0}', done);
    else this.lbTime.setData(endTime, '剩余 {0}', done);
  }

  private write(text: string, feast: string) {
    this.written = text;
    const { letters: color, edge, rim } = FeastRefMgr.it.getFeastRefById(feast)!;
    const letters = [...text];
    // Long names shrink to fit: 4 letters keep 104, 10 letters get 43. The charms stand 70 beyond
    // half of the width, so with 4 letters they are 278 from the middle.
    const size = Math.min(LARGEST, WIDTH / letters.length);
    const half = (letters.length * size) / 2;
    this.imgCharmLeft.x = this.boxLetters.x - half - 70;
    this.imgCharmRight.x = this.boxLetters.x + half + 70;
    this.imgCharmRight.scale.x = -1;
    for (const child of [...this.boxLetters.children]) child.destroy();
    // From the bottom up: the widest stroke comes first and the plain letter last, or the wide
    // ones would cover it. Strokes shrink with the letters, so 34 becomes about 14 at size 43.
    const outlines = [
      { color: rim, stroke: 34, y: 8 },
      { color: rim, stroke: 34, y: 0 },
      { color: '#FFFFFF', stroke: 25, y: -1 },
      { color: edge, stroke: 16, y: 1 },
      { color, stroke: 0, y: -1 },
    ];
    const spots = letters.map((letter, i) => ({ letter, ...spotOf(i, letters.length, size) }));
    // All letters of an outline lie below the next one, so that they hold together.
    const layers = outlines.map(({ color, stroke, y }) => {
      const layer = this.boxLetters.addChild(new Box());
      layer.y = y;
      return spots.map(spot => layer.addChild(letterOf(spot, color, (stroke * size) / LARGEST)));
    });
    if (wantsStillness()) return;
    for (const i of letters.keys()) {
      // One letter's labels from all layers drop together, or its outline would come apart; the
      // third letter starts after 80 ms.
      const outlined = layers.map(layer => layer[i]!);
      drop(outlined, i * EVERY_MS);
    }
  }
}

interface Spot {
  letter: string;
  x: number;
  y: number;
  size: number;
  angle: number;
}

/** Letters stand on a shallow arc, every other one a little higher and smaller. */
function spotOf(i: number, count: number, size: number) {
  // Runs from -1 at the first letter to 1 at the last; a single letter gets 0, which avoids a
  // division by zero. Of 5 letters the first has y 9 and angle -5, the middle one y -3 and angle
  // 0.
  const way = count > 1 ? (i / (count - 1)) * 2 - 1 : 0;
  return {
    x: (i - (count - 1) / 2) * size * PACE,
    y: way * way * 12 - 6 + (i % 2 ? -3 : 3),
    size: size * (i % 2 ? 0.96 : 1.04),
    angle: way * 5,
  };
}

function letterOf({ letter, x, y, size, angle }: Spot, color: string, stroke: number) {
  const label = new Label();
  const box = size * 1.3;
  Object.assign(label, { text: letter, fontSize: size, color, stroke, strokeColor: color });
  Object.assign(label, { width: box, height: box, align: 'center', angle });
  // With the pivot in the middle, letters of different size and tilt share the centre that spotOf
  // gives.
  label.pivot.set(box / 2, box / 2);
  label.position.set(x, y);
  return label;
}

function drop(labels: Label[], delay: number) {
  for (const label of labels) {
    // The resting place is read before the label is lifted, as the tween has to bring it back
    // there.
    const { y } = label;
    Object.assign(label, { alpha: 0, y: y - DROP });
    label.timer.once(delay, () => Tween.to(label, { alpha: 1, y }, DROP_MS, Ease.backOut));
  }
}
