/*
 * Asks the server for the member list and shows those who can take over the presidency. The rows
 * are filled when GuildMemberList arrives, not when the dialog opens. GuildNominate ends the
 * matter with a tip and closes the dialog.
 */
import { CmdCode } from '@gen/net';
import { GuildChairmanTransferListDialogUI } from '@gen/ui/guild/GuildChairmanTransferListDialogUI';
import { eOpenRefId } from '@/data/constants';
import { fitDialog } from '@/game/view/common/fitDialog';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Notification } from '@/qj/facade/Notification';
import { GuildConst } from './GuildConst';
import { GuildMediator } from './GuildMediator';
import { membersInOrder } from './GuildMemberVO';
import { GuildProxy } from './GuildProxy';

/** Whom the president may hand the keys to. */
export class GuildChairmanTransferListDialog extends GuildMediator<GuildChairmanTransferListDialogUI> {
  static readonly NAME = 'GuildChairmanTransferListDialog';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.toDialog();
    this.setViewComponent(new GuildChairmanTransferListDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildMemberList, CmdCode.GuildNominate];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.GuildMemberList) return this.fill();
    UIHelper.showTips(GuildConst.CHAIR_MAN_TRANSFER_TIP);
    this.destroy();
  }

  override onInitUI() {
    // Hidden until the members have come, so that nobody reads "empty" while the answer is still
    // on its way.
    this.ui.boxEmpty.visible = false;
  }

  override askServer() {
    GuildProxy.re.sendGuildMemberListReqMsg();
  }

  private fill() {
    const { list, boxEmpty } = this.ui;
    // The filter may leave nobody, and then boxEmpty shows. It is set on each fill, so it also
    // disappears again when a later list has rows.
    list.array = membersInOrder().filter(member => member.isCanApposition());
    boxEmpty.visible = !list.array.length;
    fitDialog(this.ui, list);
  }
}
