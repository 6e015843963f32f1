/*
 * Lists the members of the guild with a line that counts them and those online. The rows come from
 * membersInOrder and the total from guildInfoData, both read anew at each draw. A fresh list is
 * requested when the tab changes and when a broadcast carries a member count; the reply comes back
 * as a notification and is drawn then.
 */
import { CmdCode, type net } from '@gen/net';
import { GuildMemberListViewUI } from '@gen/ui/guild/GuildMemberListViewUI';
import { eOpenRefId } from '@/data/constants';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { GuildMainShowVO } from '../GuildMainShowVO';
import { membersInOrder } from '../GuildMemberVO';
import { GuildProxy } from '../GuildProxy';

/** The people of the guild. */
export class GuildMemberListView extends BaseSubMediator<GuildMemberListViewUI> {
  static readonly NAME = 'GuildMemberListView';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.setViewComponent(new GuildMemberListViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildMemberList, CmdCode.GuildMemberTypeBc, CmdCode.GuildChangeBaseInfoBc];
  }

  override handleNotification(notification: Notification) {
    // A new list or a changed rank can be drawn at once. A change of the base info does not draw
    // here; at most it asks for the list.
    if (notification.getName() !== CmdCode.GuildChangeBaseInfoBc) return this.draw();
    // Somebody has come or gone.
    const { memberCount } = notification.getBody<net.CmdGuildChangeBaseInfoBC>().guildOptInfo!;
    // A count that is missing or 0 means no request, so a new name or badge alone doesn't fetch
    // the list again.
    if (memberCount) GuildProxy.re.sendGuildMemberListReqMsg();
  }

  override byTabChanged() {
    // Who is here changes all the time.
    GuildProxy.re.sendGuildMemberListReqMsg();
  }

  override draw() {
    const { list, lbCount } = this.ui;
    const { guildInfoData } = GuildProxy.re;
    if (!guildInfoData) return;
    const members = membersInOrder();
    list.array = members;
    const online = members.filter(({ isOnLine }) => isOnLine).length;
    lbCount.text = `会员 ${new GuildMainShowVO(guildInfoData).members}　在线 ${online}`;
  }
}
