/*
 * Lists the pieces of a suit that the mainline gives, each with how the player stands to it.
 */
import { MainlineRewardClothesRefMgr } from '@/data/ref/MainlineRewardClothesRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { MainlineProxy } from './MainlineProxy';

export enum PartState {
  ahead,
  unclaimed,
  owned,
}

export type Part = [partId: number, state: PartState];

function stateOf(partId: number, chapterId: number) {
  if (ItemProxy.re.hasItem(partId)) return PartState.owned;
  // A piece of chapter 5 is still ahead while the player is in chapter 5, and unclaimed from 6 on.
  return MainlineProxy.re.chapterId > chapterId ? PartState.unclaimed : PartState.ahead;
}

export const partsOf = (suitId: number): Part[] =>
  MainlineRewardClothesRefMgr.it
    .getPartsOfSuit(suitId)
    .map(({ partId, chapterId }) => [partId, stateOf(partId, chapterId)]);
