import { CmdCode, type net } from '@gen/net';
import { TempleLineRefMgr, TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { growthOf, rivalOf, shopRatio } from './templeRules';

const MISSED_DAYS = 3;

/** When a spirit says something. */
export type Moment = 'morning' | 'evening' | 'right' | 'plain' | 'present' | 'missed' | 'levelUp';

/** The five spirits that look after the shops. */
export class TempleProxy extends BaseProxy {
  static readonly NAME = 'TempleProxy';
  static get re() {
    return proxy(TempleProxy);
  }

  private care: Record<number, number> = {};
  private greetedAt = 0;
  /** What was bought for money this week. */
  private bought: number[] = [];

  override onRegister() {
    NetClient.it.on(CmdCode.GodBuyBc, this, push => {
      this.bought = push.bought;
      this.sendNotification(CmdCode.GodBuyBc, push);
      showReward(push.reward);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.TempleInfo, this.hold);
  }

  private readonly hold = ({ spirits, greetedAt, bought }: net.CmdTempleInfoRspMsg) => {
    this.care = Object.fromEntries(spirits.map(({ refId, care }) => [refId, care]));
    this.greetedAt = Number(greetedAt);
    this.bought = bought;
    this.sendNotification(CmdCode.TempleInfo);
  };

  /** Nobody has said good day to them yet. */
  get isWaiting() {
    return this.greetedAt < TimerUtils.zeroPoint(TimerUtils.serverTime);
  }

  get isMissed() {
    const days = (TimerUtils.serverTime - this.greetedAt) / TimerUtils.oneDayMilliseconds;
    return this.greetedAt > 0 && days >= MISSED_DAYS;
  }

  isBought(refId: number) {
    return this.bought.includes(refId);
  }

  getGrowth(refId: number) {
    return growthOf(this.care, refId);
  }

  /** Who has to be treated before this one. */
  getRival(refId: number) {
    return rivalOf(this.care, refId);
  }

  /** What they add to a shop, in ten-thousandths. */
  getIncomeRatio(shopId: number) {
    return this.greetedAt ? shopRatio(this.care, shopId) : 0;
  }

  /** Who sits in a shop; nobody before the player has met them. */
  getKeeper(shopId: number) {
    return this.greetedAt ? TempleRefMgr.it.getKeeper(shopId) : undefined;
  }

  getLine(refId: number, moment: Moment) {
    return TempleLineRefMgr.it.getLine(refId, moment)!.text;
  }

  sendTempleGreet() {
    return NetClient.it.askOnce(CmdCode.TempleGreet, {}, reply => {
      this.greetedAt = Number(reply.greetedAt);
    });
  }

  sendTempleTreat(refId: number) {
    return NetClient.it.askOnce(CmdCode.TempleTreat, { refId }, reply => {
      this.care[refId] = reply.spirit.care;
    });
  }
}
