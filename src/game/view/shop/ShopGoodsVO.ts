import type { net } from '@gen/net';
import type { ShopItemRef } from '@gen/refs';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ShopItemPriceRefMgr } from './ShopItemPriceRefMgr';

/** One goods of a shop as the player finds it now. */
export class ShopGoodsVO {
  readonly ref: ShopItemRef;

  constructor(readonly state: net.ICmdShopItemVO) {
    this.ref = ShopItemRefMgr.it.getShopItemRefById(state.shopItemRefId)!;
  }

  /** What one purchase gives. */
  get item() {
    const [, itemRefId, count] = this.ref.item.split(',')[0]!.split('_').map(Number);
    return new ItemVO(itemRefId!, count);
  }

  /** What the next purchases cost together. */
  price(count = 1) {
    return ShopItemPriceRefMgr.it.calcBuyShopItemCost(
      this.ref,
      this.state.purchaseTimes,
      count,
      this.state.discount,
    )[0]!;
  }

  get isFree() {
    return this.price().count <= 0;
  }

  get hasLimit() {
    return this.ref.amount > 0;
  }

  /** How often it can still be bought. */
  get left() {
    return this.hasLimit ? Math.max(this.ref.amount - this.state.purchaseTimes, 0) : Number.POSITIVE_INFINITY;
  }

  get isSoldOut() {
    return this.left === 0;
  }

  get isBuyable() {
    return !this.isSoldOut && this.price().isEnough;
  }
}
