import { InvestmentItemUI } from '@gen/ui/investment/item/InvestmentItemUI';
import { InvestmentName } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import type { Label } from '@/qj/engine';
import type { InvestmentBaseVO } from '../InvestmentInfoVO';
import { STEPS } from '../investmentRules';

/** The colours of the orders on paper. */
const NAME_COLORS = ['#3F9A4C', '#2C86B8', '#A23CC4', '#D07414', '#D93A36'];

export const FINISHED = STEPS - 1;

export const pictureOf = ({ ref }: InvestmentBaseVO, step = FINISHED) =>
  PathUtil.getInvestment(`${ref.imgIcon}-${step}`);

export function writeName(label: Label, { ref, investmentOrder }: InvestmentBaseVO) {
  label.text = ref.name;
  label.color = NAME_COLORS[investmentOrder - 1]!;
}

/** A product in the frame of its order. */
export class InvestmentItem extends InvestmentItemUI {
  setData(base: InvestmentBaseVO, step = FINISHED) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(base.investmentOrder);
    this.imgIcon.skin = pictureOf(base, step);
    this.lbOrder.text = InvestmentName[base.investmentOrder]!;
  }
}
