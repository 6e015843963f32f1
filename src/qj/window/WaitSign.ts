import { Box, Image, type UIComponent } from '@/qj/engine';

/** Shorter waits are not worth a sign. */
const PATIENCE_MS = 300;
const TURN_MS = 1200;
const SIZE = 88;

/** Turns while something loads, if that takes long. It does not keep anybody from playing on. */
export class WaitSign {
  private waiting = 0;
  private loading = 0;
  private sign: UIComponent | null = null;

  constructor(private readonly layer: UIComponent) {}

  /** Whether a screen is on its way. */
  get isLoading() {
    return this.loading > 0;
  }

  /** Whether anything is awaited, seen or unseen. */
  get isWaiting() {
    return this.waiting > 0;
  }

  /** For what has to be loaded before a screen can open. */
  async during<T>(work: Promise<T>) {
    const end = this.begin();
    this.loading++;
    try {
      return await work;
    } finally {
      this.loading--;
      end();
    }
  }

  /** Something is awaited from now on, until the returned function is called. */
  begin(patience = PATIENCE_MS) {
    this.waiting++;
    const timer = setTimeout(() => this.show(), patience);
    return () => {
      clearTimeout(timer);
      this.waiting--;
      if (!this.waiting) this.hide();
    };
  }

  private show() {
    if (this.sign) return;
    const sign = new Box();
    const ground = Object.assign(new Image(), { skin: 'win-tips', width: SIZE, height: SIZE });
    const gold = Object.assign(new Image(), { skin: 'icon-gold', x: SIZE / 2, y: SIZE / 2 });
    gold.pivot.set(gold.width / 2, gold.height / 2);
    sign.addChild(ground, gold);
    Object.assign(sign, { width: SIZE, height: SIZE, centerX: 0, centerY: 0, mouseEnabled: false });
    let turn = 0;
    // It turns about its upright axis.
    sign.timer.frameLoop(elapsed => {
      turn = (turn + elapsed / TURN_MS) % 1;
      gold.scale.x = Math.cos(turn * 2 * Math.PI);
    });
    this.sign = sign;
    this.layer.addChild(sign);
  }

  private hide() {
    this.sign?.destroy();
    this.sign = null;
  }
}
