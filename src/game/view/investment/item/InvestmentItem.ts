/*
 * Gives products one look wherever they appear: picture by step, name in the colour of the order,
 * and a frame with the order's badge.
 */
import { InvestmentItemUI } from '@gen/ui/investment/item/InvestmentItemUI';
import { InvestmentItemColor, InvestmentItemQuality, InvestmentName } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import type { Label } from '@/qj/engine';
import type { InvestmentBaseVO } from '../InvestmentInfoVO';
import { STEPS } from '../investmentRules';

/**
 * Steps count from 0, so with four steps the finished picture is number 3.
 */
export const FINISHED = STEPS - 1;

/**
 * The step becomes the suffix of the picture's name, so a product without a step given ends in -3.
 */
export const pictureOf = ({ investmentOrderRef }: InvestmentBaseVO, step = FINISHED) =>
  PathUtil.getInvestment(`${investmentOrderRef.imgIcon}-${step}`);

export function writeName(label: Label, { ref, investmentOrder }: InvestmentBaseVO) {
  label.text = ref.name;
  // The order serves as the key and must have an entry in the colour table.
  label.color = InvestmentItemColor[investmentOrder]!;
}

/** A product in the frame of its order. */
export class InvestmentItem extends InvestmentItemUI {
  setData(base: InvestmentBaseVO, step = FINISHED) {
    this.imgQuality.skin = PathUtil.getItemQualityBg(base.investmentOrder);
    this.imgIcon.skin = pictureOf(base, step);
    this.imgOrder.skin = InvestmentItemQuality[base.investmentOrder]!;
    this.lbOrder.text = InvestmentName[base.investmentOrder]!;
  }
}
