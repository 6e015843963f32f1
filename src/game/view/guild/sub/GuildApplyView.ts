/*
 * Lists the applicants and lets a leader answer them all at once. When the list arrives the view
 * draws from GuildProxy; when only the count changes it asks the server for the list, whose
 * arrival then brings the drawing. It keeps no applicants of its own.
 */
import { CmdCode, net } from '@gen/net';
import { GuildApplyViewUI } from '@gen/ui/guild/GuildApplyViewUI';
import { eOpenRefId } from '@/data/constants';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Notification } from '@/qj/facade/Notification';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { GuildProxy } from '../GuildProxy';

/** Who waits at the door, for the leaders to answer. */
export class GuildApplyView extends BaseSubMediator<GuildApplyViewUI> {
  static readonly NAME = 'GuildApplyView';
  static readonly fnId = eOpenRefId.guild;

  init() {
    this.setViewComponent(new GuildApplyViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildApplyList, CmdCode.GuildApplyCountBc];
  }

  override handleNotification(notification: Notification) {
    // Whatever isn't the list is taken for the count, which holds while only two codes are
    // listened to; a third would end in askServer too.
    if (notification.getName() === CmdCode.GuildApplyList) this.draw();
    else this.askServer();
  }

  override onInitUI() {
    const { btnAllowAll, btnRejectAll } = this.ui;
    for (const [button, answer] of [
      [btnAllowAll, net.CmdApplyAction.ALLOW_ALL],
      [btnRejectAll, net.CmdApplyAction.REJECT_ALL],
    ] as const) {
      button.onClick(({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.GuildProcessApply);
        // No player id goes along, unlike in GuildApplyItem, since these answers are for
        // everybody.
        GuildProxy.re.sendGuildProcessApplyReqMsg(answer);
      });
    }
  }

  /** Who leads no longer is not told any more. */
  override askServer() {
    if (GuildProxy.re.isLeader) GuildProxy.re.sendGuildApplyListReqMsg();
  }

  override draw() {
    const { list, boxEmpty, btnAllowAll, btnRejectAll } = this.ui;
    const { applicants } = GuildProxy.re;
    list.array = applicants;
    // With nobody waiting the empty box shows and both buttons go, so there is no answering an
    // empty list.
    boxEmpty.visible = !applicants.length;
    btnAllowAll.visible = btnRejectAll.visible = applicants.length > 0;
  }
}
