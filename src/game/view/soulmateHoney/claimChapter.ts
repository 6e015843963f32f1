import { CmdCode, net } from '@gen/net';
import type { SoulmateChapterRef } from '@gen/refs';
import { showReward } from '@/game/view/item/showReward';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';

/** What the flowers of a chapter bring. A new card shows itself. */
export async function claimChapter({ refId, soulmateRefId }: SoulmateChapterRef, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.SoulmateChapterReward);
  const { reward } = await SoulmateProxy.re.dates.sendChapterReward(soulmateRefId, refId);
  showReward(reward.filter(({ itemType }) => itemType !== net.CmdItemType.soulmateCard));
}
