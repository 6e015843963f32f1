import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** The drawing of a guard; it sits on 0, 0. */
const CANVAS = { width: 360, height: 370, x: -180, y: -350 };
const BREATH_MS = 2800;
const BREATH = 0.014;
const DROP = 40;
const DROP_MS = 320;
const SHAKE = 3;
const SHAKE_MS = 60;
const WAKE_MS = 400;
const JOY_MS = 700;

const STATES = ['', '-happy', '-stone'] as const;
type State = (typeof STATES)[number];

/** A guard that breathes; until its first star is lit it sleeps as a statue. */
export class LivingGuard extends Box {
  private readonly pictures = STATES.map(() => Object.assign(this.addChild(new Image()), CANVAS));
  private art = '';
  private isAwake = false;

  constructor() {
    super();
    if (wantsStillness()) return;
    let time = 0;
    this.timer.frameLoop(elapsed => {
      time += this.isAwake ? elapsed : 0;
      for (const picture of this.pictures) {
        picture.height = CANVAS.height * (1 + (BREATH * (1 - Math.cos((time / BREATH_MS) * 2 * Math.PI))) / 2);
        picture.y = CANVAS.y * (picture.height / CANVAS.height);
      }
    });
  }

  static pictures(art: string) {
    return STATES.map(state => `ui/zodiac/guard_img_${art}${state}.png`);
  }

  show(art: string, isAwake: boolean) {
    const wakes = art === this.art && isAwake && !this.isAwake;
    this.isAwake = isAwake;
    if (wakes) return this.wake();
    if (art === this.art) return;
    const isFirst = !this.art;
    this.art = art;
    for (const [i, skin] of LivingGuard.pictures(art).entries()) this.pictures[i]!.skin = skin;
    this.turn(isAwake ? '' : '-stone');
    if (isFirst || wantsStillness()) return;
    const { y } = this;
    this.y -= DROP;
    Tween.to(this, { y }, DROP_MS, Ease.quadIn);
  }

  /** Glad for a moment. */
  cheer() {
    if (!this.isAwake) return;
    this.turn('-happy');
    this.timer.once(JOY_MS, this.calm);
  }

  private readonly calm = () => this.turn(this.isAwake ? '' : '-stone');

  private turn(state: State) {
    for (const [i, picture] of this.pictures.entries()) {
      picture.visible = STATES[i] === state;
      picture.alpha = 1;
    }
  }

  /** The statue stirs, and colour comes into it. */
  private wake() {
    const [calm, , stone] = this.pictures as [Image, Image, Image];
    if (wantsStillness()) return this.turn('');
    const shake = (to: number, left: number): void =>
      Tween.to(stone, { x: CANVAS.x + (left ? to : 0) }, SHAKE_MS, Ease.quadInOut, () => {
        if (left) return shake(-to, left - 1);
        calm.visible = true;
        calm.alpha = 0;
        Tween.to(calm, { alpha: 1 }, WAKE_MS, Ease.quadOut, () => this.cheer());
      });
    shake(SHAKE, 4);
  }
}
