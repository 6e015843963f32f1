/*
 * Plays a timed party, then passes its two arguments, the rating and the reward, on to
 * IndustrySettle. Opening starts the effects and the banner, one timer brings in the rating, and a
 * tap or a second timer closes the view. The settlement is pushed from finalClose().
 */
import { CelebrationViewUI } from '@gen/ui/building/CelebrationViewUI';
import { IndustrySettle } from '@/game/view/industry/IndustrySettle';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';

const PARTY_MS = 4600;
const JUDGED_AFTER_MS = 1500;
const POP_MS = 420;

/** The city celebrates wherever the player is: over his streets, or over his shop. Then he reads what it brought. */
export class CelebrationView extends BaseMediator<CelebrationViewUI, [rating: string, reward: ItemVO[]]> {
  static readonly NAME = 'CelebrationView';

  init() {
    this._atlasNames = ['folk'];
    this.toDialog();
    this.maskAlpha = 0.4;
    this.setViewComponent(new CelebrationViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.onClick(() => this.onBtnClose());
    ui.fireworks.start();
    ui.crowd.cheer();
    ui.confetti.rain();
    ui.lbRating.text = '';
    const { boxBanner, lbRating } = ui;
    // With the origin in the middle, both nodes scale about their centre instead of a corner.
    for (const node of [boxBanner, lbRating]) node.origin.set(node.width / 2, node.height / 2);
    boxBanner.scale.set(0.4);
    Tween.to(boxBanner.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
    // The rating drops in at double size after 1500 ms and is at rest by 1920 ms, well before the
    // party ends at 4600 ms.
    ui.timer.once(JUDGED_AFTER_MS, () => {
      [lbRating.text] = this.getArgs();
      lbRating.scale.set(2);
      Tween.to(lbRating.scale, { x: 1, y: 1 }, POP_MS, Ease.cubicOut);
    });
    ui.timer.once(PARTY_MS, () => this.onBtnClose());
  }

  override finalClose() {
    ViewMgr.it.push(IndustrySettle, this.getArgs());
  }
}
