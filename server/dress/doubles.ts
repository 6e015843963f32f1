import { net } from '@gen/net';
import { cellFor } from '@/game/view/item/owned';
import { worthOf } from '@/game/view/item/worth';
import { diamonds } from '../activities/rewardCells';
import type { Player } from '../Player';

const CLOTHES = [net.CmdItemType.clothing, net.CmdItemType.clothingSuit];

/** One thing of a reward cell: clothes that he has already become what they are worth. */
export function withoutDouble(player: Player, reward: string) {
  const isClothes = CLOTHES.some(type => reward.startsWith(`${type}_`));
  return isClothes ? cellFor({ reward, instead: diamonds(worthOf(reward)) }, id => player.count(id)) : reward;
}
