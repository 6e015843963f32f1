/*
 * Decides when the workshop's two badges are lit. The controller names the commands that bear on
 * them, and the check computes both afresh from the proxy and the item count, toggling each under
 * its own path.
 */
import { CmdCode } from '@gen/net';
import { EnumRp, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { RpRefMgr } from '@/data/ref/RpRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { InvestmentProxy } from './InvestmentProxy';

/**
 * Both badges hang under the node of the investor function, which keeps their paths in one branch.
 */
const path = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.investor), part);

export const RPInvestmentPath = {
  rewardBasePath: () => path('reward'),
  countPath: () => path('count'),
};

class InvestmentFn extends RPBaseFn {
  protected onCheck() {
    const { re } = InvestmentProxy;
    const isOpen = this.isUse();
    // Either a reward to collect or an open invitation is enough, and both share the reward badge.
    const isWaiting = re.projects.products.some(({ hasReward }) => hasReward) || re.getInvitedsInfoVOs().length > 0;
    const injections = ItemUtils.getResItemNum(Item.INJECTION_NUM);
    this.toggle(isOpen && isWaiting, RPInvestmentPath.rewardBasePath());
    // Lit or put out independently of the reward badge; while the function is not in use, both are
    // out.
    this.toggle(isOpen && RpRefMgr.it.greaterEqual(injections, EnumRp.Investment), RPInvestmentPath.countPath());
    return isOpen;
  }
}

/** Badges of the workshop: something was sold, somebody asks, or there is much to be done. */
class InvestmentCtrl extends RPBaseCtrl {
  protected readonly fn = new InvestmentFn(this, eOpenRefId.investor);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.InvestmentInfoBc,
    CmdCode.InvestmentList,
    CmdCode.InvestmentReward,
    CmdCode.InvestmentListingTogether,
    CmdCode.InvestmentPersonalInvited,
  ];
}

export const investmentRPCtr = new InvestmentCtrl();
