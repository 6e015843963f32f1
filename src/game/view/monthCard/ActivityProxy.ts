/*
 * Keeps the player's month cards by id and answers what they are worth right now. The map is
 * filled by the info answer and by pushes, and the two claim requests patch its entries once they
 * are answered. Dialog, buttons, badges and spoken line all read from here, so a change must reach
 * the map before anyone is told to redraw.
 */
import { CmdCode, type net } from '@gen/net';
import { eMonthCardType, eReceiveStatus } from '@/data/constants';
import { showReward } from '@/game/view/item/showReward';
import { BaseProxy, DailyReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { cardBonus, spared } from './monthCardRules';

/** The month cards, and the lifelong privilege. */
export class ActivityProxy extends BaseProxy {
  static readonly NAME = 'ActivityProxy';
  static get re() {
    return proxy(ActivityProxy);
  }

  private readonly cards = new Map<number, net.CmdMonthlyCardInfo>();

  override onRegister() {
    NetClient.it.on(CmdCode.MonthlyCardBc, this, push => {
      // Stored before the notification goes out, so listeners that read the proxy at once find the
      // new card.
      this.cards.set(push.info!.refId, push.info!);
      this.sendNotification(CmdCode.MonthlyCardBc, push);
      showReward(push.reward);
    });
  }

  override getInitReqFns() {
    return new DailyReqFn(CmdCode.MonthlyCardInfo, this.hold);
  }

  get monthCardList() {
    return [...this.cards.values()];
  }

  getMonthCard(refId: number) {
    return this.cards.get(refId);
  }

  isMonthCardEnable(card: eMonthCardType) {
    // effectTime is when the card ends, not when it starts. A card that is unknown counts as 0 and
    // so as not running.
    return (this.getMonthCard(card)?.effectTime ?? 0) > TimerUtils.serverTime;
  }

  /** What the card for life adds to all shops, in ten-thousandths. */
  get incomeRatio() {
    const { life } = eMonthCardType;
    return this.isMonthCardEnable(life) ? cardBonus(life) : 0;
  }

  canReceive(refId: number) {
    return this.getMonthCard(refId)?.status === eReceiveStatus.canReceive;
  }

  /** Coins that the player needn't pay on the way. */
  getSparedFare(fare: number) {
    const { silver } = eMonthCardType;
    // With a cardBonus of 1000, a fare of 255 gives 25.5, which is rounded to 26.
    return this.isMonthCardEnable(silver) ? spared(silver, fare) : 0;
  }

  /** What the mainline puts by changes with each step. */
  sendMonthlyCardInfo() {
    return NetClient.it.ask(CmdCode.MonthlyCardInfo, {}, this.hold);
  }

  sendMonthlyCardDailyReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.MonthlyCardDailyReward, { refId }, () => {
      // The entry is changed in place, so canReceive turns false without loading the cards again.
      this.cards.get(refId)!.status = eReceiveStatus.received;
    });
  }

  sendMonthlyCardMainlineCulReward(refId: number) {
    return NetClient.it.askOnce(CmdCode.MonthlyCardMainlineCulReward, { refId }, () =>
      Object.assign(this.cards.get(refId)!, { culReward: [], canTakeCulReward: false }),
    );
  }

  /**
   * An arrow function, because it is handed over as a bare callback and still needs this.
   */
  private readonly hold = ({ infos }: net.CmdMonthlyCardInfoRspMsg) => {
    for (const info of infos) this.cards.set(info.refId, info);
  };
}
