/*
 * Shows the shelves of the sale as tabs above one list of goods, and dresses the figure from what
 * lies there. Opening fills the tabs, picks the one that sells the item given as argument and
 * marks the sale as seen. Choosing a tab scrolls the list to the top, chooses a suit and draws
 * again. The goods are read from the proxy at each draw, so the screen keeps no copy of its own.
 */
import { CmdCode, net } from '@gen/net';
import { DressSaleViewUI } from '@gen/ui/dynamicActivity/dressSale/DressSaleViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { FeastMediator } from '@/game/view/dynamicActivity/FeastMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { DressSaleProxy } from './DressSaleProxy';
import { RPDressSaleCtrl } from './dressSaleCtrl';

/**
 * The sale of clothes. Somebody wears a suit of the collection that is on the shelf. It may be opened for an item that
 * the player looks for.
 */
export class DressSaleView extends FeastMediator<DressSaleViewUI, number | undefined> {
  static readonly NAME = 'DressSaleView';
  static readonly fnId = eOpenRefId.DressSale;
  protected override readonly goneText = '特卖已经收摊啦';

  init() {
    this.setViewComponent(new DressSaleViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.GarmentShop;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { tab, viewRes } = this.ui;
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DressSaleCost;
    this.ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.dressSale;
    const tabs = DressSaleProxy.re.getTabRefs();
    for (const { name } of tabs) tab.addItem(name);
    tab.onSelect = () => this.enter();
    const sells = (goods: { reward: string }) => itemOf(goods) === this.getArgs();
    // With no item given, or one that no shelf sells, findIndex yields -1 and the first tab is
    // taken.
    tab.selectedIndex = Math.max(
      tabs.findIndex(({ refId }) => DressSaleProxy.re.getShopRefs(refId).some(sells)),
      0,
    );
    RPDressSaleCtrl.see(this.getActivityId());
  }

  private enter() {
    this.ui.list.scrollPosition = 0;
    // Who sells vouchers wears something of the first shelf.
    const shelves = [...this.goods, ...DressSaleProxy.re.getShopRefs(DressSaleProxy.re.getTabRefs()[0]!.refId)];
    // The goods of the open tab come first, so their suit wins; goods without a suit are skipped.
    this.drawFeast(shelves.map(suitOf).find(Boolean));
    this.draw();
  }

  private get goods() {
    const tab = DressSaleProxy.re.getTabRefs()[this.ui.tab.selectedIndex];
    return tab ? DressSaleProxy.re.getShopRefs(tab.refId) : [];
  }

  override draw() {
    this.ui.list.array = this.goods;
    for (const [i, { refId }] of DressSaleProxy.re.getTabRefs().entries()) {
      const hasGift = DressSaleProxy.re.getShopRefs(refId).some(one => !one.cost && DressSaleProxy.re.getLeft(one));
      // Tab items are matched by index, so this loop must follow the order in which onInitUI added
      // them.
      RPMgr.setIcon(hasGift, this.ui.tab.items[i]!);
    }
  }
}

/**
 * Only the first item of a reward counts, and there must be one.
 */
const itemOf = ({ reward }: { reward: string }) => ItemUtils.design2itemList(reward)[0]!.itemRefId;
const suitOf = (goods: { reward: string }) => ClothingRefMgr.it.getClothingRefById(itemOf(goods))?.suitRefId;
