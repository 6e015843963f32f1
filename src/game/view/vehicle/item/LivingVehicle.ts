import { PathUtil } from '@/data/PathUtil';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** The drawing of a vehicle; it stands at the middle of this line. */
const CANVAS = { width: 440, height: 370, ground: 345 };
const OUT_MS = 240;
const IN_MS = 320;
const FAR = 620;
const FLOAT_MS = 3600;
const FLOAT = 9;
const HOP = 26;
const HOP_MS = 260;
/** What floats rises and sinks; the rest only breathes a little. */
const FLYING = [400016, 400019, 400020, 400022, 400023, 400024, 400025, 400030];

/** A vehicle that drives off when another one comes, floats if it can fly, and hops when it is touched. 0, 0 is where it stands. */
export class LivingVehicle extends Box {
  private readonly body = this.addChild(new Box());
  private readonly picture = this.body.addChild(new Image());
  private skin = '';
  private time = 0;

  constructor() {
    super();
    this.body.pivot.set(CANVAS.width / 2, CANVAS.ground);
    Object.assign(this.picture, { width: CANVAS.width, height: CANVAS.height });
  }

  private readonly float = (elapsed: number) => {
    this.time += elapsed;
    this.picture.y = -FLOAT * (1 - Math.cos((this.time / FLOAT_MS) * 2 * Math.PI));
  };

  /** Nobody looks, until it is shown again. */
  rest() {
    this.timer.clear(this.float);
  }

  show(itemRefId: number, paint: number) {
    const isFlying = FLYING.includes(itemRefId) && !wantsStillness();
    if (isFlying) this.timer.frameLoop(this.float);
    else this.rest();
    const skin = PathUtil.getVehicle(itemRefId, paint);
    if (skin === this.skin) return;
    const isFirst = !this.skin;
    this.skin = skin;
    const arrive = () => {
      this.picture.skin = this.skin;
      this.picture.y = 0;
    };
    if (isFirst || wantsStillness()) return arrive();
    Tween.to(this.body, { x: -FAR }, OUT_MS, Ease.quadIn, () => {
      arrive();
      this.body.x = FAR;
      Tween.to(this.body, { x: 0 }, IN_MS, Ease.backOut);
    });
  }

  cheer() {
    if (!wantsStillness()) Tween.hop(this.body, HOP, HOP_MS / 2);
  }
}
