import { SoulmateInfoItemUI } from '@gen/ui/soulmate/view/item/SoulmateInfoItemUI';
import { MathUtil } from '@/data/MathUtil';
import { Ease, Tween } from '@/qj/engine';

const FILL_MS = 350;

/** How close two are, and how far it is to the next level. */
export class SoulmateInfoItem extends SoulmateInfoItemUI {
  setLbName(text: string) {
    this.lbName.text = text;
  }

  setLbTitle(text: string) {
    this.lbTitle.text = text;
  }

  setLbProgress(value: number, max: number) {
    this.lblValue.text = MathUtil.brief(value);
    this.lblMax.text = value < max ? `/${MathUtil.brief(max)}` : '';
  }

  setProgress(value: number, max: number, isAnimated = false) {
    const part = Math.min(value / max, 1);
    // Beyond the top of a level the bar begins anew.
    if (isAnimated && part > this.viewIntimacy.value)
      Tween.to(this.viewIntimacy, { value: part }, FILL_MS, Ease.quadOut);
    else {
      Tween.clear(this.viewIntimacy);
      this.viewIntimacy.value = part;
    }
  }
}
