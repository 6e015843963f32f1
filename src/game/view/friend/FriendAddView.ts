/*
 * Has two pages, one for finding players and one for those who have applied. The messages listed
 * as interests cover both, and `draw` fills both at once from FriendProxy, so changing tabs only
 * swaps what is visible. The search and the recommendations are left to FriendAddBox, which
 * depends on `draw` for its refresh.
 */
import { CmdCode } from '@gen/net';
import { FriendAddViewUI } from '@gen/ui/friend/FriendAddViewUI';
import { eOpenRefId } from '@/data/constants';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseTabMediator } from '@/qj/window/BaseTabMediator';
import { FriendListType, FriendProxy } from './FriendProxy';
import { FriendUtil } from './FriendUtil';
import { FriendAnswer } from './friendRules';

/**
 * The index of the second tab; it holds only as long as `addTabItems` adds the applications after
 * the recommendations.
 */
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
      CmdCode.FriendList,
    ];
  }

  override addTabItems() {
    this.tab.addItem('推荐');
    RPMgr.setNode(this.tab.addItem('申请'), FriendUtil.rpAddViewPath());
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnAcceptAll.onClick(({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.FriendApplyOpera);
      FriendProxy.re.sendFriendApplyOpera(FriendAnswer.accept);
    });
    super.onInitUI();
  }

  /**
   * Only recommendations are requested here; the applicants are taken from what FriendProxy
   * already holds.
   */
  override askServer() {
    FriendProxy.re.requestRecommendList();
  }

  override onTabChanged(_page: unknown, index: number) {
    this.ui.addBox.visible = index !== APPLICATIONS;
    this.ui.boxApply.visible = index === APPLICATIONS;
  }

  override draw() {
    const { addBox, listApply, boxNobody, btnAcceptAll } = this.ui;
    const applicants = FriendProxy.re.getList(FriendListType.Apply);
    // Refreshed even while its page is hidden, so it is up to date when the player comes back to
    // it.
    addBox.refresh();
    listApply.array = applicants;
    boxNobody.visible = !applicants.length;
    btnAcceptAll.visible = applicants.length > 0;
  }
}
