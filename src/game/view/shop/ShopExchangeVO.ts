import type { net } from '@gen/net';
import { ShopGoodsVO } from './ShopGoodsVO';

/** What a shop has on offer. */
export class ShopExchangeVO {
  constructor(
    private readonly items: net.CmdShopItemVO[],
    /** Only of shops that change their goods. */
    readonly refreshInfo?: net.ICmdShopRefreshInfo | null,
  ) {}

  getItems() {
    return this.items;
  }

  /** The goods in the order of the shelf: what is sold out comes last. */
  getGoods() {
    return this.items
      .map(item => new ShopGoodsVO(item))
      .sort((a, b) => Number(a.isSoldOut) - Number(b.isSoldOut) || a.ref.sort - b.ref.sort);
  }

  getShopItemVOByItemId(itemRefId: number) {
    return this.items.find(item => new ShopGoodsVO(item).item.itemRefId === itemRefId);
  }

  /** The same shop after one of its goods was bought. */
  with(bought: net.CmdShopItemVO) {
    const items = this.items.map(item => (item.shopItemRefId === bought.shopItemRefId ? bought : item));
    return new ShopExchangeVO(items, this.refreshInfo);
  }
}
