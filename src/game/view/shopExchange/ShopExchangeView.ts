import { ShopExchangeViewUI } from '@gen/ui/shopExchange/ShopExchangeViewUI';
import { eOpenRefId } from '@/data/constants';
import { ShopView } from '@/game/view/shop/ShopView';

/** The mall: goods for diamonds, for gold, and a shop that never has the same twice. */
export class ShopExchangeView extends ShopView {
  static override readonly NAME = 'ShopExchangeView';
  static readonly fnId = eOpenRefId.shop;

  override init() {
    this.setViewComponent(new ShopExchangeViewUI());
  }
}
