/*
 * Keeps the badge for make-money targets: it is lit while the function is in use and at least one
 * target in the table can be claimed. The causes are the commands that bring or change the state
 * of the targets.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { DollarRewardRefMgr } from '@/data/ref/DollarRewardRefMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { isClaimable } from './moneyTarget';

class MoneyTargetFn extends RPBaseFn {
  protected onCheck() {
    // isUse comes first, so the targets aren't looked through in vain.
    this.toggle(this.isUse() && DollarRewardRefMgr.it.getAllRefs().some(isClaimable), this.prePath());
    return true;
  }
}

/** The income has reached the next make-money target. */
class MoneyTargetCtrl extends RPBaseCtrl {
  protected readonly fn = new MoneyTargetFn(this, eOpenRefId.makeMoney);
  protected readonly causes = [CmdCode.DollarRewardInfo, CmdCode.DollarRewardInfoBc, CmdCode.DollarRewardTake];
}

export const moneyTargetCtrl = new MoneyTargetCtrl();
