/*
 * Shows the dressed player in the street and lets up to twelve listeners run in from both edges.
 * setData places and dresses the figure, and gather swaps the last crowd for a new one and
 * resolves after a fixed time. Both reckon from the box's width and height, which must be set
 * before.
 */
import { Walker } from '@/game/view/building/item/Walker';
import { DressModel } from '@/game/view/dress/DressModel';
import { Box, wantsStillness } from '@/qj/engine';

const FOLK = ['maid', 'courier', 'violet', 'pink', 'host', 'gold', 'nerd'];
const MOST = 12;
const SIZE = 2.2;
/** People run when there is something to hear. */
const HURRY = 12;
const LISTEN_MS = 1400;
const FIGURE = 0.34;

/** The player in the street, and whoever comes to listen. */
export class PublicityCrowd extends Box {
  override mouseEnabled = false;
  private readonly figure = this.addChild(new DressModel());
  private people: Walker[] = [];

  setData(look: readonly number[]) {
    this.figure.scale.set(FIGURE);
    this.figure.position.set(
      (this.width - DressModel.WIDTH * FIGURE) / 2,
      this.height * 0.42 - DressModel.FEET * FIGURE,
    );
    this.figure.zIndex = this.height * 0.42;
    this.sortableChildren = true;
    this.figure.wear(look);
  }

  /** They run up from both sides. Answers once they have listened. */
  async gather(count: number) {
    this.leave();
    // The old crowd is gone by now, so with stillness wanted the street stays empty and the caller
    // goes on at once.
    if (wantsStillness()) return;
    this.people = Array.from({ length: Math.min(count, MOST) }, (_, i) => this.invite(i));
    const run = (elapsed: number) => {
      for (const one of this.people) one.walk(elapsed * HURRY);
    };
    this.timer.frameLoop(run);
    await this.timer.wait(LISTEN_MS);
    // Only the running stops; the listeners stay until the next gather.
    this.timer.clear(run);
  }

  private leave() {
    for (const one of this.people) one.destroy();
    this.people = [];
  }

  /**
   * Even numbers come from the left, odd ones from the right. For i = 3, side is 1 and row is 1:
   * he starts 90 beyond the right edge and stops 212 right of the middle, at 0.66 of the height.
   */
  private invite(i: number) {
    const side = i % 2 ? 1 : -1;
    const row = Math.floor(i / 2);
    const middle = this.width / 2;
    const y = this.height * (0.5 + 0.16 * (row % 4));
    const end = { x: middle + side * (130 + 62 * (row % 3) + 20 * (row % 2)), y };
    const one = this.addChild(new Walker(`folk/${FOLK[i % FOLK.length]}`));
    one.zIndex = y;
    one.go({ x: middle + side * (middle + 60 + 30 * row), y }, end);
    one.scale.set(-side * SIZE, SIZE);
    return one;
  }
}
