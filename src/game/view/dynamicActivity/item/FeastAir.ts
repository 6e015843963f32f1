import { Box, Image, wantsStillness } from '@/qj/engine';

const COUNT = 18;
const KINDS = 4;
const SIZE = 28;
/** Milliseconds that the fastest and the slowest piece take from top to bottom. */
const FASTEST = 7000;
const SLOWEST = 10_000;
const SWAY = 30;
const SWAY_MS = 1400;
/** A gust: how long it blows, and how much faster all drifts at first. */
const GUST_MS = 2400;
const GUST = 12;

interface Piece {
  image: Image;
  x: number;
  y: number;
  speed: number;
  phase: number;
}

/** What drifts through the scene of an activity: petals, snow, lights. */
export class FeastAir extends Box {
  private pieces: Piece[] = [];
  private time = 0;
  private gustLeft = 0;

  override mouseEnabled = false;

  setData(air: string) {
    for (const child of [...this.children]) child.destroy();
    this.pieces = Array.from({ length: COUNT }, (_, i) => {
      const image = this.addChild(new Image());
      Object.assign(image, { skin: `activity/air-${air}-${i % KINDS}`, width: SIZE, height: SIZE });
      const speed = this.height / (FASTEST + Math.random() * (SLOWEST - FASTEST));
      return { image, x: Math.random() * this.width, y: Math.random() * this.height, speed, phase: i };
    });
    this.drift(0);
    if (!wantsStillness()) this.timer.frameLoop(this.drift);
  }

  /** Something has been done here: all of it whirls up. */
  gust() {
    this.gustLeft = GUST_MS;
  }

  private readonly drift = (elapsed: number) => {
    const wind = this.gustLeft / GUST_MS;
    this.gustLeft = Math.max(this.gustLeft - elapsed, 0);
    this.time += elapsed;
    for (const piece of this.pieces) {
      piece.y = (piece.y + piece.speed * elapsed * (1 + GUST * wind)) % this.height;
      piece.image.y = piece.y;
      piece.image.scale.set(1 + wind);
      piece.image.x = piece.x + Math.sin(this.time / SWAY_MS + piece.phase) * SWAY;
    }
  };
}
