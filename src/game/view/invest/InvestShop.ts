import { CmdCode, type net } from '@gen/net';
import { InvestShopUI } from '@gen/ui/invest/InvestShopUI';
import { InvestPackageRefMgr } from '@/data/ref/InvestRefMgr';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { showReward } from '@/game/view/item/showReward';
import type { Notification } from '@/qj/facade/Notification';

/** Packages for the way to the islands. */
export class InvestShop extends GuildMediator<InvestShopUI> {
  static readonly NAME = 'InvestShop';

  init() {
    this.toDialog();
    this.setViewComponent(new InvestShopUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestPackageBc, CmdCode.InvestBuyPackage, CmdCode.InvestInfo, CmdCode.ProductInfo];
  }

  override handleNotification(notification: Notification) {
    if (notification.getName() === CmdCode.InvestPackageBc)
      showReward(notification.getBody<net.CmdInvestPackageBC>().reward);
    this.draw();
  }

  override draw() {
    this.ui.list.array = InvestPackageRefMgr.it.getRefs();
  }
}
