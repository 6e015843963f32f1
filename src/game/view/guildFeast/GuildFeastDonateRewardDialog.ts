import { CmdCode } from '@gen/net';
import { GuildFeastDonateRewardDialogUI } from '@gen/ui/guildFeast/GuildFeastDonateRewardDialogUI';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the kitchen gives back to those who have brought much. */
export class GuildFeastDonateRewardDialog extends BaseMediator<GuildFeastDonateRewardDialogUI> {
  static readonly NAME = 'GuildFeastDonateRewardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastDonateRewardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastDonateCount];
  }

  override handleNotification() {
    this.ui.list.refresh();
  }

  override onInitUI() {
    this.ui.list.array = GuildFeastRefMgr.it.getFeastDonateRefs();
  }
}
