/*
 * Plays a short search over a picture of the place, tells the result and closes on its own. A tap
 * may close it sooner. Both ways out use `onBtnClose`, and the caller's `done` hangs on
 * `finalClose`, so neither has to call it.
 */
import type { FeastPlaceRef } from '@gen/refs';
import { FeastAniDialogUI } from '@gen/ui/feast/FeastAniDialogUI';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

interface Args {
  place: FeastPlaceRef;
  isFound: boolean;
  done: () => void;
}

const LOOK_MS = 380;
const WAY = 140;
const READ_MS = 1000;

/** The player looks into a corner of the town, and sees what is there. A tap goes on. */
export class FeastAniDialog extends BaseMediator<FeastAniDialogUI, Args> {
  static readonly NAME = 'FeastAniDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new FeastAniDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { name, icon } = this.getArgs().place;
    ui.lbName.text = name;
    ui.imgPlace.skin = `ui/item/${icon}.png`;
    ui.onClick(() => this.onBtnClose());
    // Whoever wants no motion gets the result at once.
    if (wantsStillness()) return this.tell();
    const { imgGlass } = ui;
    const { x, y } = imgGlass;
    // The glass goes 140 right and 70 up, then back, 380 ms each way: the result shows after 760
    // ms.
    Tween.to(imgGlass, { x: x + WAY, y: y - WAY / 2 }, LOOK_MS, Ease.quadOut, () =>
      Tween.to(imgGlass, { x, y }, LOOK_MS, Ease.quadOut, () => this.tell()),
    );
  }

  private tell() {
    const { ui } = this;
    const { place, isFound } = this.getArgs();
    ui.imgGlass.visible = false;
    ui.lbFound.text = isFound ? `找着了${place.found}！` : place.nothing;
    ui.timer.once(READ_MS, () => this.onBtnClose());
  }

  override finalClose() {
    this.getArgs().done();
  }
}
