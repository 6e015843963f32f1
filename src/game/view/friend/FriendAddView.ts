import { CmdCode } from '@gen/net';
import { FriendAddViewUI } from '@gen/ui/friend/FriendAddViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { FriendListType, FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';
import { FriendAnswer } from './friendRules';

const APPLICATIONS = 1;

/** Whom to ask, and who has asked. */
export class FriendAddView extends BaseTabMediator<FriendAddViewUI> {
  static readonly NAME = 'FriendAddView';
  static readonly fnId = eOpenRefId.friend;

  init() {
    this.setViewComponent(new FriendAddViewUI());
  }

  override listNotificationInterests() {
    return [
      CmdCode.FriendRecommendList,
      CmdCode.FriendFind,
      CmdCode.FriendApplyOneKey,
      CmdCode.FriendApply,
      CmdCode.FriendApplyBc,
      CmdCode.FriendApplyList,
      CmdCode.FriendApplyOpera,
      CmdCode.FriendBecomeBc,
    ];
  }

  override handleNotification(notification: Notification) {
    const name = notification.getName();
    if (name === CmdCode.FriendApply || name === CmdCode.FriendApplyOneKey) this.confirm(notification.getBody());
    this.draw();
  }

  /** Who had asked the player before is a friend at once, which he has read already. */
  private confirm({ playerId, playerIds = [playerId!] }: { playerId?: number; playerIds?: number[] }) {
    if (!playerIds.every(id => FriendProxy.re.getFriendInfo(id))) UIHelper.showTips(Language.kk24);
  }

  override addTabItems() {
    this.tab.addItem('推荐');
    RPMgr.setNode(this.tab.addItem('申请'), FriendUtil.rpAddViewPath());
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.imgPage, ui.boxTop, ui.addBox, ui.boxApply];
    ui.btnAcceptAll.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.FriendApplyOpera);
      FriendProxy.re.sendFriendApplyOpera(FriendAnswer.accept);
    });
    super.onInitUI();
  }

  override onTabChanged(_page: unknown, index: number) {
    this.ui.addBox.visible = index !== APPLICATIONS;
    this.ui.boxApply.visible = index === APPLICATIONS;
  }

  override draw() {
    const { addBox, listApply, boxNobody, btnAcceptAll } = this.ui;
    const applicants = FriendProxy.re.getList(FriendListType.Apply);
    addBox.refresh();
    listApply.array = applicants;
    boxNobody.visible = !applicants.length;
    btnAcceptAll.visible = applicants.length > 0;
  }
}
