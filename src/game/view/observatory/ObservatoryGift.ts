/*
 * Sells the packs of observatoryGiftRef for diamonds. The class supplies the table, the currency
 * and the activity type, and leaves the selling itself to its base, GoodsMediator.
 */
import { net } from '@gen/net';
import { ObservatoryGiftUI } from '@gen/ui/observatory/ObservatoryGiftUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GoodsMediator } from '@/game/view/dynamicActivity/GoodsMediator';

/** Packs with tickets for the hill. */
export class ObservatoryGift extends GoodsMediator<ObservatoryGiftUI> {
  static readonly NAME = 'ObservatoryGift';
  protected readonly table = 'observatoryGiftRef';
  protected readonly currency = eCURRENCY_INITIAL_TYPE.DIAMONDS;

  init() {
    this.setViewComponent(new ObservatoryGiftUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.observatory;
  }
}
