/*
 * Draws one day of the first payment's offer from its table row and its state. Achieved brings the
 * hot card, Finished the done mark, and any other state neither.
 */
import { net } from '@gen/net';
import { DyFirstChargeItemUI } from '@gen/ui/dynamicActivity/dyFirstCharge/item/DyFirstChargeItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { DyFirstChargeVO } from '../DyFirstChargeProxy';

/** One of the days after the first payment. */
export class DyFirstChargeItem extends DyFirstChargeItemUI {
  setData({ day, suitId }: { day: DyFirstChargeVO['days'][number]; suitId?: number }) {
    const { refId, name, words, reward } = day.ref;
    this.lbName.text = `第${refId}天 ${name}`;
    this.lbWords.text = words;
    // The suit stands before the day's own rewards; without a suitId, or with 0, only those are
    // listed.
    this.listReward.array = [...(suitId ? [new ItemVO(suitId)] : []), ...ItemUtils.design2itemList(reward)];
    this.imgCard.skin = day.state === net.TaskState.Achieved ? 'card-hot' : 'win-inner';
    this.imgDone.visible = day.state === net.TaskState.Finished;
  }
}
