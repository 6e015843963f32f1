import { CmdCode } from '@gen/net';
import { DressShopView2UI } from '@gen/ui/dress/DressShopView2UI';
import { eOpenRefId } from '@/data/constants';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { DressSearchView } from '@/game/view/dress/DressSearchView';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothesCounter } from './ClothesCounter';

/** A shop of clothes. The player sees them on himself before he buys. It is opened with the id of the shop. */
export class DressShopView extends BaseMediator<DressShopView2UI, number> {
  static readonly NAME = 'DressShopView2';
  static readonly fnId = eOpenRefId.dressShop;

  private counter!: ClothesCounter;

  init() {
    this.setViewComponent(new DressShopView2UI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  override handleNotification() {
    this.counter.draw();
  }

  override onInitUI() {
    const { ui } = this;
    const shop = ShopRefMgr.it.getShopRefById(this.getArgs())!;
    this.fitItemsTopHeight = [ui.boxTop];
    this.setTitle(shop.name);
    showCurrencies(ui, shop.consumeResources);
    bindView(ui.btnSearch, DressSearchView);
    this.counter = new ClothesCounter(ui, shop.id);
  }
}
