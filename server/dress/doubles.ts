import { net } from '@gen/net';
import { cellFor } from '@/game/view/item/owned';
import { worthOf } from '@/game/view/item/worth';
import { SECOND_CLOTHING } from '../../ref/soulmates/ids';
import { diamonds } from '../activities/rewardCells';
import type { Player } from '../Player';

const { clothing, clothingSuit, soulmateClothing } = net.CmdItemType;

/** What comes in place of clothes that somebody has already. */
function insteadOf(reward: string) {
  const type = Number(reward.split('_')[0]);
  if (type === soulmateClothing) return SECOND_CLOTHING;
  return type === clothing || type === clothingSuit ? diamonds(worthOf(reward)) : undefined;
}

/** One thing of a reward cell: clothes that he has already become what they are worth. */
export const withoutDouble = (player: Player, reward: string) =>
  cellFor({ reward, instead: insteadOf(reward) }, id => player.count(id));
