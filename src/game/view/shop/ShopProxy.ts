import { CmdCode, type net } from '@gen/net';
import { eShopId } from '@/data/constants';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { isInWardrobe } from '@/game/view/item/askForSecond';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { NetClient } from '@/qj/net/NetClient';
import { ShopExchangeVO } from './ShopExchangeVO';

/** What the shops have on offer, as far as the player has looked. */
export class ShopProxy extends BaseProxy {
  static readonly NAME = 'ShopProxy';
  static get re() {
    return proxy(ShopProxy);
  }

  private readonly shops = new Map<number, ShopExchangeVO>();

  override onRegister() {
    // Each VIP level allows one more refresh.
    EventCenter.ED.on(CmdCode.PlayerBc, this, ({ attr }: net.CmdPlayerBC) => {
      if (attr.some(({ key }) => key === 'vipLevel')) this.dealOClock();
    });
  }

  /** The stocks of the day are full again. */
  override dealOClock() {
    return Promise.all([...this.shops.keys()].map(shopId => this.requestShopInfo(shopId)));
  }

  getShopExchangeVO(shopId: number) {
    return this.shops.get(shopId);
  }

  requestShopInfo(shopId: number) {
    return NetClient.it.ask(CmdCode.ShopInfo, { shopId }, reply => this.hold(reply));
  }

  requestShopPurchaseItem(shopId: number, shopItemRefId: number, count = 1) {
    // What costs more each time waits for its new price; the rest is bought as often as the player says.
    const isRising = !!ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)!.ladder;
    const asked = { shopId, shopItemRefId, count };
    return NetClient.it[isRising ? 'askOnce' : 'ask'](CmdCode.ShopPurchaseItem, asked, reply => {
      const shop = this.shops.get(shopId);
      if (shop) this.shops.set(shopId, shop.with(reply.item));
    });
  }

  requestShopRefresh(shopId: number) {
    return NetClient.it.askOnce(CmdCode.ShopRefresh, { shopId }, reply => this.hold(reply));
  }

  checkWishShopCanBuy() {
    return !!this.getShopExchangeVO(eShopId.WishTreeShop)
      ?.getGoods()
      .some(({ isBuyable, ref }) => isBuyable && !isInWardrobe(ref.item));
  }

  private hold({ shopId, item, refreshInfo }: net.CmdShopInfoRspMsg | net.CmdShopRefreshRspMsg) {
    this.shops.set(shopId, new ShopExchangeVO(item, refreshInfo));
  }
}
