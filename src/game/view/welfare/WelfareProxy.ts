import { CmdCode, type net } from '@gen/net';
import { GlobalTalentGiftRefMgr } from '@/data/ref/GlobalTalentRefs';
import { BaseProxy, type InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { hoursOf, isHere, type SignType } from './calendarRules';
import { MonthSignInInfoVO } from './MonthSignInInfoVO';

/** What is given to whoever comes back: by the calendar, by the clock, at weekends. */
export class WelfareProxy extends BaseProxy {
  static readonly NAME = 'WelfareProxy';
  static get re() {
    return proxy(WelfareProxy);
  }

  monthSignInInfoVO?: MonthSignInInfoVO;
  /** Rows taken on this weekend, by their sort. */
  weekendRewardId: number[] = [];
  /** Gifts signed for today. */
  signForRefIds: number[] = [];
  isPushTaken = true;

  override onRegister() {
    NetClient.it.on(CmdCode.MonthSignInAgainBc, this, async push => {
      await this.sendMonthSignInInfo();
      this.sendNotification(CmdCode.MonthSignInAgainBc, push);
    });
  }

  override getInitReqFns(): InitReqFn[] {
    const { holdMonth, holdWeekend, holdGifts, holdPush } = this;
    return [
      { cmdCode: CmdCode.MonthSignInInfo, fn: holdMonth, daily: true },
      { cmdCode: CmdCode.WeekendRewardInfo, fn: holdWeekend, daily: true },
      { cmdCode: CmdCode.GlobalTalentSignForInfo, fn: holdGifts, daily: true },
      { cmdCode: CmdCode.WelfarePushInfo, fn: holdPush },
    ];
  }

  override clear() {
    this.monthSignInInfoVO = undefined;
    this.weekendRewardId = [];
    this.signForRefIds = [];
    this.isPushTaken = true;
  }

  /** The gift that can be signed for now. */
  get giftAtDoor() {
    const now = TimerUtils.serverTime;
    const gifts = GlobalTalentGiftRefMgr.it.getAllRefs();
    return gifts.find(gift => isHere(gift, now) && !this.signForRefIds.includes(gift.refId));
  }

  async sendMonthSignInInfo() {
    const reply = await NetClient.it.send(CmdCode.MonthSignInInfo);
    this.holdMonth(reply);
    this.sendNotification(CmdCode.MonthSignInInfo, reply);
  }

  async sendMonthSignIn(type: SignType) {
    const reply = await NetClient.it.sendOnce(CmdCode.MonthSignIn, { type });
    this.holdMonth(await NetClient.it.send(CmdCode.MonthSignInInfo));
    this.sendNotification(CmdCode.MonthSignIn, reply);
    return reply;
  }

  async requestWeekendRewardTakeReqMsg(sort: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.WeekendRewardTake, { sort });
    this.weekendRewardId = [...this.weekendRewardId, reply.sort];
    this.sendNotification(CmdCode.WeekendRewardTake, reply);
    return reply;
  }

  async sendSignFor(signForRefId: number) {
    const reply = await NetClient.it.sendOnce(CmdCode.GlobalTalentSignFor, { signForRefId });
    this.signForRefIds = [...this.signForRefIds, reply.signForRefId];
    this.sendNotification(CmdCode.GlobalTalentSignFor, reply);
    return reply;
  }

  async sendPushTake() {
    const reply = await NetClient.it.sendOnce(CmdCode.WelfarePushTake);
    this.isPushTaken = true;
    this.sendNotification(CmdCode.WelfarePushTake, reply);
    return reply;
  }

  private readonly holdMonth = (reply: net.CmdMonthSignInInfoRspMsg) => {
    this.monthSignInInfoVO = new MonthSignInInfoVO(reply);
  };

  private readonly holdWeekend = ({ sorts }: net.CmdWeekendRewardInfoRspMsg) => {
    this.weekendRewardId = sorts;
  };

  /** Gifts come and go by the clock: whoever shows them hears of it. */
  private readonly holdGifts = ({ signForRefIds }: net.CmdGlobalTalentSignForInfoRspMsg) => {
    this.signForRefIds = signForRefIds;
    const midnight = TimerUtils.getNowZeroPoint();
    for (const [start, end] of GlobalTalentGiftRefMgr.it.getAllRefs().map(hoursOf)) {
      for (const time of [midnight + start * 1000, midnight + (end + 1) * 1000]) {
        if (time > TimerUtils.serverTime) ExpireTimerProxy.re.add(time, { name: CmdCode.GlobalTalentSignForInfo });
      }
    }
  };

  private readonly holdPush = ({ taken }: net.CmdWelfarePushInfoRspMsg) => {
    this.isPushTaken = taken;
  };
}
