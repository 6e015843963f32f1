/*
 * Tells how a chapter's flower reward stands and claims it. `takeChapter` only sends the request
 * and returns what is to be shown; `claimChapter` adds the button and the display.
 */
import { CmdCode, net } from '@gen/net';
import type { SoulmateChapterRef } from '@gen/refs';
import { claimState } from '@/game/view/common/claims';
import { showReward } from '@/game/view/item/showReward';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';

export function chapterState({ refId, star }: SoulmateChapterRef) {
  // A chapter that the proxy doesn't have counts as 0 flowers and nothing claimed.
  const { starCount = 0, chapterReward = false } = SoulmateProxy.re.dates.getChapter(refId) ?? {};
  return claimState(starCount >= star, chapterReward);
}

/** What the flowers of a chapter bring. A new card shows itself. */
export async function takeChapter({ refId, soulmateRefId }: SoulmateChapterRef) {
  const { reward } = await SoulmateProxy.re.dates.sendChapterReward(soulmateRefId, refId);
  return { reward: reward.filter(({ itemType }) => itemType !== net.CmdItemType.soulmateCard) };
}

export async function claimChapter(chapter: SoulmateChapterRef, { target }: ClickEvent) {
  // The button is bound before the request goes out, so the reply can't come first.
  BeMgr.it.bindCode(target, CmdCode.SoulmateChapterReward);
  showReward((await takeChapter(chapter)).reward);
}
