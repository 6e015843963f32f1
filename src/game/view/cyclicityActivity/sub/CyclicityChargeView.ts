/*
 * Shows the vip exp that payments have brought, above the rows it leads to. Nothing is kept here:
 * draw reads both from the proxy, so it can run again after any change.
 */
import { CyclicityChargeViewUI } from '@gen/ui/cyclicityActivity/CyclicityChargeViewUI';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

/** What payments of these days bring besides. */
export class CyclicityChargeView extends CyclicityChargeViewUI {
  static readonly NAME = 'CyclicityChargeView';

  constructor() {
    super();
    this.btnGo.onClick(event => UIHelper.showRechargeDiamondView(event));
  }

  draw() {
    const { re } = CyclicityActivityProxy;
    this.lbExp.text = MathUtil.brief(re.chargeVipExp);
    this.list.array = re.getRef('cyclicityActivityChargeRef');
  }
}
