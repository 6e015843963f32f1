import { StepItemUI } from '@gen/ui/investment/item/StepItemUI';
import type { InvestmentBaseVO } from '../InvestmentInfoVO';
import { pictureOf } from './InvestmentItem';

interface StepRow {
  base: InvestmentBaseVO;
  step: number;
  /** The step that is being worked at. */
  current: number;
}

export const stepNames = ({ ref }: InvestmentBaseVO) => [ref.step1, ref.step2, ref.step3, ref.step4];

/** One of the steps from the sketch to the finished piece. */
export class StepItem extends StepItemUI {
  setData({ base, step, current }: StepRow) {
    this.imgIcon.skin = pictureOf(base, step);
    this.lbName.text = stepNames(base)[step]!;
    this.imgDone.visible = step < current;
    this.imgCard.skin = step === current ? 'card-hot' : step < current ? 'card' : 'card-off';
    this.imgIcon.alpha = step > current ? 0.55 : 1;
  }
}
