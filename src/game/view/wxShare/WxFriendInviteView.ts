/*
 * Shows the invited friends and the sharing tasks, and leaves the rules and the invitation to
 * WxShareProxy. It listens for the commands after which friends or tasks may differ, and draw then
 * reads both anew.
 */
import { CmdCode } from '@gen/net';
import { WxFriendInviteViewUI } from '@gen/ui/wxShare/WxFriendInviteViewUI';
import { eOpenRefId } from '@/data/constants';
import { ShareTaskRefMgr } from '@/data/ref/ShareTaskRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { INVITEES_AT_MOST } from './shareRules';
import { WxShareProxy } from './WxShareProxy';

/** Friends who came by an invitation, and the tasks of sharing. */
export class WxFriendInviteView extends BaseMediator<WxFriendInviteViewUI> {
  static readonly NAME = 'WxFriendInviteView';
  static readonly fnId = eOpenRefId.NativeFriendShare;

  init() {
    this.setViewComponent(new WxFriendInviteViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShareInfo, CmdCode.ShareInfoBc, CmdCode.ShareDone, CmdCode.ShareTaskReward];
  }

  override onInitUI() {
    const { btnTips, btnInvite } = this.ui;
    btnTips.visible = true;
    btnTips.onClick(() => WxShareProxy.re.showRule());
    btnInvite.onClick(() => WxShareProxy.re.doFriendShare());
  }

  override draw() {
    const { invitees } = WxShareProxy.re;
    // The row has five places however many friends came: with two invitees, places 2 to 4 get
    // undefined, which stands for an open place. Friends beyond the fifth are not shown.
    GameUtil.setList(
      this.ui.listInvitee,
      Array.from({ length: INVITEES_AT_MOST }, (_, i) => invitees[i]),
    );
    GameUtil.setList(this.ui.list, [...ShareTaskRefMgr.it.getShareTaskRefs()]);
  }
}
