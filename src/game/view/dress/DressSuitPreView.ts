import { DressSuitUpgradeView } from './DressSuitUpgradeView';

/** A suit that somebody has spoken of in the chat: to look at, not to train. */
export class DressSuitPreView extends DressSuitUpgradeView {
  static override readonly NAME = 'DressSuitPreView';

  override draw() {
    super.draw();
    const { btnLeft, btnRight, boxLevel } = this.ui;
    btnLeft.visible = btnRight.visible = boxLevel.btnLevel.visible = false;
  }
}
