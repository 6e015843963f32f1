import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

export type CatMood = 'hello' | 'lucky' | 'plain' | 'done';

/** Where it sits on its picture, whose size this is. */
const SEAT = { x: 200, y: 330 };
const SIZE = { width: 430, height: 350 };
/** The shoulder, seen from the seat, and on the paw's own picture. */
const SHOULDER = { x: 88, y: -128 };
const JOINT = { x: 40, y: 120 };
const RAISED = 13;
const WAVE = 14;
const WAVE_MS = 175;
const NEXT_WAVE_MS = 5000;
const REACT_MS = 900;
const JUMP = 420;
const JUMP_MS = 500;

/** The lucky cat sits on its 0, 0 and lifts a paw: that is a greeting. */
export class LuckyCat extends Box {
  private readonly body = Object.assign(new Image(), SIZE, { name: 'luckyCat' });
  private readonly paw = Object.assign(new Image(), { skin: 'luckyCat/paw', width: 120, height: 170, angle: RAISED });
  private level = 1;

  /** Whoever names them sees the whole cat at once. Before it has moved in, it looks as it will then. */
  constructor() {
    super();
    this.body.position.set(-SEAT.x, -SEAT.y);
    this.paw.pivot.set(JOINT.x, JOINT.y);
    this.paw.position.set(SHOULDER.x, SHOULDER.y);
    this.addChild(this.body, this.paw);
    if (!wantsStillness()) this.timer.loop(NEXT_WAVE_MS, () => this.wave(4));
  }

  setData(level: number, mood: CatMood) {
    this.level = level;
    this.body.skin = `luckyCat/${level}-${mood}`;
    this.paw.visible = mood !== 'done';
  }

  /** Where the cat is on its picture, not only where its box begins. */
  onShake(shake: () => void) {
    this.body.onClick(shake);
  }

  /** From the counter of whoever sold it down to its place. */
  jumpIn() {
    const { y } = this;
    this.y = y - JUMP;
    Tween.to(this, { y }, JUMP_MS, Ease.quadIn, () => this.wave(4));
  }

  /** What it makes of a shake, for a moment. */
  react(mood: CatMood) {
    this.setData(this.level, mood);
    this.wave(4);
    return this.timer.wait(REACT_MS);
  }

  private wave(times: number) {
    const angle = times ? RAISED + (times % 2 ? -WAVE : WAVE) : RAISED;
    Tween.to(this.paw, { angle }, WAVE_MS, Ease.quadInOut, () => times && this.wave(times - 1));
  }
}
