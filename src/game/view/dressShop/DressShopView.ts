import { CmdCode } from '@gen/net';
import { DressShopView2UI } from '@gen/ui/dress/DressShopView2UI';
import { eOpenRefId } from '@/data/constants';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { DressSearchView } from '@/game/view/dress/DressSearchView';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothesCounter } from './ClothesCounter';

/** A shop of clothes. The player sees them on himself before he buys. It may be opened for a piece that he looks for. */
export class DressShopView extends BaseMediator<DressShopView2UI, [shopId: number, wanted?: number]> {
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
    const [shopId, wanted] = this.getArgs();
    const shop = ShopRefMgr.it.getShopRefById(shopId)!;
    this.fitItemsTopHeight = [ui.boxTop];
    this.setTitle(shop.name);
    showCurrencies(ui, shop.consumeResources);
    this.counter = new ClothesCounter(ui, shopId);
    if (wanted) this.counter.seek(wanted);
    bindView(ui.btnSearch, DressSearchView, () => (refId: number) => this.counter.seek(refId));
  }
}
