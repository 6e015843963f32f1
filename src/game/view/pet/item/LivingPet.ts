/*
 * Shows a large picture of a pet with three moods, driven by timers. show picks the pet and wakes
 * it, wake plans a nap, and cheer makes it happy for a while before it wakes again. rest clears
 * the timers, and the next show of a pet starts them anew.
 */
import { LivingPicture } from '@/game/view/common/item/LivingPicture';
import { Ease, Image, Tween, wantsStillness } from '@/qj/engine';

const MOODS = ['', '-happy', '-sleepy'] as const;
const BUILD = { moods: MOODS, width: 340, height: 370, ground: 350, breath: 0.018, breathMs: 2400 };
const HOP = 46;
const HOP_MS = 300;
const JOY_MS = 2200;
const AWAKE_MS = 24_000;
const NAP_EVERY_MS = 1800;
const HEARTS = 5;
const HEART_MS = 1100;

/** A pet that breathes, is glad of a hand or a bite, and falls asleep when nobody minds it. 0, 0 is where it sits. */
export class LivingPet extends LivingPicture<(typeof MOODS)[number]> {
  private petRefId = 0;
  private isLively = false;

  constructor() {
    super(BUILD);
  }

  private live() {
    this.isLively = true;
    this.wake();
    // Without motion the pet still changes its mood, but neither breathes nor sends up signs of
    // sleep.
    if (wantsStillness()) return;
    this.breathe();
    this.timer.loop(NAP_EVERY_MS, () => {
      if (this.isAsleep) this.rise('icon/zzz', 0);
    });
  }

  /** Nobody looks, until it is shown again. */
  rest() {
    this.isLively = false;
    this.timer.clearAll();
  }

  static pictureOf(petRefId: number, mood: (typeof MOODS)[number] = '') {
    return `ui/pet/large/${petRefId}${mood}.png`;
  }

  get isAsleep() {
    return this.mood === '-sleepy';
  }

  /** 0 for nobody. */
  show(petRefId: number) {
    // This comes before the check for the same pet: after rest, showing that pet again must still
    // restart its timers.
    if (petRefId && !this.isLively) this.live();
    if (petRefId === this.petRefId) return;
    this.petRefId = petRefId;
    this.dress(petRefId ? MOODS.map(mood => LivingPet.pictureOf(petRefId, mood)) : []);
    this.wake();
  }

  /** Somebody strokes or feeds it. */
  cheer(thing = 'icon/pink-heart') {
    this.turn('-happy');
    this.timer.once(JOY_MS, this.wake);
    // A nap already planned could cut the joy short. wake plans the next one, 2200 + 24000 ms
    // after the cheer.
    this.timer.clear(this.nap);
    if (wantsStillness()) return;
    for (let i = 0; i < HEARTS; i++) this.timer.once(i * 90, () => this.rise(thing, i));
    this.hop(HOP, HOP_MS);
  }

  private readonly wake = () => {
    this.turn('');
    this.timer.once(AWAKE_MS, this.nap);
  };

  private readonly nap = () => this.turn('-sleepy');

  private rise(skin: string, i: number) {
    const size = 30 + (i % 3) * 8;
    const sign = Object.assign(new Image(), { skin, width: size, height: size, x: 70 - i * 42, y: -230 });
    this.addChild(sign);
    Tween.to(sign, { y: -330 - (i % 2) * 30, alpha: 0 }, HEART_MS, Ease.quadOut, () => sign.destroy());
  }
}
