import { CountPickerUI } from '@gen/ui/item/item/CountPickerUI';
import type { Button } from '@/qj/engine';

const HOLD_AFTER = 400;
const HOLD_EVERY = 80;
/** A finger that stays down counts faster and faster. */
const FASTER_AFTER = 10;

/**
 * Chooses how many: by steps, faster while a finger rests on plus or minus, or the most at once. It begins with one
 * where something is bought, made or given away, and with the most where it is used or exchanged.
 */
export class CountPicker extends CountPickerUI {
  onChange: ((count: number) => void) | null = null;
  private least = 1;
  private most = 1;
  private chosen = 1;

  constructor() {
    super();
    this.bindStep(this.btnMinus, -1);
    this.bindStep(this.btnPlus, 1);
    this.btnMax.onClick(() => this.choose(this.most));
  }

  get count() {
    return this.chosen;
  }

  /** Chooses a count between the least and the most; of nothing there is 0. */
  setRange(most: number, wanted = this.chosen, least = 1) {
    this.most = Math.max(most, 0);
    this.least = Math.min(least, this.most);
    this.choose(wanted);
  }

  choose(wanted: number) {
    this.chosen = Math.min(Math.max(wanted, this.least), this.most);
    this.lbCount.text = `${this.chosen}/${this.most}`;
    this.onChange?.(this.chosen);
  }

  private bindStep(button: Button, way: number) {
    button.onClick(() => this.choose(this.chosen + way));
    const run = () => {
      let steps = 0;
      button.timer.loop(HOLD_EVERY, repeat);
      function repeat() {
        steps++;
        step(Math.max(1, steps - FASTER_AFTER));
      }
      stop = () => button.timer.clear(repeat);
    };
    const step = (by: number) => this.choose(this.chosen + way * by);
    let stop = () => {};
    button.touchHandler = {
      down: () => button.timer.once(HOLD_AFTER, run),
      up: () => {
        button.timer.clear(run);
        stop();
      },
    };
  }
}
