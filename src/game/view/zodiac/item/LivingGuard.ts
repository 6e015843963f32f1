/*
 * Draws a guard in three moods and moves it between stone, calm and happy. As show may be called
 * at every drawing, it compares with the art and state it kept and acts on a change: another guard
 * drops into place, the same guard newly lit wakes. A cheer falls back to calm by a timer.
 */
import { LivingPicture } from '@/game/view/common/item/LivingPicture';
import { Ease, type Image, Tween, wantsStillness } from '@/qj/engine';

const STATES = ['', '-happy', '-stone'] as const;
type State = (typeof STATES)[number];
const BUILD = { moods: STATES, width: 360, height: 370, ground: 350, breath: 0.014, breathMs: 2800 };
const DROP = 40;
const DROP_MS = 320;
const SHAKE = 3;
const SHAKE_MS = 60;
const WAKE_MS = 400;
const JOY_MS = 700;

/** A guard that breathes; until its first star is lit it sleeps as a statue. */
export class LivingGuard extends LivingPicture<State> {
  private art = '';
  private isAwake = false;

  constructor() {
    super(BUILD);
  }

  static pictureOf(art: string, state: State) {
    return `ui/zodiac/guard_img_${art}${state}.png`;
  }

  show(art: string, isAwake: boolean) {
    // Must be worked out before isAwake and art are overwritten below.
    const wakes = art === this.art && isAwake && !this.isAwake;
    if (!isAwake) this.timer.clearAll();
    else if (!this.isAwake) this.breathe();
    this.isAwake = isAwake;
    if (wakes) return this.wake();
    if (art === this.art) return;
    const isFirst = !this.art;
    this.art = art;
    this.dress(STATES.map(state => LivingGuard.pictureOf(art, state)));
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

  protected override turn(state: State) {
    super.turn(state);
    // A fade cut short by another turn would otherwise leave the calm picture half transparent.
    for (const picture of this.pictures) picture.alpha = 1;
  }

  /** The statue stirs, and colour comes into it. */
  private wake() {
    // The order is that of STATES; reordering that list would break this.
    const [calm, , stone] = this.pictures as [Image, Image, Image];
    if (wantsStillness()) return this.turn('');
    const shake = (to: number, left: number): void =>
      Tween.to(stone, { x: left ? to : 0 }, SHAKE_MS, Ease.quadInOut, () => {
        if (left) return shake(-to, left - 1);
        calm.visible = true;
        calm.alpha = 0;
        Tween.to(calm, { alpha: 1 }, WAKE_MS, Ease.quadOut, () => this.cheer());
      });
    // Goes to 3, -3, 3, -3 and then 0: five moves of 60 ms, so 300 ms before the colour fades in.
    shake(SHAKE, 4);
  }
}
