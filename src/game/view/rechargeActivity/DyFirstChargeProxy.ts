/*
 * Holds the first-payment offers and answers what the dialog asks of them: the days with their
 * states, the suit, and whether anything is left. The proxy makes one DyFirstChargeVO per activity
 * info, and the VO works out its answers on each read instead of storing them.
 */
import { CmdCode, net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { PaidOffers } from './PaidOffers';
import { PaidOfferVO } from './PaidOfferVO';

const { Finished } = net.TaskState;

export class DyFirstChargeVO extends PaidOfferVO {
  get days() {
    return this.getGoals('firstChargeRef');
  }

  /** Nothing of it is left. */
  get isOver() {
    // An offer without days counts as over too.
    return this.days.every(({ state }) => state === Finished);
  }

  /** The suit for the player's own figure. */
  get suitId() {
    // The order in the table is woman, then man; whoever isn't MALE gets the first.
    const [woman, man] = this.getRefs('firstChargeConfigRef')[0]!.suitIds;
    return GlobalData.player.gender === net.CmdGenderEnum.MALE ? man : woman;
  }
}

/** What the first payment brings, on three days. */
export class DyFirstChargeProxy extends PaidOffers<DyFirstChargeVO> {
  static readonly NAME = 'DyFirstChargeProxy';
  static get re() {
    return proxy(DyFirstChargeProxy);
  }

  protected readonly type = net.CmdEnumActivityType.firstCharge;

  protected make(info: DynamicActivityVO) {
    return new DyFirstChargeVO(info);
  }

  /** Nothing once all of it was claimed. */
  override findFirstOpenActivity() {
    const offer = super.findFirstOpenActivity();
    // A finished offer gives undefined here, with no search for a later one.
    return offer?.isOver ? undefined : offer;
  }

  sendReward(days: number) {
    // The dialog passes the refId of the day's row as days.
    return NetClient.it.sendOnce(CmdCode.FirstChargeDailyReward, { refId: 1, days });
  }
}
