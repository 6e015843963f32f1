/*
 * Turns a row of the sale into an offer for the common cell, which is given the way to buy it.
 */
import { CmdCode } from '@gen/net';
import { IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import { OfferCell } from '@/game/view/dynamicActivity/item/OfferCell';
import { DressSaleProxy, type DressSaleShopRef } from '../DressSaleProxy';

/** Something of the sale. */
export class DressSaleItem extends OfferCell {
  setData(goods: DressSaleShopRef) {
    const { re } = DressSaleProxy;
    // The row is spread first, so the fields named after it win.
    this.draw({
      ...goods,
      left: re.getLeft(goods),
      limitType: IN_ALL,
      code: CmdCode.DressSaleBuy,
      buy: count => re.sendBuy(goods.refId, count),
    });
  }
}
