/*
 * Ties a clothes counter to a screen and its currency bar. A subclass calls `openShop` with its
 * shop, which builds the counter; from then on shop news and purchases redraw it.
 */
import { CmdCode } from '@gen/net';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { type CurrencyBar, showCurrencies } from '@/game/view/common/showCurrencies';
import type { UIComponent, View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ClothesCounter, type CounterNodes } from './ClothesCounter';

interface ClothesShopUI extends View, CounterNodes, CurrencyBar {
  boxTop: UIComponent;
}

/** A screen around the counter of a shop that sells clothes. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class ClothesShop<UI extends ClothesShopUI, Args = any> extends BaseMediator<UI, Args> {
  protected counter!: ClothesCounter;

  override listNotificationInterests() {
    return [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  /**
   * The counter exists only after `openShop`, so a subclass must call that while it opens, before
   * any news comes in.
   */
  override handleNotification() {
    this.counter.draw();
  }

  protected openShop(shopId: number) {
    const { ui } = this;
    showCurrencies(ui, ShopRefMgr.it.getShopRefById(shopId)!.consumeResources);
    this.counter = new ClothesCounter(ui, shopId);
  }
}
