/*
 * Holds the running offers and keeps them current from four sides: the full list on request, the
 * server's push, a purchase and the expiry timer. Taking in an offer also books a LIMIT_GIFT_END
 * for its end time, which comes back to this proxy and removes it. The check requests only report
 * a condition; their answers are not read here.
 */
import { CmdCode, type net } from '@gen/net';
import { NotifyName } from '@/data/NotifyName';
import { GiftTrigger, LimitGiftRefMgr } from '@/data/ref/LimitGiftRefMgr';
import { SdkUtils } from '@/data/SdkUtils';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { LimitGiftVO } from './LimitGiftVO';

/** The gifts that are offered to the player for a while, and what makes the server offer one. */
export class LimitGiftProxy extends BaseProxy {
  static readonly NAME = 'LimitGiftProxy';
  static get re() {
    return proxy(LimitGiftProxy);
  }

  /**
   * Keyed by refId, so an offer made again replaces the earlier one instead of standing beside it.
   */
  private readonly held = new Map<number, LimitGiftVO>();

  override onRegister() {
    NetClient.it.on(CmdCode.LimitGiftBc, this, this.onBC2461);
    EventCenter.ED.on(NotifyName.MAIN_TASK_CLICK, this, this.mainTaskClick);
    EventCenter.ED.on(NotifyName.LIMIT_GIFT_END, this, this.limitGiftEnd);
  }

  /** The one that ends first is first. */
  get gifts() {
    return [...this.held.values()].sort((a, b) => a.endTime - b.endTime);
  }

  /** Something is for sale for a while, where anything is for sale. */
  get isOffering() {
    return this.held.size > 0 && !SdkUtils.hideRecharge;
  }

  setGifts(gifts: readonly net.CmdLimitGiftVO[]) {
    for (const gift of gifts) {
      this.held.set(gift.refId, new LimitGiftVO(gift));
      ExpireTimerProxy.re.add(gift.endTime, { name: NotifyName.LIMIT_GIFT_END, body: gift.refId });
    }
  }

  sendLimitGiftInfoReq() {
    return NetClient.it.ask(CmdCode.LimitGiftInfo, {}, ({ gifts }) => {
      // setGifts only adds or replaces, so without this an offer the server has dropped would
      // stay.
      this.held.clear();
      this.setGifts(gifts);
    });
  }

  sendLimitGiftCheck(refId: number[]) {
    return NetClient.it.send(CmdCode.LimitGiftCheck, { refId });
  }

  sendLimitGiftCheckItemEnoughGiftReq(itemRefId: number) {
    return NetClient.it.send(CmdCode.LimitGiftCheckItemEnoughGift, { itemRefId });
  }

  sendLimitGiftBuy(refId: number) {
    return NetClient.it.askOnce(CmdCode.LimitGiftBuy, { refId }, reply => {
      // Waits for the reply, so a refused purchase leaves the offer in place.
      this.held.delete(refId);
      showReward(reply.rewards);
    });
  }

  private onBC2461({ gift }: net.CmdLimitGiftBC) {
    const { refId, status } = gift!;
    // A push without status brings an offer; one with status says it was taken.
    if (!status) {
      this.setGifts([gift!]);
      return this.sendNotification(CmdCode.LimitGiftBc);
    }
    const taken = this.held.get(refId);
    // An offer that is no longer held shows no reward, so a repeated push does not show it twice.
    if (!taken) return;
    this.held.delete(refId);
    showReward(ItemUtils.design2itemList(taken.limitGiftRef.reward));
    this.sendNotification(NotifyName.LIMIT_GIFT_REMOVE, refId);
  }

  private mainTaskClick(task: number) {
    for (const { refId, custom } of LimitGiftRefMgr.it.getLimitGiftRefs()) {
      // A gift for a main task carries the trigger first and the task second.
      if (custom.length > 1 && custom[0] === GiftTrigger.mainTask && custom[1] === task)
        this.sendLimitGiftCheck([refId]);
    }
  }

  /** A gift that was offered again in the meantime stays. */
  private limitGiftEnd(refId: number) {
    // An earlier end notice may still arrive after the gift was renewed, so the held end time
    // decides. A gift no longer held counts as 0 and passes as ended.
    if ((this.held.get(refId)?.endTime ?? 0) > TimerUtils.serverTime) return;
    this.held.delete(refId);
    this.sendNotification(NotifyName.LIMIT_GIFT_REMOVE, refId);
  }
}
