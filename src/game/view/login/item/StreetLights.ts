import { Box, Image, wantsStillness } from '@/qj/engine';

/** Where lanterns hang, under the eaves of the gate, and how large they are. */
const LANTERNS = [
  { x: 62, y: 146, size: 1.15 },
  { x: 688, y: 146, size: 1.15 },
];
/** The lantern in her hand. */
const HAND = { x: 115, y: 932 };
const SWING = 0.055;
const SWING_MS = 700;
const FLICKER_MS = 420;

const SPARKS = 7;
const SPARK_MS = 5200;
const RISE = 330;

/** Until then the phone is busy with the screen itself. */
const BUSY_MS = 400;

/** What lives in the street of the first screen: the evening wind in its lanterns, and sparks over hers. */
export class StreetLights extends Box {
  override mouseEnabled = false;
  private time = 0;
  private readonly glow = this.hang('login/glow', HAND, 1, { x: -150, y: -150 });
  private readonly lanterns = LANTERNS.map(place => this.hang('login/lantern', place, place.size, { x: -64, y: -26 }));
  private readonly sparks = Array.from({ length: SPARKS }, () =>
    this.hang('login/glow', HAND, 0.06, { x: -150, y: -150 }),
  );

  constructor() {
    super();
    this.move(0);
    if (!wantsStillness()) this.timer.once(BUSY_MS, () => this.timer.frameLoop(this.move));
  }

  /** A picture that turns around the point on which it hangs. */
  private hang(skin: string, { x, y }: { x: number; y: number }, size: number, corner: { x: number; y: number }) {
    const place = this.addChild(Object.assign(new Box(), { x, y }));
    place.addChild(Object.assign(new Image(), { skin, ...corner }));
    place.scale.set(size);
    return place;
  }

  private readonly move = (elapsed: number) => {
    this.time += elapsed;
    const { time } = this;
    this.glow.alpha = 0.5 + 0.16 * Math.sin(time / FLICKER_MS) + 0.09 * Math.sin(time / FLICKER_MS / 0.37);
    for (const [i, lantern] of this.lanterns.entries()) lantern.rotation = SWING * Math.sin(time / SWING_MS + i * 2);
    for (const [i, spark] of this.sparks.entries()) {
      const way = (time / SPARK_MS + i / SPARKS) % 1;
      spark.x = HAND.x + Math.sin(way * 7 + i * 2) * (14 + 34 * way);
      spark.y = HAND.y - 30 - RISE * way;
      spark.alpha = Math.min(1, 5 * way, 2.5 * (1 - way));
    }
  };
}
