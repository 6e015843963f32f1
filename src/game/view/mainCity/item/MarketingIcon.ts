/*
 * Shows the celebration points and lights up once they are enough. `update` reads the count and
 * keeps the pair before and after the change, `reScroll` puts the old count back, and `scroll`
 * rolls to the new one, so they have to run in this order. An item message does all three while
 * the icon is displayed, otherwise only the first.
 */
import { CmdCode } from '@gen/net';
import { MarketingIconUI } from '@gen/ui/mainCity/MarketingIconUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { CELEBRATION_COST } from '@/game/view/building/operations';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';

const READY = '#96ffa2';
const ROLL = 24;
const ROLL_MS = 300;
/** Two sparks, one after the other. */
const SPARKS = [
  { x: 8, y: 12, size: 26 },
  { x: 54, y: 38, size: 20 },
];
const TWINKLE_MS = 700;

/** The celebration points in the city, and whether they are enough for a celebration. */
export class MarketingIcon extends MarketingIconUI {
  /** The last count shown. */
  private _oldValue = 0;
  /** The counts before and after the last change. */
  private _effectValue: [before: number, after: number] = [0, 0];

  constructor() {
    super();
    this.update();
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItemBc);
  }

  update() {
    const count = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.MARKETING_POINT);
    const isReady = count >= CELEBRATION_COST;
    // Without an old count, or with one of 0, both numbers are the new count and nothing rolls.
    // Each call replaces the pair: 100, then 120, then 80 leaves [120, 80].
    this._effectValue = [this._oldValue || count, count];
    this._oldValue = count;
    this.txtValue.color = this.txtValue1.color = isReady ? READY : '#ffffff';
    this.txtValue.text = String(count);
    this.txtTotal.text = `/${GameUtil.getConstantRefNumber('maxMarketingPoint')}`;
    this.imgRedPoint.visible = isReady;
    // The sparks themselves tell the last state, so they are built or removed only when readiness
    // changes. Where stillness is wanted there are none, and the repeated call adds none.
    if (isReady !== this.boxAni.children.length > 0) this.sparkle(isReady);
  }

  /** Shows the count from before the last change again. */
  reScroll() {
    this.txtValue.text = String(this._effectValue[0]);
  }

  /** Rolls from the old count to the new one. */
  scroll() {
    const [before, after] = this._effectValue;
    const { txtValue, txtValue1 } = this;
    if (before === after) return;
    // The labels may have different parents, so the place of the old count is translated into the
    // parent of the new one, which then starts 24 below it.
    const { x, y } = txtValue1.parent!.toLocal(txtValue.toGlobal({ x: 0, y: 0 }));
    Object.assign(txtValue1, { text: String(after), visible: true, alpha: 0, x, y: y + ROLL });
    Tween.to(txtValue1, { y, alpha: 1 }, ROLL_MS, Ease.quadOut);
    // The old label rises and fades, then returns to its rest at y 0 with the new text, and the
    // helper label hides. Between rolls only `txtValue` is seen.
    Tween.to(txtValue, { y: -ROLL, alpha: 0 }, ROLL_MS, Ease.quadOut, () => {
      Object.assign(txtValue, { text: String(after), y: 0, alpha: 1 });
      txtValue1.visible = false;
    });
  }

  dispose() {
    EventCenter.ED.off(CmdCode.ItemBc, this, this.onItemBc);
    // Stops a roll that is still under way.
    for (const label of [this.txtValue, this.txtValue1]) Tween.clear(label);
  }

  override destroy() {
    this.dispose();
    super.destroy();
  }

  private onItemBc() {
    this.update();
    if (!this.displayed) return;
    this.reScroll();
    this.scroll();
  }

  private sparkle(on: boolean) {
    for (const spark of [...this.boxAni.children]) spark.destroy();
    if (!on || wantsStillness()) return;
    for (const [i, { x, y, size }] of SPARKS.entries()) {
      const spark = this.boxAni.addChild(
        Object.assign(new Image(), { skin: 'spark', x, y, width: size, height: size }),
      );
      const twinkle = () => {
        spark.alpha = 0;
        if (spark.displayed) Tween.to(spark, { alpha: 1 }, TWINKLE_MS, t => Math.sin(t * Math.PI));
      };
      twinkle();
      // The first spark twinkles every 3 × 700 = 2100 ms, the second every 2800 ms, so they mostly
      // shine at different moments.
      spark.timer.loop(TWINKLE_MS * (3 + i), twinkle);
    }
  }
}
