/*
 * Shows the invitations received and the player's friends under two tabs. Each draw fills both
 * lists from their proxies; the selected tab decides which one is visible and what the empty box
 * says.
 */
import { CmdCode } from '@gen/net';
import { ApplyDialogUI } from '@gen/ui/investment/ApplyDialogUI';
import { Language } from '@/data/Language';
import { FriendProxy } from '@/game/view/friend/FriendProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { InvestmentProxy } from './InvestmentProxy';

/**
 * The index of the second tab, so it has to follow the order of the labels set in onInitUI.
 */
const FRIENDS = 1;

/** Who asks the player for a listing together, and whom he could ask. */
export class ApplyDialog extends BaseMediator<ApplyDialogUI> {
  static readonly NAME = 'ApplyDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ApplyDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestmentPersonalInvited, CmdCode.InvestmentListingTogether, CmdCode.FriendList];
  }

  override onInitUI() {
    const { tab } = this.ui;
    tab.labels = '合作申请,邀请好友';
    tab.selectedIndex = 0;
    tab.onSelect = () => this.draw();
  }

  override draw() {
    const { ui } = this;
    const isFriends = ui.tab.selectedIndex === FRIENDS;
    const asking = InvestmentProxy.re.getInvitedsInfoVOs();
    const friends = FriendProxy.re.getFriendList();
    ui.listApply.visible = !isFriends;
    ui.listFriends.visible = isFriends;
    ui.listApply.array = asking;
    ui.listFriends.array = friends;
    // The mark on the first tab depends on the invitations alone, so it also shows while the
    // friends are open.
    RPMgr.setIcon(asking.length > 0, ui.tab.items[0]!);
    // Only the visible list counts: with no invitations and 5 friends, the box shows on the first
    // tab and not on the second.
    ui.boxEmpty.visible = !(isFriends ? friends : asking).length;
    ui.boxEmpty.lbEmpty.text = isFriends ? '没有好友哦!' : Language.w74;
    ui.boxEmpty.lbEmptyHint.text = isFriends ? '城里热闹，去认识几位吧' : '好友做出东西来，会来找你的';
  }
}
