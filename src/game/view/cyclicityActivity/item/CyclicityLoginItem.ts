import { net } from '@gen/net';
import { CyclicityLoginItemUI } from '@gen/ui/cyclicityActivity/item/CyclicityLoginItemUI';
import type { Goal } from '@/game/view/dynamicActivity/activityRewards';
import { ItemUtils } from '@/game/view/item/ItemUtils';

const { Achieved, Finished } = net.TaskState;

/** One of the seven days. */
export class CyclicityLoginItem extends CyclicityLoginItemUI {
  setData({ ref, state }: Goal) {
    const isTaken = state === Finished;
    const isReady = state === Achieved;
    this.lbDay.text = `第${ref.targetValue}天`;
    this.item.setData(ItemUtils.design2itemList(ref.reward)[0]!);
    this.lbState.text = isTaken ? '领过了' : isReady ? '可以领' : '待登录';
    this.imgCard.skin = isTaken ? 'card-off' : isReady ? 'card-hot' : 'card';
    this.imgDone.visible = isTaken;
  }
}
