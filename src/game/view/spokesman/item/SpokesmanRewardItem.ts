import { CmdCode } from '@gen/net';
import type { SpokesmanRewardRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { SpokesmanProxy } from '../SpokesmanProxy';

/** A reward for so many terms. */
export class SpokesmanRewardItem extends ClaimRow {
  setData(ref: SpokesmanRewardRef) {
    const { infoVO } = SpokesmanProxy.re;
    const progress = StringUtil.format(Language.x136, Math.min(infoVO.serveCount, ref.count), ref.count);
    this.draw({
      title: StringUtil.format(Language.zz55, ref.count),
      progress: `${progress} ${ref.desc}`,
      reward: ref.reward,
      state: infoVO.getRewardState(ref),
      claim: event => this.claim(ref, event),
    });
    if (infoVO.serveCount < ref.count) this.btnClaim.label = Language.a33;
  }

  private async claim({ refId, count }: SpokesmanRewardRef, { target }: ClickEvent) {
    if (SpokesmanProxy.re.infoVO.serveCount < count) return UIHelper.showTips(Language.zz75);
    BeMgr.it.bindCode(target, CmdCode.SpokesmanReward);
    showReward((await SpokesmanProxy.re.sendSpokesmanReward(refId)).reward);
  }
}
