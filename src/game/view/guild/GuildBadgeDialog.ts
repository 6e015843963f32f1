/*
 * Lists the badges from GuildBadgeRefMgr, marks the one the guild has now, and sends the picked
 * one to the server at once, with no question in between. The dialog stays open until the
 * GuildChangeBaseInfo notification closes it.
 */
import { CmdCode } from '@gen/net';
import { GuildBadgeDialogUI } from '@gen/ui/guild/GuildBadgeDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildProxy } from './GuildProxy';
import { GUILD_INFO_CHANGE_TYPE_BADGE } from './guildRules';

/** Another badge for the guild. */
export class GuildBadgeDialog extends BaseMediator<GuildBadgeDialogUI> {
  static readonly NAME = 'GuildBadgeDialog';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildBadgeDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildChangeBaseInfo];
  }

  override handleNotification() {
    this.destroy();
  }

  override onInitUI() {
    const { list } = this.ui;
    // Read once, when the dialog is set up. Without guild data it is undefined and no badge is
    // marked.
    const current = GuildProxy.re.guildInfoData?.baseInfo?.badgeRefId;
    list.renderHandler = (cell, _, badge) => cell.setData(badge, badge.refId === current);
    list.onSelect = (_, { refId }) => {
      BeMgr.it.bindCode(list, CmdCode.GuildChangeBaseInfo);
      // The same request carries names and texts, so the number goes as a string: 7 becomes "7".
      GuildProxy.re.sendGuildChangeBaseInfoReqMsg(GUILD_INFO_CHANGE_TYPE_BADGE, `${refId}`);
    };
    list.array = GuildBadgeRefMgr.it.getRefs();
  }
}
