/*
 * Draws the hen from separate pictures and plays her movements. Show sets her to a given state,
 * lay brings a ball into the nest, and open bursts it. Lay and open return promises that end with
 * their movement, so a caller can wait for them. Where stillness is wanted, walking and laying
 * jump straight to their end state.
 */
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** Changing the machine brings the next hen. */
const HENS = ['coral', 'mint', 'lilac', 'butter'];
const FULLNESS = 5;
/** Places on the hen, whose feet stand on 0, 0. */
const SCALE = 0.94;
const WING = { x: 200, y: -392 };
const NEST = { x: 59, y: -78 };
const TURN_MS = 400;
const WINGS_MS = 300;
const DROP_MS = 360;
const OPEN_MS = 240;
const WALK_MS = 400;
const OUTSIDE = 900;
const LIFTED = 20;

/** The hen with balls in her belly. She lays one when her dial is turned. */
export class EggMachine extends Box {
  private readonly hen = this.addChild(new Box());
  private readonly body = this.part('', { x: 0, y: 0 }, 640, 800, { x: 320, y: 750 });
  private readonly wings = [-1, 1].map(side => {
    const wing = this.part('', { x: WING.x * side, y: WING.y }, 140, 204, { x: 110, y: 62 });
    // One wing picture serves both sides: the right one is mirrored by a scale of -1.
    wing.scale.x = -side;
    return wing;
  });
  private readonly dial = this.part('welfare/dial', { x: -96, y: -102 }, 110, 110, { x: 55, y: 55 });
  private readonly ball = this.part('', NEST, 72, 72, { x: 36, y: 36 });
  private readonly nest = this.part('welfare/nest', { x: 59, y: -44 }, 198, 52, { x: 99, y: 28 });
  private round = 0;

  constructor() {
    super();
    this.hen.scale.set(SCALE);
    this.mouseEnabled = false;
  }

  /** `share` is how full she is, `laid` how rare the ball in the nest; 0 for none. */
  async show(round: number, share: number, laid: number) {
    // Round 0 means nothing was shown yet, so the first hen stands there without walking in.
    const isNew = this.round > 0 && round !== this.round;
    this.round = round;
    // She must be out of sight before the pictures change, or she would turn into the next hen on
    // stage.
    if (isNew) await this.walk(-OUTSIDE);
    const name = HENS[round % HENS.length]!;
    // Levels run from 0 to 4. A share of 0.5 gives 2, and a full belly would give 5, so it is
    // capped.
    const level = Math.min(Math.floor(share * FULLNESS), FULLNESS - 1);
    this.body.skin = `ui/welfare/hen/${name}-${level}.png`;
    for (const wing of this.wings) wing.skin = `ui/welfare/hen/${name}-wing.png`;
    this.put(laid);
    if (!isNew) return;
    this.hen.x = OUTSIDE;
    this.walk(0);
  }

  /** The dial turns, she lifts her wings, and a ball drops into the nest. */
  async lay(rare: number) {
    if (wantsStillness()) return this.put(rare);
    await this.move(this.dial, { angle: 360 }, TURN_MS);
    // A full turn looks like none, and from 0 the next turn has a way to go again.
    this.dial.angle = 0;
    for (const wing of this.wings) {
      // The mirrored wing needs the opposite angle, so the left one gets 20 and the right one -20.
      const lifted = LIFTED * Math.sign(wing.scale.x);
      // Not awaited: the wings take 450 ms in all and the hop 300, so they are still sinking when
      // the ball drops.
      this.move(wing, { angle: lifted }, WINGS_MS / 2).then(() => this.move(wing, { angle: 0 }, WINGS_MS));
    }
    await this.move(this.hen, { y: -12 }, WINGS_MS / 2);
    await this.move(this.hen, { y: 0 }, WINGS_MS / 2, Ease.quadIn);
    this.put(rare);
    // Put lifts nothing, so the ball is raised by 70 here to have a height to fall from.
    this.ball.y = NEST.y - 70;
    await this.move(this.ball, { y: NEST.y }, DROP_MS, Ease.backOut);
  }

  /** The ball opens. */
  async open(rare: number) {
    this.ball.skin = `welfare/open-${rare}`;
    this.ball.scale.set(0.8);
    await this.move(this.ball.scale, { x: 1, y: 1 }, OPEN_MS, Ease.backOut);
  }

  private put(rare: number) {
    this.ball.visible = rare > 0;
    if (rare) this.ball.skin = `welfare/capsule-${rare}`;
    this.nest.visible = rare > 0;
  }

  private walk(x: number) {
    // Without movement this returns the hen herself, and awaiting her simply goes on.
    return wantsStillness() ? Object.assign(this.hen, { x }) : this.move(this.hen, { x }, WALK_MS, Ease.quadInOut);
  }

  private move<K extends string>(target: Record<NoInfer<K>, number>, to: Record<K, number>, ms: number, ease?: Ease) {
    return new Promise<void>(done => {
      Tween.to(target, to, ms, ease, done);
    });
  }

  private part(
    skin: string,
    at: { x: number; y: number },
    width: number,
    height: number,
    hinge: { x: number; y: number },
  ) {
    const image = this.hen.addChild(Object.assign(new Image(), { skin, width, height }));
    // Parts turn and scale about the hinge, and it is the hinge that lands on the given place.
    image.pivot.copyFrom(hinge);
    image.position.copyFrom(at);
    return image;
  }
}
