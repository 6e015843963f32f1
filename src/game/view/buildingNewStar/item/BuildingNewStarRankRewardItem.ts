/*
 * Draws the role and the items that one rank of the audition brings, with the player's own rank
 * highlighted.
 */
import type { BuildingStarNewRankRef } from '@gen/refs';
import { BuildingNewStarRankRewardItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarRankRewardItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';

/** What a place in the audition brings. */
export class BuildingNewStarRankRewardItem extends BuildingNewStarRankRewardItemUI {
  setData({ refId, reward }: BuildingStarNewRankRef, isMine: boolean) {
    this.imgCard.skin = isMine ? 'card-hot' : 'card';
    this.lbRank.text = `第${refId}名`;
    // The row's refId is the rank itself, so it serves as the number above and picks the role
    // here.
    this.viewRole.setData(BuildingStarNewProxy.re.drama.refId, refId);
    this.listReward.array = ItemUtils.design2itemList(reward);
  }
}
