/*
 * Sells goods for the petals of the feast. `GoodsMediator` does the selling; this class names the
 * table, the currency and the activity, and adds a note.
 */
import { net } from '@gen/net';
import { FeastShopUI } from '@gen/ui/feast/FeastShopUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GoodsMediator } from '@/game/view/dynamicActivity/GoodsMediator';
import { sayingFor } from './feastWords';

/** What petals buy, until the tables are cleared. */
export class FeastShop extends GoodsMediator<FeastShopUI> {
  static readonly NAME = 'FeastShop';
  protected readonly table = 'feastShopRef';
  protected readonly currency = eCURRENCY_INITIAL_TYPE.FeastFlower;

  init() {
    this.setViewComponent(new FeastShopUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.feastActivity;
  }

  override onInitUI() {
    // The base class has its own setup in this method, which would be lost without the call.
    super.onInitUI();
    this.ui.lbNote.text = sayingFor('shop');
  }
}
