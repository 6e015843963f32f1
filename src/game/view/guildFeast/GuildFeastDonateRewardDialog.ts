/*
 * Lists the rewards for donations and lets the player claim them. The rows come from
 * GuildFeastRefMgr, their state and the claim request from GuildFeastProxy, and drawClaims brings
 * the three together on each draw.
 */
import { CmdCode } from '@gen/net';
import { GuildFeastDonateRewardDialogUI } from '@gen/ui/guildFeast/GuildFeastDonateRewardDialogUI';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { drawClaims } from '@/game/view/common/claims';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildFeastProxy } from './GuildFeastProxy';

/** What the kitchen gives back to those who have brought much. */
export class GuildFeastDonateRewardDialog extends BaseMediator<GuildFeastDonateRewardDialogUI> {
  static readonly NAME = 'GuildFeastDonateRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastDonateRewardDialogUI());
  }

  /**
   * A row's state rests on donateCount and rewardDonate, and the proxy renews these on the replies
   * to both codes.
   */
  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastDonateCount];
  }

  override draw() {
    const { re } = GuildFeastProxy;
    drawClaims(
      this.ui,
      () => GuildFeastRefMgr.it.getFeastDonateRefs(),
      ref => re.getDonateState(ref),
      ({ refId }) => re.sendGuildFeastDonateCountReq(refId),
    );
  }
}
