/*
 * Fills a cell from one logged draw, turning its reward cell into an item and its time into month,
 * day, hour and minute.
 */
import type { net } from '@gen/net';
import { DrawnItemUI } from '@gen/ui/draw/item/DrawnItemUI';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** Something that was drawn, and when. */
export class DrawnItem extends DrawnItemUI {
  setData({ reward, time }: net.CmdDrawn) {
    // The first item of the cell stands for the whole reward.
    const [item] = ItemUtils.design2itemList(reward);
    this.box.setData(item!);
    this.lbName.text = item!.count > 1 ? `${item!.itemName} ×${item!.count}` : item!.itemName;
    this.lbName.color = GameUtil.getOrderColor(item!.order);
    this.lbTime.text = TimerUtils.timeFormat(time, 'MM-dd hh:mm');
  }
}
