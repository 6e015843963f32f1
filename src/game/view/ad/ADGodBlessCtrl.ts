/*
 * Decides when the ad blessing wears a badge, one for tiers to claim and one for ads left today.
 * Both are worked out from ADGodBlessProxy, and the three causes are the commands whose replies
 * change its numbers.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { AdRefMgr } from '@/data/ref/AdRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ADGodBlessProxy } from './ADGodBlessProxy';

/** A tier can be claimed. */
class TierFn extends RPBaseFn {
  protected onCheck() {
    // One claimable tier is enough to light the badge, whichever it is.
    const claimable = AdRefMgr.it.getAdRefs().some(({ count }) => ADGodBlessProxy.re.isCanReward(count));
    this.toggle(claimable, RPPathMgr.p2(this.prePath(), RPPathMgr.Other));
    return true;
  }
}

class GodBlessCtrl extends RPBaseCtrl {
  /** Ads are left today. Opening the dialog takes this badge away. */
  readonly leftPath = RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.ADGodBless), RPPathMgr.None);
  protected readonly fn = new TierFn(this, eOpenRefId.ADGodBless);
  protected readonly causes = [CmdCode.AdInfo, CmdCode.AdWatch, CmdCode.AdGetReward];

  override init() {
    if (!this.fn.isUse()) return;
    this.throttle();
    // With a daily limit of 5 the test holds at 4 watched ads and fails at 5.
    this.toggle(GameUtil.getConstantRefNumber('ADCount') > ADGodBlessProxy.re.count, this.leftPath);
  }
}

export const ADGodBlessCtrl = new GodBlessCtrl();
