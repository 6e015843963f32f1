import type { SoulmateChapterRef } from '@gen/refs';
import { claimState } from '@/game/view/common/claims';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { claimChapter } from '../claimChapter';

/** What a chapter gives for so many flowers. */
export class SoulmateHoneyClubRewardItem extends ClaimRow {
  setData(chapter: SoulmateChapterRef) {
    const { refId, name, star, reward } = chapter;
    const { re } = SoulmateProxy;
    const { starCount = 0, chapterReward = false } = re.dates.getChapter(refId) ?? {};
    this.draw({
      title: name,
      progress: `花朵 ${Math.min(starCount, star)}/${star}`,
      reward,
      state: claimState(starCount >= star, chapterReward),
      claim: event => claimChapter(chapter, event),
    });
  }
}
