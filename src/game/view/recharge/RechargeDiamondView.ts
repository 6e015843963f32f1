/*
 * Builds the shop window from the tabs that `hubTabs` offers, one for each function. The position
 * in `this.tabs` is what binds everything: tab items are added in that order, the wanted function
 * is turned into such an index, and a tab change finds its entry by it. Opening and reopening both
 * choose the tab through `wantedTab`, and each change of tab sets the title and requests the
 * products.
 */
import { CmdCode } from '@gen/net';
import { RechargeDiamondViewUI } from '@gen/ui/recharge/RechargeDiamondViewUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { isEvening } from '@/data/isEvening';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { HubMediator } from '@/game/view/common/HubMediator';
import { DyFirstChargeProxy } from '@/game/view/rechargeActivity/DyFirstChargeProxy';
import { offerPath } from '@/game/view/rechargeActivity/OfferCtrl';
import { SdkPlatform } from '@/login/SdkPlatform';
import { beginSeen } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { type HubTab, hubTabs } from './hubTabs';
import { RechargeProxy } from './RechargeProxy';

/** Where diamonds and paid offers are sold. `data` is the function whose tab the player wants to see. */
export class RechargeDiamondView extends HubMediator<RechargeDiamondViewUI, HubTab, { data?: eOpenRefId } | undefined> {
  static readonly NAME = 'RechargeDiamondView';

  init() {
    this.setViewComponent(new RechargeDiamondViewUI());
  }

  protected findTabs() {
    return hubTabs();
  }

  override addTabItems() {
    // Items must be added in the order of `this.tabs`, without skipping any, because later code
    // uses the tab's index on that array.
    for (const { fnId, badge } of this.tabs) {
      const item = this.tab.addItem(nameOf(fnId));
      item.name = `tabFuncId${fnId}`;
      if (badge) RPMgr.setNode(item, badge());
    }
  }

  protected override wantedTab() {
    // Without arguments, or for a function that has no tab at present, -1 becomes 0 and the first
    // tab is taken.
    return Math.max(
      this.tabs.findIndex(({ fnId }) => fnId === this.getArgs()?.data),
      0,
    );
  }

  override onInitUI() {
    const { boxTop, btnTips, viewDiamond, imgHouse, btnFirst } = this.ui;
    this.fitItemsTopHeight = [boxTop];
    btnTips.visible = false;
    viewDiamond.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    imgHouse.skin = `ui/recharge/house-${isEvening() ? 'night' : 'dawn'}.png`;
    btnFirst.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.DyFirstRecharge, event));
    RPMgr.setNode(btnFirst, offerPath(eOpenRefId.dyFirstCharge));
    super.onInitUI();
    beginSeen(() => SdkPlatform.instance.sendMessageToPlatform({ type: 'ENTER_PAYMENT' }, () => {}));
  }

  override listNotificationInterests() {
    // Adds to the inherited list instead of replacing it, so the messages the hub itself waits for
    // still arrive.
    return [...super.listNotificationInterests(), CmdCode.PlayerDynamicInfoChangeBc];
  }

  override draw() {
    super.draw();
    // The first-purchase button needs three things together: its route is open, recharging is not
    // hidden, and an activity is still open. It is worked out on each draw, so it can vanish while
    // the window stands.
    const isOpen = GetWayMgr.it.isOpen(eGetWayType.DyFirstRecharge) && !SdkUtils.hideRecharge;
    this.ui.btnFirst.visible = isOpen && !!DyFirstChargeProxy.re.findFirstOpenActivity();
  }

  override onReopen() {
    // An open window does not run `onInitUI` again here, so the tab asked for by the new arguments
    // has to be selected separately.
    this.tab.selectedIndex = this.wantedTab();
  }

  override onTabChanged(_page: BaseSubMediator | undefined, index: number) {
    const tab = this.tabs[index];
    // A store that looks at the game may find nothing here.
    if (tab) this.setTitle(nameOf(tab.fnId));
    RechargeProxy.re.requestRechargeProducts();
  }
}

/**
 * Defined below the class that uses it, which works because it is called only once a window runs,
 * after the module has loaded. Each tab's function must have an entry in the table, or reading the
 * name throws.
 */
const nameOf = (fnId: number) => FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)!.name;
