/*
 * Fills one cell of the product book from the player's history with that product, so that picture,
 * lock, name and count agree on whether it is unlocked and was ever made.
 */
import type { InvestmentRef } from '@gen/refs';
import { InvestmentListOverviewItemUI } from '@gen/ui/investment/item/InvestmentListOverviewItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { InvestmentProxy } from '../InvestmentProxy';
import { FINISHED } from './InvestmentItem';

/** One kind of product: made already, known, or still a secret. */
export class InvestmentListOverviewItem extends InvestmentListOverviewItemUI {
  setData({ refId, name, imgIcon }: InvestmentRef) {
    // No history entry counts as never made and still locked.
    const { count = 0, unlocked = false } = InvestmentProxy.re.getInvestmentHistoryInfoVO(refId) ?? {};
    this.imgIcon.skin = PathUtil.getInvestment(`${imgIcon}-${count ? FINISHED : 0}`);
    this.imgIcon.alpha = unlocked ? 1 : 0.4;
    this.imgLock.visible = !unlocked;
    this.lbName.text = unlocked ? name : '？？？';
    this.lbCount.text = count ? `做过${count}${Language.p84}` : unlocked ? '还没做过' : '未解锁';
  }
}
