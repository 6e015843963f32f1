/*
 * Fills one card of the pot list from the pot's row and the player's state, which it reads from
 * `CornucopiaProxy` at each call. Day 0 means not owned: such a card shows the price instead of
 * the progress.
 */
import { PotCardUI } from '@gen/ui/cornucopia/item/PotCardUI';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { CornucopiaProxy } from '../CornucopiaProxy';
import type { PotRef } from '../potRules';

/** One of the pots to choose from. */
export class PotCard extends PotCardUI {
  setData({ refId, name, note, productId }: PotRef, isChosen: boolean) {
    const { re } = CornucopiaProxy;
    const day = re.getDay(refId);
    const days = re.getDays(refId).length;
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.imgPot.skin = `cornucopia/${day && !re.getWaiting(refId) ? 'covered' : 'pot'}-${refId}`;
    this.lbName.text = name;
    this.lbNote.text = note;
    const price = RechargeProxy.re.getRechargeVOByProductId(productId!)?.price ?? '';
    // The day is capped at the number of days: day 9 of 7 still reads 7/7.
    this.lbPrice.text = day ? `第${Math.min(day, days)}/${days}天` : price;
    this.lbPrice.color = day ? '#1EA009' : '#D04A2F';
    RPMgr.setIcon(re.getWaiting(refId) > 0, this);
  }
}
