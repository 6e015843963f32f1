/*
 * Fills one day of the login page from its goal. Taken is asked before ready, in the text as in
 * the card, and a day that is neither reads as to come or as missed.
 */
import { net } from '@gen/net';
import { CyclicityLoginItemUI } from '@gen/ui/cyclicityActivity/item/CyclicityLoginItemUI';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';

const { Achieved, Finished } = net.TaskState;

/** One of the seven days. */
export class CyclicityLoginItem extends CyclicityLoginItemUI {
  setData({ activityId, ref, state }: Goal) {
    // Without a tomorrow, a day that isn't reached yet can't be reached any more.
    const toCome = DynamicActivityProxy.re.goesOnTomorrow(activityId) ? '待登录' : '没来';
    const isTaken = state === Finished;
    const isReady = state === Achieved;
    this.lbDay.text = `第${ref.targetValue}天`;
    this.item.setData(ItemUtils.design2itemList(ref.reward)[0]!);
    this.lbState.text = isTaken ? '领过了' : isReady ? '可以领' : toCome;
    this.imgCard.skin = isTaken ? 'card-off' : isReady ? 'card-hot' : 'card';
    this.imgDone.visible = isTaken;
  }
}
