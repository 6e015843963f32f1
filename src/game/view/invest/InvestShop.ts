/*
 * Lists the packages of the reference table in a dialog. The list is set anew on each draw, and
 * purchases, package broadcasts, investment info and product info are the notifications it asks
 * for.
 */
import { CmdCode } from '@gen/net';
import { InvestShopUI } from '@gen/ui/invest/InvestShopUI';
import { InvestPackageRefMgr } from '@/data/ref/InvestRefMgr';
import { GuildMediator } from '@/game/view/guild/GuildMediator';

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

  override draw() {
    this.ui.list.array = InvestPackageRefMgr.it.getRefs();
  }
}
