import { CmdCode, type net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';

const RESTORE = 'VipCountRestore';

/** Attempts that refill with time and can be bought, more of them with a higher VIP level. */
export class VipProxy extends BaseProxy {
  static readonly NAME = 'VipProxy';
  static get re() {
    return proxy(VipProxy);
  }

  private readonly counts = new Map<number, net.CmdVipModuleChallengeCount>();

  override onRegister() {
    NetClient.it.on(CmdCode.VipModuleChallengeCountBc, this, push => {
      this.hold(push.countInfo!);
      this.sendNotification(CmdCode.VipModuleChallengeCountBc, push);
    });
    EventCenter.ED.on(RESTORE, this, this.sendCountList);
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItemBc);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.VipModuleChallengeCountList, fn: this.holdList, daily: true };
  }

  override clear() {
    this.counts.clear();
  }

  /** What may still be bought today, and the price of the next one. */
  getModuleLeftBuyCount(itemRefId: number) {
    const row = VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(
      GlobalData.player.vipLevel,
      itemRefId,
    );
    const bought = this.counts.get(itemRefId)?.dailyBuyCount ?? 0;
    const prices = row?.cost.split('#') ?? [''];
    return {
      count: row ? row.buyLimit - bought : 0,
      cost: ItemUtils.design2itemList(prices[bought] ?? prices.at(-1)!),
    };
  }

  /** When the next attempt comes back; 0 while all are there. */
  getNextRestoreTime(itemRefId: number) {
    return this.counts.get(itemRefId)?.nextRestoreTime ?? 0;
  }

  /** Buys one attempt. */
  async send2402(itemRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.VipBuyModuleChallengeCount, { itemRefId, count: 1 });
    this.hold(reply.countInfo!);
    this.sendNotification(CmdCode.VipBuyModuleChallengeCount, reply);
    return reply;
  }

  /** The server refills what is due before it answers. */
  private async sendCountList() {
    this.holdList(await NetClient.it.send(CmdCode.VipModuleChallengeCountList));
    this.sendNotification(CmdCode.VipModuleChallengeCountList);
  }

  /** From the first attempt that is spent on, they come back. */
  private onItemBc(itemRefIds: number[]) {
    if (itemRefIds.some(id => this.counts.has(id) && !this.getNextRestoreTime(id))) this.sendCountList();
  }

  private readonly holdList = ({ countInfos }: net.CmdVipModuleChallengeCountListRspMsg) => {
    for (const count of countInfos) this.hold(count);
  };

  private hold(count: net.CmdVipModuleChallengeCount) {
    const known = this.getNextRestoreTime(count.itemRefId);
    this.counts.set(count.itemRefId, count);
    const { nextRestoreTime } = count;
    if (nextRestoreTime > TimerUtils.serverTime && nextRestoreTime !== known) {
      ExpireTimerProxy.re.add(nextRestoreTime, { name: RESTORE });
    }
  }
}
