import { CmdCode, type net } from '@gen/net';
import type { VipLevelRef } from '@gen/refs';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { VipModuleChallengeCountRefMgr } from '@/data/ref/VipModuleChallengeCountRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { isFreePackage } from './vipRules';

const RESTORE = 'VipCountRestore';

/** What a VIP level brings: its package, and attempts that refill with time and can be bought. */
export class VipProxy extends BaseProxy {
  static readonly NAME = 'VipProxy';
  static get re() {
    return proxy(VipProxy);
  }

  private readonly counts = new Map<number, net.CmdVipModuleChallengeCount>();
  /** Levels whose packages were taken. */
  private readonly packages = new Set<number>();

  override onRegister() {
    NetClient.it.on(CmdCode.VipModuleChallengeCountBc, this, push => {
      this.hold(push.countInfo!);
      this.sendNotification(CmdCode.VipModuleChallengeCountBc, push);
    });
    NetClient.it.on(CmdCode.VipChargeGiftBc, this, ({ reward }) => showReward(reward));
    EventCenter.ED.on(CmdCode.PlayerBc, this, this.onPlayerBc);
    EventCenter.ED.on(RESTORE, this, this.sendCountList);
    EventCenter.ED.on(CmdCode.ItemBc, this, this.onItemBc);
  }

  override getInitReqFns() {
    return [
      new DailyReqFn(CmdCode.VipModuleChallengeCountList, this.holdList),
      new InitReqFn(CmdCode.VipInfo, this.holdPackages),
    ];
  }

  getAllShowVipRefs() {
    return VipLevelRefMgr.it.getRefs();
  }

  /** Whether the package of that level was taken. */
  isBuyVipPackage(level: number) {
    return this.packages.has(level);
  }

  async takePackage({ refId: vipRefId, price }: VipLevelRef) {
    const reply = await NetClient.it.askOnce(CmdCode.VipBuyGift, { vipRefId, freeGift: isFreePackage(price) }, reply =>
      this.packages.add(reply.vipRefId),
    );
    showReward(reply.reward);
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

  /** Why nothing more is sold today. A higher level is named only where it brings more. */
  getSoldOutTip(itemRefId: number) {
    const { vipLevel } = GlobalData.player;
    const [now, next] = [vipLevel, vipLevel + 1].map(
      level => VipModuleChallengeCountRefMgr.it.getVipModuleChallengeCountRefById(level, itemRefId)?.buyLimit ?? 0,
    );
    return next! > now! ? Language.p121 : Language.m135;
  }

  /** When the next attempt comes back; 0 while all are there. */
  getNextRestoreTime(itemRefId: number) {
    return this.counts.get(itemRefId)?.nextRestoreTime ?? 0;
  }

  /** Buys one attempt. */
  send2402(itemRefId: number) {
    return NetClient.it.askOnce(CmdCode.VipBuyModuleChallengeCount, { itemRefId, count: 1 }, reply =>
      this.hold(reply.countInfo!),
    );
  }

  /** The server refills what is due before it answers. */
  private sendCountList() {
    return NetClient.it.ask(CmdCode.VipModuleChallengeCountList, {}, this.holdList);
  }

  /** From the first attempt that is spent on, they come back. */
  private onItemBc(itemRefIds: number[]) {
    if (itemRefIds.some(id => this.counts.has(id) && !this.getNextRestoreTime(id))) this.sendCountList();
  }

  /** Tells the best of what a new level allows. Attempts may come back to another limit. */
  private onPlayerBc({ attr }: net.CmdPlayerBC) {
    if (!attr.some(({ key }) => key === 'vipLevel')) return;
    const { vipLevel } = GlobalData.player;
    const [best] = VipLevelRefMgr.it.getVipLevelRefById(vipLevel)!.dec.split('<br>');
    UIHelper.showTips(`你升到VIP${vipLevel}了，${best}`);
    this.sendCountList();
  }

  private readonly holdPackages = ({ vipFreeGiftRewards, vipGiftRewards }: net.CmdVipInfoRspMsg) => {
    for (const level of [...vipFreeGiftRewards, ...vipGiftRewards]) this.packages.add(level);
  };

  private readonly holdList = ({ countInfos }: net.CmdVipModuleChallengeCountListRspMsg) => {
    for (const count of countInfos) this.hold(count);
  };

  private hold(count: net.CmdVipModuleChallengeCount) {
    this.counts.set(count.itemRefId, count);
    const { nextRestoreTime } = count;
    if (nextRestoreTime > TimerUtils.serverTime) ExpireTimerProxy.re.add(nextRestoreTime, { name: RESTORE });
  }
}
