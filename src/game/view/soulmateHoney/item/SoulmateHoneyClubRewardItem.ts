/*
 * Fills a `ClaimRow` with a chapter's flowers, its reward and its claim state, and sends the claim
 * through `claimChapter`.
 */
import type { SoulmateChapterRef } from '@gen/refs';
import { ClaimRow } from '@/game/view/common/item/ClaimRow';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { chapterState, claimChapter } from '../claimChapter';

/** What a chapter gives for so many flowers. */
export class SoulmateHoneyClubRewardItem extends ClaimRow {
  setData(chapter: SoulmateChapterRef) {
    const { refId, name, star, reward } = chapter;
    const starCount = SoulmateProxy.re.dates.getChapter(refId)?.starCount ?? 0;
    // Flowers above the goal are cut off in the text: 14 with a goal of 12 reads 12/12.
    this.draw({
      title: name,
      progress: `花朵 ${Math.min(starCount, star)}/${star}`,
      reward,
      state: chapterState(chapter),
      claim: event => claimChapter(chapter, event),
    });
  }
}
