/*
 * Shows a product with its name and rewards, and leaves inviting to an InvitationRow that works on
 * this item's own controls.
 */
import { InviteItemUI } from '@gen/ui/investment/item/InviteItemUI';
import type { InvestmentInfoVO } from '../InvestmentInfoVO';
import { writeName } from './InvestmentItem';
import { InvitationRow } from './InvitationRow';
import { fillRewards, rewardOf } from './rewardList';

/** A product of the player for which somebody could be invited. */
export class InviteItem extends InviteItemUI {
  /**
   * Kept across updates: each update points the same row at another product and player.
   */
  private readonly invitation = new InvitationRow(this);

  update({ baseInfo }: InvestmentInfoVO, playerId: number) {
    this.viewItem.setData(baseInfo);
    writeName(this.lbName, baseInfo);
    fillRewards(this.uiReward, rewardOf(baseInfo), 3);
    this.invitation.show(baseInfo.uniqueId, playerId);
  }
}
