/*
 * Builds the theatre as layers in one box of fixed size, which resized() scales and places as a
 * whole. show() dresses the set and the actors, open() parts the curtain and starts their swaying,
 * close() shuts it, and cheer() plays the applause. Call show() before the curtain opens, since it
 * also hides the joyful audience.
 */
import { DressHelper } from '@/game/view/dress/DressHelper';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

const STAGE = { width: 750, height: 940 };
const WIDEST = 1.25;
const SET = { y: 70, width: 750, height: 690 };
/**
 * Where the two stand, measured at their middle: 113 to either side of the stage's centre at 375.
 */
const ACTORS = [262, 488];
const ACTOR = { y: 240, width: 300, height: 500 };
const CURTAIN = { y: 80, width: 378, height: 660 };
const CURTAIN_MS = 900;
const FALL_MS = 500;
const STEP = 60;
const SWAY_MS = 3000;
const SWAY = 0.026;
const JOY_MS = 2400;
const HEARTS = ['icon/red-heart', 'icon/sparkling-heart', 'icon/yellow-heart'];

const picture = (skin: string, place: object) =>
  Object.assign(new Image(), place, { skin: `ui/buildingStar/${skin}.png` });

/** The theatre from its last rows: a painted set, two who play, the curtain and the audience. */
export class BuildingNewStarStage extends Box {
  /**
   * The order of these fields is the order of the layers: each adds itself over the ones before,
   * so the curtain covers the actors, and the frame and audience cover the curtain.
   */
  private readonly stage = this.addChild(Object.assign(new Box(), STAGE));
  private readonly set = this.stage.addChild(Object.assign(new Image(), SET));
  private readonly lights = this.stage.addChild(picture('lights', SET));
  private readonly actors = ACTORS.map(x => this.stage.addChild(actorAt(x)));
  private readonly curtains = [-1, 1].map(side => this.stage.addChild(curtainOf(side)));
  private readonly audience = [
    this.stage.addChild(picture('frame', { x: -125, width: 1000, height: 940 })),
    ...['audience', 'audience-joy'].map(skin =>
      this.stage.addChild(picture(skin, { x: -125, y: 690, width: 1000, height: 250 })),
    ),
  ];
  private readonly sky = this.stage.addChild(new Box());

  /** What stands before the stage goes with it. */
  hold(plates: Box) {
    // Added last, so the plates lie over everything else and scale with the stage.
    this.stage.addChild(plates);
  }

  /** The set of a drama, and the clothes of who plays in it. */
  show(play: string, looks: readonly (readonly number[])[]) {
    this.set.skin = `ui/buildingStar/set-${play}.png`;
    // The joyful audience lies over the calm one and would be seen from the start, as only cheer()
    // is meant to show it.
    this.joy.alpha = 0;
    for (const [i, actor] of this.actors.entries()) {
      const look = looks[i];
      // An actor without a look, or with an empty one, is hidden and not dressed.
      actor.visible = !!look?.length;
      if (look?.length) DressHelper.putModelWithClothes(actor, look);
    }
  }

  private get joy() {
    // Relies on audience-joy being the last picture in the array.
    return this.audience.at(-1)!;
  }

  /** The curtain parts and the two step forward. */
  open() {
    // For players who want stillness the curtain opens within a millisecond, and neither lights,
    // steps nor swaying begin.
    if (wantsStillness()) return this.part(1);
    this.part(CURTAIN_MS);
    this.lights.alpha = 0;
    Tween.to(this.lights, { alpha: 1 }, CURTAIN_MS);
    for (const [i, actor] of this.actors.entries()) {
      const x = ACTORS[i]!;
      // They start 60 further out, at 202 and 548, and move in to 262 and 488.
      actor.x = x + (i ? STEP : -STEP);
      Tween.to(actor, { x }, CURTAIN_MS, Ease.quadOut);
    }
    let time = 0;
    // Ends the earlier loop, so opening again doesn't leave two of them turning the actors.
    this.clearTimers();
    this.timer.frameLoop(elapsed => {
      time += elapsed;
      this.actors.forEach((actor, i) => {
        // i / 2 puts the second actor half a cycle behind, so they lean opposite ways: after 750
        // ms the first is at SWAY, the second at -SWAY.
        actor.rotation = SWAY * Math.sin((time / SWAY_MS + i / 2) * 2 * Math.PI);
      });
    });
  }

  close() {
    // The sign of the scale tells the halves apart, so each grows back to full width from its own
    // side.
    for (const curtain of this.curtains)
      Tween.to(curtain.scale, { x: Math.sign(curtain.scale.x) }, FALL_MS, Ease.quadIn);
  }

  private part(ms: number) {
    for (const curtain of this.curtains) {
      const side = Math.sign(curtain.scale.x);
      // Shuts the curtain at once, so that it always parts from full width.
      curtain.scale.x = side;
      // Stops just short of 0: a scale of 0 would lose its sign, and close() could no longer bring
      // the half back.
      Tween.to(curtain.scale, { x: side * 0.001 }, ms, Ease.quadOut);
    }
  }

  /** The audience is beside itself. */
  cheer() {
    this.joy.alpha = 1;
    Tween.to(this.joy, { alpha: 0 }, JOY_MS, Ease.quadIn);
    if (wantsStillness()) return;
    for (let i = 0; i < 12; i++) {
      const skin = HEARTS[i % HEARTS.length]!;
      const heart = Object.assign(new Image(), { skin, x: 90 + i * 50, y: 780, width: 44, height: 44 });
      this.sky.addChild(heart);
      // Scatters the heights without chance, between 260 and 519: heart 1 rises to 357, heart 3 to
      // 291.
      const y = 260 + ((i * 97) % 260);
      // Hearts take 0.6 to 1 times JOY_MS, that is 1440 to 2400 ms, and are destroyed when they
      // arrive.
      Tween.to(heart, { y, alpha: 0 }, JOY_MS * (0.6 + ((i * 7) % 5) / 10), Ease.quadOut, () => heart.destroy());
    }
  }

  protected override resized() {
    super.resized();
    const { width, height, stage } = this;
    // The first size comes while the box is made.
    if (!stage) return;
    // Grows with the height but never below 1 or above 1.25: a height of 1034 gives 1.1.
    const scale = Math.min(Math.max(height / STAGE.height, 1), WIDEST);
    stage.scale.set(scale);
    // Centred across and resting on the bottom edge; what is too wide hangs over equally on both
    // sides.
    Object.assign(stage, { x: (width - STAGE.width * scale) / 2, y: height - STAGE.height * scale });
  }
}

/** He turns on his heel, and looks at the other one. */
function actorAt(x: number) {
  const actor = Object.assign(new Box(), ACTOR, { x });
  // With the pivot in the middle, x means the actor's centre, and mirroring turns him on the spot.
  actor.pivot.set(ACTOR.width / 2, 0);
  if (x > STAGE.width / 2) actor.scale.x = -1;
  return actor;
}

/** Half of the curtain, which gathers at its side. */
function curtainOf(side: number) {
  const curtain = picture('curtain', { ...CURTAIN, x: side < 0 ? 0 : STAGE.width });
  // The left half hangs from x 0 with scale 1, the right one from 750 with scale -1, so both reach
  // inwards. At 378 each they overlap by 6 in the middle.
  curtain.scale.x = -side;
  return curtain;
}
