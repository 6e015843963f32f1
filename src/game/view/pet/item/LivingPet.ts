import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

/** The drawing of a pet; its paws stand at the middle of the lower edge. */
const CANVAS = { width: 340, height: 370, ground: 350 };
const BREATH_MS = 2400;
const BREATH = 0.018;
const HOP = 46;
const HOP_MS = 300;
const JOY_MS = 2200;
const AWAKE_MS = 24_000;
const NAP_EVERY_MS = 1800;
const HEARTS = 5;
const HEART_MS = 1100;

type Mood = '' | '-happy' | '-sleepy';
const MOODS: Mood[] = ['', '-happy', '-sleepy'];

/** A pet that breathes, is glad of a hand or a bite, and falls asleep when nobody minds it. 0, 0 is where it sits. */
export class LivingPet extends Box {
  private readonly body = this.addChild(new Box());
  private readonly pictures = MOODS.map(() => this.body.addChild(new Image()));
  private petRefId = 0;
  private mood: Mood = '';
  private isLively = false;

  constructor() {
    super();
    this.body.pivot.set(CANVAS.width / 2, CANVAS.ground);
    for (const picture of this.pictures) Object.assign(picture, { width: CANVAS.width, height: CANVAS.height });
    this.turn('');
  }

  private live() {
    this.isLively = true;
    this.wake();
    if (wantsStillness()) return;
    let time = 0;
    this.timer.frameLoop(elapsed => {
      time += elapsed;
      this.body.scale.y = 1 + (BREATH * (1 - Math.cos((time / BREATH_MS) * 2 * Math.PI))) / 2;
    });
    this.timer.loop(NAP_EVERY_MS, () => {
      if (this.isAsleep) this.rise('icon/zzz', 0);
    });
  }

  /** Nobody looks, until it is shown again. */
  rest() {
    this.isLively = false;
    this.timer.clearAll();
  }

  static pictures(petRefId: number) {
    return MOODS.map(mood => `ui/pet/large/${petRefId}${mood}.png`);
  }

  get isAsleep() {
    return this.mood === '-sleepy';
  }

  /** 0 for nobody. */
  show(petRefId: number) {
    if (petRefId && !this.isLively) this.live();
    if (petRefId === this.petRefId) return;
    this.petRefId = petRefId;
    for (const [i, skin] of LivingPet.pictures(petRefId).entries()) this.pictures[i]!.skin = petRefId ? skin : '';
    this.wake();
  }

  /** Somebody strokes or feeds it. */
  cheer(thing = 'icon/pink-heart') {
    this.turn('-happy');
    this.timer.once(JOY_MS, this.wake);
    this.timer.clear(this.nap);
    if (wantsStillness()) return;
    for (let i = 0; i < HEARTS; i++) this.timer.once(i * 90, () => this.rise(thing, i));
    Tween.to(this.body, { y: -HOP }, HOP_MS / 2, Ease.quadOut, () =>
      Tween.to(this.body, { y: 0 }, HOP_MS / 2, Ease.quadIn),
    );
  }

  private readonly wake = () => {
    this.turn('');
    this.timer.once(AWAKE_MS, this.nap);
  };

  private readonly nap = () => this.turn('-sleepy');

  private turn(mood: Mood) {
    this.mood = mood;
    for (const [i, picture] of this.pictures.entries()) picture.visible = MOODS[i] === mood;
  }

  private rise(skin: string, i: number) {
    const size = 30 + (i % 3) * 8;
    const sign = Object.assign(new Image(), { skin, width: size, height: size, x: 70 - i * 42, y: -230 });
    this.addChild(sign);
    Tween.to(sign, { y: -330 - (i % 2) * 30, alpha: 0 }, HEART_MS, Ease.quadOut, () => sign.destroy());
  }
}
