/*
 * Builds the hub by adding one entry after another to a single box. The entries fill themselves in
 * while they are constructed, so the view keeps a reference only to the mall, whose stock comes
 * from the server. askServer requests the diamond shop, and the ShopInfo notification then hands
 * the shop's data to that entry.
 */
import { CmdCode } from '@gen/net';
import { MakeMoneyViewUI } from '@gen/ui/makeMoney/MakeMoneyViewUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId, eShopId } from '@/data/constants';
import { SdkUtils } from '@/data/SdkUtils';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { MakeMoneyActivityItem } from './item/MakeMoneyActivityItem';
import { MakeMoneyIndustryItem } from './item/MakeMoneyIndustryItem';
import { MakeMoneyKSZQItem } from './item/MakeMoneyKSZQItem';
import { MakeMoneySendItem } from './item/MakeMoneySendItem';
import { MakeMoneyTalentItem } from './item/MakeMoneyTalentItem';
import { MakeMoneyZJSDItem } from './item/MakeMoneyZJSDItem';
import { MakeMoneyZMYGItem } from './item/MakeMoneyZMYGItem';
import { MakeMoneyZSSCItem } from './item/MakeMoneyZSSCItem';

const { DIAMONDS, DOLLAR } = eCURRENCY_INITIAL_TYPE;

/** Every way to earn more. */
export class MakeMoneyView extends BaseMediator<MakeMoneyViewUI> {
  static readonly NAME = 'MakeMoneyView';
  static readonly fnId = eOpenRefId.makeMoney;

  /**
   * Stays null when recharge is hidden; both the request and the notification check for that.
   */
  private mall: MakeMoneyZSSCItem | null = null;

  init() {
    this.setViewComponent(new MakeMoneyViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShopInfo];
  }

  override handleNotification() {
    // ShopInfo is the one command listened to, so there is nothing to tell apart. The diamond shop
    // is looked up by its id, whichever shop the message was about.
    this.mall?.update(ShopProxy.re.getShopExchangeVO(eShopId.DiamondShop));
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = false;
    showCurrencies(ui, [DIAMONDS, DOLLAR]);
    ui.boxEntries.addChild(
      new MakeMoneyZMYGItem(),
      new MakeMoneyIndustryItem(),
      new MakeMoneySendItem(),
      new MakeMoneyActivityItem(),
      new MakeMoneyKSZQItem(),
      new MakeMoneyTalentItem(),
    );
    if (GetWayMgr.it.has(eGetWayType.VEHICLE_GARAGE)) ui.boxEntries.addChild(new MakeMoneyZJSDItem());
    if (!SdkUtils.hideRecharge) this.mall = ui.boxEntries.addChild(new MakeMoneyZSSCItem());
  }

  override askServer() {
    // Without the entry, or before the shop is open to the player, nothing is requested; the entry
    // then keeps the stock of 0 it was built with until some ShopInfo arrives.
    if (this.mall && OpenMgr.it.checkOpenId(eOpenRefId.shop)) ShopProxy.re.requestShopInfo(eShopId.DiamondShop);
  }
}
