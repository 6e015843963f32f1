import { CmdCode } from '@gen/net';
import type { SoulmateChapterRef } from '@gen/refs';
import { claimState } from '@/game/view/common/claims';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { showReward } from '@/game/view/item/showReward';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';

/** What a chapter gives for so many flowers. */
export class SoulmateHoneyClubRewardItem extends ClaimRow {
  setData({ refId, name, star, reward, soulmateRefId }: SoulmateChapterRef) {
    const { re } = SoulmateProxy;
    const { starCount = 0, chapterReward = false } = re.getChapter(refId) ?? {};
    this.draw({
      title: name,
      progress: `花朵 ${Math.min(starCount, star)}/${star}`,
      reward,
      state: claimState(starCount >= star, chapterReward),
      claim: async ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.SoulmateChapterReward);
        showReward((await re.sendChapterReward(soulmateRefId, refId)).reward);
      },
    });
  }
}
