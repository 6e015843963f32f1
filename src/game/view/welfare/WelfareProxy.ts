/*
 * Keeps what the server last said about the month's calendar, the weekend rows, the timed gifts
 * and the offer to call the player. The replies to the requests listed in getInitReqFns run
 * through the hold functions, which replace that state whole, while later claims extend it from
 * their own replies. Views read the fields and getters and ask for changes through the send
 * methods. The egg notice stands apart: it is read from and saved to the server directly, with no
 * copy here.
 */
import { CmdCode, type net } from '@gen/net';
import { TEMP_DATA_KEY } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GlobalTalentGiftRefMgr } from '@/data/ref/GlobalTalentRefs';
import { SdkPlatform } from '@/login/SdkPlatform';
import { BaseProxy, DailyReqFn, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { hoursOf, isHere, type SignType } from './calendarRules';
import { MonthSignInInfoVO } from './MonthSignInInfoVO';

/**
 * isEggNews reads under the same key that noteEggLogin writes, so the two must stay together.
 */
const { WELFARE_RECHARGE_EGG_LOGIN: EGG_LOGIN } = TEMP_DATA_KEY;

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
  /**
   * True until holdPush has the server's answer, so canPush offers nothing before it is known.
   */
  isPushTaken = true;

  override onRegister() {
    // The calendar is asked for first and the push passed on after it. If that request fails, the
    // await throws and nobody is notified.
    NetClient.it.on(CmdCode.MonthSignInAgainBc, this, async push => {
      await this.sendMonthSignInInfo();
      this.sendNotification(CmdCode.MonthSignInAgainBc, push);
    });
    EventCenter.ED.on(CmdCode.GlobalTalentSignForInfo, this, () => {
      const { giftAtDoor } = this;
      if (giftAtDoor) SdkPlatform.instance.notify(giftAtDoor.name, giftAtDoor.words);
    });
  }

  override getInitReqFns(): InitReqFn[] {
    // These are arrow functions held in fields, so they keep their instance when taken off it like
    // this. Plain methods would lose it.
    const { holdMonth, holdWeekend, holdGifts, holdPush } = this;
    return [
      new DailyReqFn(CmdCode.MonthSignInInfo, holdMonth),
      new DailyReqFn(CmdCode.WeekendRewardInfo, holdWeekend),
      new DailyReqFn(CmdCode.GlobalTalentSignForInfo, holdGifts),
      new InitReqFn(CmdCode.WelfarePushInfo, holdPush),
    ];
  }

  /** The gift that can be signed for now. */
  get giftAtDoor() {
    const now = TimerUtils.serverTime;
    const gifts = GlobalTalentGiftRefMgr.it.getAllRefs();
    // Worked out anew at each read. When hours overlap, the first unsigned gift in table order
    // wins.
    return gifts.find(gift => isHere(gift, now) && !this.signForRefIds.includes(gift.refId));
  }

  /** Nobody is asked twice whether he wants to be called. */
  get canPush() {
    return !this.isPushTaken && SdkPlatform.instance.canSubscribe;
  }

  sendMonthSignInInfo() {
    return NetClient.it.ask(CmdCode.MonthSignInInfo, {}, this.holdMonth);
  }

  sendMonthSignIn(type: SignType) {
    // The sign-in's own reply is not used: the whole calendar is fetched again and replaces the
    // old one.
    return NetClient.it.askOnce(CmdCode.MonthSignIn, { type }, async () =>
      this.holdMonth(await NetClient.it.send(CmdCode.MonthSignInInfo)),
    );
  }

  requestWeekendRewardTakeReqMsg(sort: number) {
    return NetClient.it.askOnce(CmdCode.WeekendRewardTake, { sort }, reply => {
      // A new array, because holdWeekend keeps the very array of its message and a push would
      // alter that.
      this.weekendRewardId = [...this.weekendRewardId, reply.sort];
    });
  }

  sendSignFor(signForRefId: number) {
    return NetClient.it.askOnce(CmdCode.GlobalTalentSignFor, { signForRefId }, reply => {
      this.signForRefIds = [...this.signForRefIds, reply.signForRefId];
    });
  }

  sendPushTake() {
    return NetClient.it.askOnce(CmdCode.WelfarePushTake, {}, () => {
      this.isPushTaken = true;
    });
  }

  /** Of each run of the egg machine the player is told once, on whichever phone. */
  async isEggNews(activityId: string) {
    const { playerId } = GlobalData.player;
    const { data } = await NetClient.it.send(CmdCode.PlayerGetTempData, { playerId, dataName: EGG_LOGIN });
    // Nothing saved yet counts as news too, since undefined differs from any id.
    return data?.data !== activityId;
  }

  noteEggLogin(activityId: string) {
    const { playerId } = GlobalData.player;
    return NetClient.it.send(CmdCode.PlayerSaveTempData, { data: { playerId, dataName: EGG_LOGIN, data: activityId } });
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
    const hours = GlobalTalentGiftRefMgr.it.getAllRefs().map(hoursOf);
    // The end second still counts, so a gift leaves one second later. Hours 36000_43199 and
    // 43200_50400 give 36000, 43200 and 50401: the set merges the moment they share.
    for (const seconds of new Set(hours.flatMap(([start, end]) => [start, end + 1]))) {
      const time = midnight + seconds * 1000;
      // Moments of today that have passed get no timer.
      if (time > TimerUtils.serverTime) ExpireTimerProxy.re.add(time, { name: CmdCode.GlobalTalentSignForInfo });
    }
  };

  private readonly holdPush = ({ taken }: net.CmdWelfarePushInfoRspMsg) => {
    this.isPushTaken = taken;
  };
}
