/*
 * Checks on the client that enough furniture is collected, then asks the server for the reward and
 * shows what its answer contains.
 */
import { CmdCode } from '@gen/net';
import type { ManorRewardRef } from '@gen/refs';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { ManorProxy } from './ManorProxy';

/** Claims a reward of the furniture book, if it has been earned. */
export async function takeReward({ refId, suitId, count }: ManorRewardRef, { target }: ClickEvent) {
  // Having exactly the required count is enough: with a count of 5, four pieces end here with a
  // tip.
  if (ManorProxy.re.countCollected(suitId) < count) return UIHelper.showTips(Language.x137);
  BeMgr.it.bindCode(target, CmdCode.ManorTakeReward);
  const { reward } = await ManorProxy.re.sendTakeReward(refId);
  showReward(reward);
}
