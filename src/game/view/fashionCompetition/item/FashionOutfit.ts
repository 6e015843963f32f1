/*
 * Fills one competitor's card from a competition entry; tapping the model opens that player's
 * details.
 */
import type { net } from '@gen/net';
import { FashionOutfitUI } from '@gen/ui/fashionCompetition/item/FashionOutfitUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { FriendUtil } from '@/game/view/friend/FriendUtil';

/** Somebody in the competition: what he wears, and how many like it. */
export class FashionOutfit extends FashionOutfitUI {
  setData({ playerId, playerName, look, likes }: net.ICmdFashionEntry) {
    this.lbName.text = playerName;
    this.lbLikes.text = `${likes}`;
    // The `!` relies on the entry carrying a clothing id, though the generated type lets it be
    // absent.
    DressHelper.putModelWithClothes(this.boxModel, look.clothingRefId!);
    UIHelper.bindClick(this.boxModel, () => FriendUtil.showPlayerDetailView(playerId));
  }
}
