/*
 * Shows one guild member, the roles the player may give him and a button that sends him away. The
 * member comes in as the dialog's argument, while the offered roles depend on the player's own
 * power in GuildProxy. Either notification, nomination or kick, closes the dialog.
 */
import { CmdCode, net } from '@gen/net';
import { GuildAppointDialogUI } from '@gen/ui/guild/GuildAppointDialogUI';
import { eOpenRefId } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import { friendOf } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Notification } from '@/qj/facade/Notification';
import { GuildConst } from './GuildConst';
import { GuildMediator } from './GuildMediator';
import type { GuildMemberVO } from './GuildMemberVO';
import { GuildProxy } from './GuildProxy';
import { canGive } from './guildRules';

const { VICE_PRESIDENT, ELITE, MEMBER } = net.CmdMemberType;

/** Gives a member another role, or sends him away. */
export class GuildAppointDialog extends GuildMediator<GuildAppointDialogUI, GuildMemberVO> {
  static readonly NAME = 'GuildAppointDialog';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildAppointDialogUI());
  }

  /** He may leave while his office is chosen. */
  override isThere() {
    const id = this.getArgs().getPlayerId();
    // Looks the member up by player id in the proxy's present list, so the dialog no longer counts
    // as there once he is missing from it.
    return super.isThere() && GuildProxy.re.members.some(({ baseInfo }) => baseInfo!.playerId === id);
  }

  override listNotificationInterests() {
    return [CmdCode.GuildNominate, CmdCode.GuildKickMember];
  }

  override handleNotification(notification: Notification) {
    // Only a nomination gets a tip; a kick closes the dialog without one.
    if (notification.getName() === CmdCode.GuildNominate) UIHelper.showTips(GuildConst.APPOINT_SUCCESS_TIP);
    this.destroy();
  }

  override onInitUI() {
    const { viewBase, list, btnOut } = this.ui;
    const member = this.getArgs();
    viewBase.setData(friendOf(member.base));
    list.renderHandler = (cell, _, role) => cell.setData(role, member);
    // Each role passes through canGive with the player's own power, so the list may hold fewer
    // than three, or none.
    list.array = [VICE_PRESIDENT, ELITE, MEMBER].filter(role => canGive(GuildProxy.re.powerType, role));
    btnOut.onClick(({ target }) =>
      UIHelper.showConfirmView(GuildConst.OUT_GUILD_TIP, () => {
        // Both steps wait for the confirm callback: a click on the button alone sends nothing.
        BeMgr.it.bindCode(target, CmdCode.GuildKickMember);
        GuildProxy.re.sendGuildKickMemberReqMsg(member.getPlayerId());
      }),
    );
  }
}
