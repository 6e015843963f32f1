/*
 * Keeps today's sticks by question and passes on what the server says about them. Sticks arrive
 * from the daily request, from a draw and from a push, and all three go through hold, so the views
 * and the badge read one state.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { BlessRefMgr, BlessStickRefMgr } from '@/data/ref/BlessRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { QUESTIONS } from './blessQuestions';

/** What the fortune sticks said today, and how often their blessings still help. */
export class BlessLotteryProxy extends BaseProxy {
  static readonly NAME = 'BlessLotteryProxy';
  static get re() {
    return proxy(BlessLotteryProxy);
  }

  /**
   * Keyed by question, so a newer stick for the same question replaces the older one.
   */
  private sticks = new Map<number, net.ICmdBlessLotteryStick>();

  override onRegister() {
    NetClient.it.on(CmdCode.BlessLotteryBc, this, push => {
      // Held before the notification goes out, so that listeners who call getStick already find
      // the new count.
      this.hold(push.stick!);
      this.sendNotification(CmdCode.BlessLotteryBc, push);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.BlessLotteryInfo, ({ stick }) => {
      // Yesterday's sticks must go first, or their questions would still count as answered.
      this.sticks.clear();
      for (const one of stick) this.hold(one);
      this.sendNotification(CmdCode.BlessLotteryInfo);
    });
  }

  get isOpen() {
    return FuncOpenProxy.re.isOpen(eOpenRefId.blessLottery);
  }

  /** Questions that wait for today's answer. */
  get left() {
    // With three questions and one stick held, 2 are left.
    return QUESTIONS.length - this.sticks.size;
  }

  /** Today's stick for a question, with its blessing; nothing before it is drawn. */
  getStick(question: number) {
    const stick = this.sticks.get(question);
    if (!stick) return;
    const ref = BlessStickRefMgr.it.getStickRefById(stick.stickRefId)!;
    return { ref, bless: BlessRefMgr.it.getBlessRefById(ref.blessRefId)!, left: stick.left };
  }

  /**
   * The stick is taken from the reply.
   */
  sendDraw(question: number) {
    return NetClient.it.askOnce(CmdCode.BlessLotteryDraw, { question }, reply => this.hold(reply.stick!));
  }

  private hold(stick: net.ICmdBlessLotteryStick) {
    this.sticks.set(stick.question, stick);
  }
}
