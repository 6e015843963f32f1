/*
 * Lays the eight stars and the seven threads between them around the guard and passes taps on as
 * star numbers. PLACES gives both: a star sits at each place, a thread runs from one to the next.
 * Colours come from the levels in ZodiacMgr, while light only plays the effect and changes no
 * level.
 */
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { ZodiacMgr } from '../ZodiacMgr';
import { StarPoint } from './StarPoint';

/** Around the guard, from the first star to the last. */
const PLACES = [
  [150, 786],
  [64, 640],
  [84, 470],
  [200, 312],
  [550, 312],
  [666, 470],
  [686, 640],
  [600, 786],
] as const;
const THREAD = 5;
const SPARK = 40;
const SPARK_MS = 300;

/** The stars of a guard on their thread; a tap chooses one. */
export class StarRing extends Box {
  onChoose: (pointId: number) => void = () => {};

  /**
   * Made before the stars, so that the threads lie beneath them. Thread i starts at place i, since
   * slice(1) shifts the index: the fourth runs from [200, 312] to [550, 312], 350 wide with
   * rotation 0.
   */
  private readonly threads = PLACES.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = PLACES[i]!;
    const thread = this.addChild(new Image());
    Object.assign(thread, { skin: 'white', width: Math.hypot(x - fromX, y - fromY), height: THREAD });
    Object.assign(thread, { x: fromX, y: fromY, rotation: Math.atan2(y - fromY, x - fromX) });
    thread.pivot.y = THREAD / 2;
    return thread;
  });
  private readonly stars = PLACES.map(([x, y], i) => {
    const star = this.addChild(new StarPoint(i + 1));
    star.x = x - star.width / 2;
    star.y = y - star.width / 2;
    star.onClick(() => this.onChoose(i + 1));
    return star;
  });

  show(refId: number, chosenId: number) {
    for (const [i, star] of this.stars.entries()) star.show(refId, i + 1 === chosenId);
    for (const [i, thread] of this.threads.entries()) {
      // Thread i leads to star i + 2, so with three stars lit the first two threads shine.
      const isLit = ZodiacMgr.it.getLevel(refId, i + 2) > 0;
      thread.color = isLit ? '#FFF0B0' : '#A99AD8';
      thread.alpha = isLit ? 1 : 0.5;
    }
  }

  /** Light runs along the thread to a star. */
  light(pointId: number) {
    const star = this.stars[pointId - 1]!;
    const from = PLACES[pointId - 2];
    // The first star has no thread leading to it.
    if (!from || wantsStillness()) return star.pop();
    const [x, y] = PLACES[pointId - 1]!;
    const half = SPARK / 2;
    const spark = this.addChild(new Image());
    Object.assign(spark, { skin: 'spark', width: SPARK, height: SPARK, x: from[0] - half, y: from[1] - half });
    Tween.to(spark, { x: x - half, y: y - half }, SPARK_MS, Ease.quadIn, () => {
      spark.destroy();
      star.pop();
    });
  }
}
