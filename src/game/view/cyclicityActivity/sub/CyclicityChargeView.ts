import { CyclicityChargeViewUI } from '@gen/ui/cyclicityActivity/CyclicityChargeViewUI';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { CyclicityActivityProxy } from '../CyclicityActivityProxy';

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

export function toRecharge({ target }: ClickEvent) {
  BeMgr.it.bindView('RechargeDiamondView', BeTransVO.create(target));
  UIHelper.showRechargeDiamondView();
}
