import { Image } from './Image';

/** Shows pictures in turn. */
export class FrameAni extends Image {
  /** Skins of the frames. */
  frames: string[] = [];
  interval = 100;
  loop = true;
  private at = 0;

  /** Starts from the first picture; `done` is called after the last one of a run that does not loop. */
  play(done?: () => void) {
    this.at = 0;
    this.skin = this.frames[0] ?? '';
    this.timer.loop(this.interval, this.next);
    this.done = done;
  }

  stop() {
    this.timer.clear(this.next);
  }

  private done: (() => void) | undefined;

  private next = () => {
    this.at++;
    if (this.at >= this.frames.length && !this.loop) {
      this.stop();
      return this.done?.();
    }
    this.at %= this.frames.length;
    this.skin = this.frames[this.at]!;
  };
}
