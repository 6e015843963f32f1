import { CyclicityChargeViewUI } from '@gen/ui/cyclicityActivity/CyclicityChargeViewUI';
import { MathUtil } from '@/data/MathUtil';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';
import { toRecharge } from '../item/CyclicityActivityChargeItem';

/** What payments of these days bring besides. */
export class CyclicityChargeView extends CyclicityChargeViewUI {
  static readonly NAME = 'CyclicityChargeView';

  constructor() {
    super();
    this.btnGo.onClick(toRecharge);
  }

  draw() {
    const { re } = CyclicityActivityProxy;
    this.lbExp.text = MathUtil.brief(re.chargeVipExp);
    this.list.array = re.getRef('cyclicityActivityChargeRef');
  }
}
