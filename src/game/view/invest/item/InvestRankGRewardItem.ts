/*
 * Shows what a guild rank pays to the president and to the other members, and who holds that place
 * if anybody does. The reward box moves up where there is no holder to show.
 */
import type { InvestGuildRankRef } from '@gen/refs';
import { InvestRankGRewardItemUI } from '@gen/ui/invest/item/InvestRankGRewardItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { holderOf, placeText } from '../seasonHolder';

const [BELOW_HOLDER, BELOW_PLACE] = [148, 56];

/** What a guild's place brings its president and everybody else. */
export class InvestRankGRewardItem extends InvestRankGRewardItemUI {
  setData(row: InvestGuildRankRef) {
    this.listLeader.array = ItemUtils.design2itemList(row.leaderReward);
    this.listCommon.array = ItemUtils.design2itemList(row.commonReward);
    this.lbPlace.text = placeText(row);
    const holder = holderOf(row, true);
    this.boxHolder.visible = !!holder;
    // The rewards start at 148 below a holder and at 56 directly below the place.
    this.boxReward.y = holder ? BELOW_HOLDER : BELOW_PLACE;
    // The old holder's texts may stay as they are, since their box is hidden by now.
    if (!holder) return;
    this.lbHolder.text = holder.name;
    this.lbMaster.text = holder.master.playerName!;
    this.lbServer.text = holder.serverName;
    this.head.setSkins(holder.iconSkin, holder.iconSkin1);
  }
}
