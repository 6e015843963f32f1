/*
 * Draws the pagoda and animates its growth. Floors are counted from 0 at the ground, so the number
 * of lit floors is also the index of the one being hung. show() sets a resting picture at once;
 * hang() flies new sachets in and, if they fill the floor, lights it and ends with show(). Both
 * take a sachet's place from sachetAt(), so one that flew in stays where a redraw would put it.
 */
import { playMoment } from '@/game/view/draw/moment';
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

/** The floors from the ground up: the height of their feet, and the width between their eaves. */
export const FLOORS = [
  { y: 811, width: 252 },
  { y: 709, width: 231 },
  { y: 617, width: 211 },
  { y: 534, width: 190 },
  { y: 458, width: 169 },
  { y: 390, width: 149 },
  { y: 328, width: 128 },
] as const;
const MIDDLE = 375;
const SCALE = 0.98;
/**
 * The size of a floor picture, with x and y the point in it that meets the floor's foot: the
 * ground floor's corner lies at 375 - 254.8 = 120.2 and 811 - 166.6 = 644.4.
 */
const PICTURE = { x: 260, y: 170, width: 520, height: 230 };
const BALL = { x: MIDDLE - 147, y: 72, width: 294, height: 294 };
/** How far below the foot of the next floor a sachet hangs. */
const EAVES = 26;
const SACHET = { width: 33, height: 34 };
const HAND = { x: MIDDLE, y: 1060 };

const FLY_MS = 420;
const NEXT_MS = 60;
const SWING = (8 * Math.PI) / 180;
const SWING_MS = 130;
const LIGHT_MS = 500;
const LOOK_MS = 900;
const SPARKS = 26;
const SPARK_MS = 1300;
const SPARK = { width: 24, height: 24 };

/** The pagoda: floors that shine, and the sachets at the eaves of the next one. */
export class PagodaTower extends Box {
  private readonly ball = Object.assign(new Image(), { skin: 'glazedPagoda/ball', ...BALL });
  private readonly floors = FLOORS.map(({ y }, i) => {
    const floor = Object.assign(new Image(), { skin: `glazedPagoda/floor-${i + 1}` });
    const place = { x: MIDDLE - PICTURE.x * SCALE, y: y - PICTURE.y * SCALE };
    return Object.assign(floor, { width: PICTURE.width * SCALE, height: PICTURE.height * SCALE, ...place });
  });
  private readonly sachets = new Box();
  private readonly sparks = new Box();

  constructor() {
    super();
    this.addChild(...this.floors, this.ball, this.sachets, this.sparks);
  }

  /** `lit` floors shine; of the next one's places `hung` are taken. */
  show(lit: number, hung: number, places: number) {
    for (const [i, floor] of this.floors.entries()) Object.assign(floor, { visible: i < lit, alpha: 1 });
    Object.assign(this.ball, { visible: lit === FLOORS.length, alpha: 1 });
    for (const sachet of this.sachets.removeChildren()) sachet.destroy();
    // With all seven floors lit, hung has to be 0: sachetAt() would find no entry in FLOORS.
    for (let i = 0; i < hung; i++) this.sachets.addChild(sachetAt(lit, i, places));
  }

  /** Sachets fly to their places at the eaves; when they take the last one, the floor lights up. */
  hang(floor: number, from: number, count: number, places: number) {
    const flying = Array.from({ length: count }, (_, i) => {
      const sachet = this.sachets.addChild(sachetAt(floor, from + i, places));
      const { x, y } = sachet;
      // The place is read before the sachet moves to the hand, where it waits unseen for its turn.
      Object.assign(sachet, { ...HAND, visible: false });
      return { sachet, x, y };
    });
    const steps = flying.map(({ sachet, x, y }, i) => {
      const fly = () => {
        sachet.visible = true;
        Tween.to(sachet, { x }, FLY_MS, Ease.linear);
        Tween.to(sachet, { y }, FLY_MS, Ease.backOut, () => swing(sachet, SWING));
      };
      return [i * NEXT_MS, fly] as const;
    });
    // The count must be at least 1, or there is no last step. Of five sachets the last starts at
    // 240 ms and arrives at 660; if they fill the floor, the end comes at 660 + 500 + 900 = 2060.
    const arrived = steps.at(-1)![0] + FLY_MS;
    const isFull = from + count === places;
    const light = () => this.light(floor);
    const end = isFull ? arrived + LIGHT_MS + LOOK_MS : arrived;
    Sound.play('sachet');
    return playMoment(this, [...steps, ...(isFull ? [[arrived, light] as const] : []), [end, () => {}]], () => {
      if (isFull) this.show(floor + 1, 0, places);
      else for (const { sachet, x, y } of flying) Object.assign(sachet, { x, y, visible: true });
    });
  }

  private light(index: number) {
    const lights = [this.floors[index]!, ...(index === FLOORS.length - 1 ? [this.ball] : [])];
    Sound.play(lights.length > 1 ? 'rareCard' : 'guardLit');
    for (const picture of lights) {
      Object.assign(picture, { visible: true, alpha: 0 });
      Tween.to(picture, { alpha: 1 }, LIGHT_MS);
    }
    const { y, width } = FLOORS[index]!;
    for (let i = 0; i < SPARKS * lights.length; i++) {
      const spark = this.sparks.addChild(Object.assign(new Image(), { skin: 'glazedPagoda/spark', ...SPARK }));
      spark.position.set(MIDDLE + (Math.random() - 0.5) * width * 1.4, y - Math.random() * 60);
      const rise = 120 + Math.random() * 200;
      // A spark lives from 780 to almost 2080 ms and destroys itself, since show() doesn't clear
      // them.
      Tween.to(spark, { y: spark.y - rise, alpha: 0 }, SPARK_MS * (0.6 + Math.random()), Ease.quadOut, () =>
        spark.destroy(),
      );
    }
  }
}

function sachetAt(floor: number, place: number, places: number) {
  const { y, width } = FLOORS[floor]!;
  const above = FLOORS[floor + 1]?.y ?? y - 56;
  const sachet = Object.assign(new Image(), { skin: 'glazedPagoda/sachet', ...SACHET });
  sachet.pivot.set(SACHET.width / 2, 0);
  // The middle of equal slots: of 10 places on the ground floor the first gets -0.45, so x is 375
  // - 0.45 * 312 = 234.6. Odd places hang 5 lower.
  const way = (place + 0.5) / places - 0.5;
  sachet.position.set(MIDDLE + way * (width + 60), above + EAVES + (place % 2) * 5);
  return sachet;
}

/** To and fro, less each time. */
function swing(sachet: Image, angle: number): void {
  // From 0.14 rad each swing turns back with 0.7 of the angle; after six the next would be 0.016,
  // so the sachet comes to rest at 0.
  if (Math.abs(angle) > 0.02)
    Tween.to(sachet, { rotation: angle }, SWING_MS, Ease.quadInOut, () => swing(sachet, -angle * 0.7));
  else Tween.to(sachet, { rotation: 0 }, SWING_MS);
}
