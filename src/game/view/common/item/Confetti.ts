/*
 * Lets 56 pieces of paper fall over a node, either until it goes or, with `burst`, for a while.
 * `rain` creates them and starts the frame loop in which `fall` moves them. The node needs its
 * size before that, since the pieces are spread over its width and height.
 */
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

const COLORS = ['#FF6B6B', '#FFC93C', '#57C069', '#45AEEA', '#A98BE8', '#FF9DB8'];
const COUNT = 56;
/** Design pixels a millisecond. */
const SLOWEST = 0.16;
const FASTEST = 0.34;
const FLUTTER_MS = 170;
const SWAY = 26;
const BURST_MS = 3000;
const FADE_MS = 700;

interface Piece {
  image: Image;
  x: number;
  speed: number;
  phase: number;
}

/** Bits of coloured paper that rain on the whole node until it goes. */
export class Confetti extends Box {
  private pieces: Piece[] = [];
  private time = 0;

  override mouseEnabled = false;

  rain() {
    // No pieces are made then, yet `burst` still destroys the node after 3000 + 700 ms.
    if (wantsStillness()) return;
    this.pieces = Array.from({ length: COUNT }, (_, i) => {
      const size = { width: 10 + Math.random() * 8, height: 14 + Math.random() * 10 };
      const image = Object.assign(new Image(), size, { skin: 'white', color: COLORS[i % COLORS.length] });
      image.y = -Math.random() * this.height;
      const speed = SLOWEST + Math.random() * (FASTEST - SLOWEST);
      return { image: this.addChild(image), x: Math.random() * this.width, speed, phase: Math.random() * 7 };
    });
    this.timer.frameLoop(this.fall);
  }

  /** Rains for a while, and is gone. */
  burst() {
    this.rain();
    this.timer.once(BURST_MS, () => Tween.to(this, { alpha: 0 }, FADE_MS, Ease.linear, () => this.destroy()));
  }

  private readonly fall = (elapsed: number) => {
    this.time += elapsed;
    for (const { image, x, speed, phase } of this.pieces) {
      const turn = this.time / FLUTTER_MS + phase;
      // Sways around the fixed `x` of the piece, so it never strays more than 26 pixels from it.
      image.x = x + Math.sin(turn / 3) * SWAY;
      image.y = image.y > this.height ? -image.height : image.y + speed * elapsed;
      image.scale.y = Math.cos(turn);
      image.rotation = phase + turn / 9;
    }
  };
}
