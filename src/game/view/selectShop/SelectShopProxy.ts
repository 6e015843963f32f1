/*
 * Sends the requests of the basket shop and answers questions about it from what
 * DynamicActivityProxy holds, keeping no state of its own. Picks go out with sendPick and are read
 * back from the player info with getPicks. A purchase comes in as a push, whose reward is shown
 * before the push is passed on as a notification.
 */
import { CmdCode, net } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import type { freshPicks } from './selectShopRules';

/** A shop in which one fills a basket and pays for the basket. */
export class SelectShopProxy extends BaseProxy {
  static readonly NAME = 'SelectShopProxy';
  static get re() {
    return proxy(SelectShopProxy);
  }

  override onRegister() {
    NetClient.it.on(CmdCode.SelectShopBuyBc, this, push => {
      showReward(push.reward);
      this.sendNotification(CmdCode.SelectShopBuyBc, push);
    });
  }

  get isOpen() {
    return DynamicActivityProxy.re.activityIsOpen(net.CmdEnumActivityType.selectShop);
  }

  /** What went into a basket last. */
  getPicks(activityId: string, basketId: number) {
    // Whoever has picked nothing yet may lack the info or the entry; either way the answer is an
    // empty list.
    return DynamicActivityProxy.re.getPlayerInfo<typeof freshPicks>(activityId)?.picks?.[basketId] ?? [];
  }

  sendPick(activityId: string, basketId: number, goodsIds: number[]) {
    return NetClient.it.sendOnce(CmdCode.SelectShopPick, { activityId, basketId, goodsIds });
  }

  /** The basket that costs nothing. */
  sendTake(activityId: string, basketId: number) {
    return NetClient.it.sendOnce(CmdCode.SelectShopTake, { activityId, basketId });
  }
}
