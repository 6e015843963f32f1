import { CmdCode } from '@gen/net';
import { showReward } from '@/game/view/item/showReward';
import { NetClient } from '@/qj/net/NetClient';

/** Somebody new, or fragments of who is here. Nothing is kept of it: people and items tell by themselves. */
export async function exchange(refId: number) {
  const { reward } = await NetClient.it.sendOnce(CmdCode.BigFourTalentExchange, { refId });
  showReward(reward);
}
