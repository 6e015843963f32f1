/*
 * Sells the rows of observatoryShopRef for StarCurrency. Like the packs, it just names table,
 * currency and activity type for GoodsMediator, its base, to work with.
 */
import { net } from '@gen/net';
import { ObservatoryShopUI } from '@gen/ui/observatory/ObservatoryShopUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GoodsMediator } from '@/game/view/dynamicActivity/GoodsMediator';

/** What starlight buys. */
export class ObservatoryShop extends GoodsMediator<ObservatoryShopUI> {
  static readonly NAME = 'ObservatoryShop';
  protected readonly table = 'observatoryShopRef';
  protected readonly currency = eCURRENCY_INITIAL_TYPE.StarCurrency;

  init() {
    this.setViewComponent(new ObservatoryShopUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.observatory;
  }
}
