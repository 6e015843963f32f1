/*
 * Lists who has built for the guild, the day's busiest first. Opening the dialog asks for the
 * history; the answer is kept in GuildProxy's construction, and its notification draws the rows.
 */
import { CmdCode } from '@gen/net';
import { GuildConstructHistoryDialogUI } from '@gen/ui/guild/GuildConstructHistoryDialogUI';
import { eOpenRefId } from '@/data/constants';
import { fitDialog } from '@/game/view/common/fitDialog';
import type { Notification } from '@/qj/facade/Notification';
import { GuildMediator } from './GuildMediator';
import { GuildProxy } from './GuildProxy';

/** Who has built how much, today and this week. */
export class GuildConstructHistoryDialog extends GuildMediator<GuildConstructHistoryDialogUI> {
  static readonly NAME = 'GuildConstructHistoryDialog';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildConstructHistoryDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildConstructHistory, CmdCode.GuildConstructTips];
  }

  override handleNotification(notification: Notification) {
    // Nothing is drawn here yet: the history is requested again, and its own notification then
    // redraws the list.
    if (notification.getName() === CmdCode.GuildConstructTips) GuildProxy.re.construction.sendGuildConstructHistory();
    else this.draw();
  }

  override askServer() {
    GuildProxy.re.construction.sendGuildConstructHistory();
  }

  override draw() {
    const { guildConstructHistoryData } = GuildProxy.re.construction;
    // Equal days are settled by the week: (3, 5), (1, 20), (3, 9) come out as (3, 9), (3, 5), (1,
    // 20). toSorted copies, so the proxy's array keeps its order.
    this.ui.list.array = guildConstructHistoryData.toSorted((a, b) => b.daily - a.daily || b.sevenDays - a.sevenDays);
    fitDialog(this.ui, this.ui.list);
  }
}
