/*
 * Draws one day of the sign list in one of three looks: waiting to be claimed, taken, or still to
 * come. The state comes from SevenDaySignProxy at drawing time, and exactly one of imgReady,
 * imgDone and lbWait is visible.
 */
import { net } from '@gen/net';
import type { SevenSignRef } from '@gen/refs';
import { SevenDaySignItemUI } from '@gen/ui/sevenDaySign/item/SevenDaySignItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { SevenDaySignProxy } from '../SevenDaySignProxy';
import { dayName } from '../sevenDays';

const { Achieved, Finished } = net.TaskState;

/** One of the first days, and what it brings. */
export class SevenDaySignItem extends SevenDaySignItemUI {
  setData({ refId, reward }: SevenSignRef) {
    // Takes the first item alone; the reward must yield at least one, since box and lbName use it
    // unchecked.
    const [item] = ItemUtils.design2itemList(reward);
    const state = SevenDaySignProxy.re.getState(refId);
    const isReady = state === Achieved;
    const isDone = state === Finished;
    this.imgCard.skin = isDone ? 'card-off' : isReady ? 'card-hot' : 'card';
    this.lbDay.text = dayName(refId);
    this.lbDay.color = isReady ? '#D04A2F' : isDone ? '#94674A' : '#5A3220';
    this.box.setData(item!);
    this.lbName.text = item!.itemName;
    this.imgReady.visible = isReady;
    this.imgDone.visible = isDone;
    this.lbWait.visible = !isReady && !isDone;
    RPMgr.setIcon(isReady, this.imgCard);
  }
}
