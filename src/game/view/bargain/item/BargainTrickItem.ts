/*
 * Shows one trick as it stands in the open sale: effects and remaining attempts decide its cost
 * and whether it is grey, and the stage's customer whether it is marked. BargainProxy must hold a
 * stageInfo by then.
 */
import type { BargainTrickRef } from '@gen/refs';
import { BargainTrickItemUI } from '@gen/ui/bargain/item/BargainTrickItemUI';
import { Language } from '@/data/Language';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { BargainProxy } from '../BargainProxy';
import { costOf, effectSum, tasteFor } from '../bargainRules';

/** A way to sell: what it costs, and what it brings if customers don't mind. */
export class BargainTrickItem extends BargainTrickItemUI {
  setData(trick: BargainTrickRef) {
    const { effects, leftCount, stageRefId } = BargainProxy.re.stageInfo!;
    const { customer } = BargainRefMgr.it.getStage(stageRefId)!;
    const isFeared = effectSum(effects, 'insight') > 0 && tasteFor(trick, customer) < 0;
    this.imgTrick.skin = `ui/mainline/map/${trick.bigIcon}.png`;
    this.lbCost.text = `次数-${costOf(trick, effects, leftCount)}`;
    this.lbName.text = trick.name;
    this.lbDesc.text = trick.desc;
    this.lbGain.text = Language.y1 + trick.share;
    this.imgMark.skin = isFeared ? 'icon/cross-mark' : '';
    // Being slowed alone does not grey a trick: at cost 2 with 2 left, costOf stays at 2 instead
    // of 3. With 1 left it is still 2, and the trick turns grey.
    this.gray = costOf(trick, effects, leftCount) > leftCount;
  }
}
