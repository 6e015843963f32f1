import { Image, Tween } from '@/qj/engine';

const FADE_MS = 160;

/** Higher than what phones keep of the screen for themselves below the stage. */
const BAR = 200;

/** Darkens the screen behind a dialog and keeps fingers off it. */
export class Curtain extends Image {
  constructor() {
    super();
    Object.assign(this, { skin: 'white', color: '#2A1710', left: 0, right: 0, top: 0, bottom: -BAR, alpha: 0 });
  }

  /** Fades to a darkness; without one it lets fingers through and goes away. */
  fade(alpha: number, done?: () => void) {
    this.mouseEnabled = !done;
    Tween.to(this, { alpha }, FADE_MS, undefined, done);
  }
}
