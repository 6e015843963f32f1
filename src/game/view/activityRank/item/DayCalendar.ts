import { DayCalendarUI } from '@gen/ui/activityRank/DayCalendarUI';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import type { ContestDayRef } from '../contestRules';

/** The upper left corner of the leaf, where it hangs. */
const HINGE = { x: 50, y: 98 };
/** Lifts the corner between two fingers by 24. */
const LIFT = -3.4;
const LIFT_MS = 200;
const HELD_MS = 1400;
const TEAR_MS = 900;
/** Where a leaf goes that is torn off. */
const AWAY = { x: 760, y: -420, angle: 76, alpha: 0 };

interface Page {
  today: ContestDayRef;
  tomorrow: ContestDayRef;
  thing: string;
}

/** Today's leaf, and a corner of tomorrow's. */
export class DayCalendar extends DayCalendarUI {
  private shown = 0;
  /** What it shows once the torn leaf is gone. */
  private next?: Page;

  constructor() {
    super();
    const { x, y } = HINGE;
    this.boxLeaf.pivot.set(x, y);
    this.boxLeaf.position.set(x, y);
  }

  /** When a day has passed while somebody looks, its leaf sails away over the roofs. */
  setData(page: Page) {
    const { refId } = page.today;
    const isNext = this.shown > 0 && refId === this.shown + 1;
    this.shown = refId;
    if (this.next) this.next = page;
    else if (isNext && !wantsStillness()) this.tear(page);
    else this.write(page);
  }

  private write({ today, tomorrow, thing }: Page) {
    const { refId, name, text } = today;
    for (const part of ['back', 'leaf', 'board'] as const) {
      const image = { back: this.imgBack, leaf: this.imgLeaf, board: this.imgBoard }[part];
      image.skin = `ui/activityRank/${part}-${refId}.png`;
    }
    this.lbDay.text = `第${refId}天 今天比`;
    this.lbName.text = name;
    this.lbText.text = text;
    this.imgThing.skin = thing;
    this.lbNext.text = tomorrow.name;
    this.lbEve.text = tomorrow.eve;
    Object.assign(this.boxLeaf, { ...HINGE, angle: 0, alpha: 1 });
  }

  /** Lifts the corner a little more. */
  lift() {
    const { boxLeaf } = this;
    Tween.to(boxLeaf, { angle: LIFT }, LIFT_MS, Ease.backOut);
    boxLeaf.timer.once(HELD_MS, () => Tween.to(boxLeaf, { angle: 0 }, LIFT_MS));
  }

  private tear(page: Page) {
    this.next = page;
    Tween.to(this.boxLeaf, { ...AWAY }, TEAR_MS, Ease.quadIn, () => {
      this.write(this.next!);
      this.next = undefined;
    });
  }
}
