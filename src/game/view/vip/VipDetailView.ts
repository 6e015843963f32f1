/*
 * Shows the player's VIP progress in a strip above the list of level packages, and leads on to
 * privileges, feedback, gifts and recharge. The buttons are wired once in onInitUI, while draw
 * reads the level and the taken packages anew. Both can change under it: a purchase adds to
 * VipProxy's set, a player broadcast may raise the level.
 */
import { CmdCode } from '@gen/net';
import type { VipLevelRef } from '@gen/refs';
import { VipDetailViewUI } from '@gen/ui/vip/VipDetailViewUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { SdkUtils } from '@/data/SdkUtils';
import { bindView } from '@/game/view/common/bindView';
import { claimOrder, claimState } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VipCustomerDialog } from './VipCustomerDialog';
import { VipPrivilegeView } from './VipPrivilegeView';
import { VipProxy } from './VipProxy';
import { vipCustomerCtrl } from './vipCustomerCtrl';

/** The VIP levels with their packages: those to take first, the taken ones last. */
export class VipDetailView extends BaseMediator<VipDetailViewUI> {
  static readonly NAME = 'VipDetailView';
  static readonly fnId = eOpenRefId.vip;

  init() {
    this.setViewComponent(new VipDetailViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.VipBuyGift, CmdCode.PlayerBc];
  }

  override onInitUI() {
    const { viewDiamond, strip, btnCustomer, btnGift, btnRecharge } = this.ui;
    viewDiamond.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    bindView(strip.btnLook, VipPrivilegeView);
    bindView(btnCustomer, VipCustomerDialog);
    RPMgr.setNode(btnCustomer, vipCustomerCtrl.path);
    // Both buttons lead to spending money, so they vanish together where the platform hides
    // recharging.
    for (const [button, way] of [
      [btnGift, eGetWayType.VipChargeGift],
      [btnRecharge, eGetWayType.RECHARGE_DIAMOND],
    ] as const) {
      button.visible = !SdkUtils.hideRecharge;
      button.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
    }
  }

  override draw() {
    // Reached and taken together give the claim state, and that gives the place in the list.
    const orderOf = ({ refId }: VipLevelRef) =>
      claimOrder(claimState(refId <= GlobalData.player.vipLevel, VipProxy.re.isBuyVipPackage(refId)));
    this.ui.strip.draw();
    // toSorted works on a copy, so the array from the ref manager keeps its order; levels of equal
    // rank stay in table order.
    this.ui.list.array = VipProxy.re.getAllShowVipRefs().toSorted((a, b) => orderOf(a) - orderOf(b));
  }
}
