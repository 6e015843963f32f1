/*
 * Shows what a player's rank brings and who holds it. A title is taken out of the reward list and
 * drawn in a box of its own, which opens its details; what remains goes into the list beside it.
 * As on the guild's card, the rewards move up when there is no holder.
 */
import type { InvestPersonalRankRef } from '@gen/refs';
import { InvestRankPRewardItemUI } from '@gen/ui/invest/item/InvestRankPRewardItemUI';
import { PathUtil } from '@/data/PathUtil';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { PlayerTitleDetailView } from '@/game/view/identity/PlayerTitleDetailView';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { holderOf, placeText } from '../seasonHolder';

const [BELOW_HOLDER, BELOW_PLACE] = [152, 56];
/** The other items stand behind the title. */
const [BEHIND_TITLE, ALONE] = [242, 24];

/** What a player's place brings; a title stands apart from the rest. */
export class InvestRankPRewardItem extends InvestRankPRewardItemUI {
  setData(row: InvestPersonalRankRef) {
    const items = ItemUtils.design2itemList(row.reward);
    // The title must be the first item of the reward. shift takes it off the list, so three items
    // with hasTitle 1 leave two for listReward. Without a title the list stays whole and the id is
    // 0.
    const titleId = row.hasTitle === 1 ? (items.shift()?.itemRefId ?? 0) : 0;
    const title = DesignationRefMgr.it.getDesignationRefById(titleId);
    this.boxTitle.visible = !!title;
    if (title) {
      PathUtil.getTitleUrl(titleId, this.imgTitle);
      this.lbTitle.text = title.name;
      UIHelper.bindClick(this.boxTitle, () => ViewMgr.it.push(PlayerTitleDetailView, title));
    }
    // With a title the list starts at 242 to leave room for its box, otherwise at 24.
    this.listReward.x = title ? BEHIND_TITLE : ALONE;
    this.listReward.array = items;
    this.lbPlace.text = placeText(row);
    const holder = holderOf(row, false);
    this.boxHolder.visible = !!holder;
    this.boxReward.y = holder ? BELOW_HOLDER : BELOW_PLACE;
    if (!holder) return;
    // The master's name goes on the upper label and holder.name on the other, the reverse of
    // InvestRankGRewardItem.
    this.lbHolder.text = holder.master.playerName!;
    this.lbMaster.text = holder.name;
    this.lbServer.text = holder.serverName;
    this.head.setSkins(holder.iconSkin, holder.iconSkin1);
    this.head.setVip(holder.master.vipLevel!);
  }
}
