import { CmdCode } from '@gen/net';
import type { BigFourRef } from '@gen/refs';
import { showReward } from '@/game/view/item/showReward';
import { TalentGetDialogView } from '@/game/view/talent/TalentGetDialogView';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** Somebody new, or fragments of who is here. Nothing is kept of it: people and items tell by themselves. */
export async function exchange({ refId, talentRefId }: BigFourRef) {
  const isHere = !!TalentProxy.re.getTalentInfoVO(talentRefId);
  const { reward } = await NetClient.it.sendOnce(CmdCode.BigFourTalentExchange, { refId });
  if (isHere) showReward(reward);
  else ViewMgr.it.push(TalentGetDialogView, talentRefId);
}
