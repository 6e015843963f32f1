import type { net } from '@gen/net';
import { TurnLogItemUI } from '@gen/ui/activityRank/TurnLogItemUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';

/** What a turn of the table brought; a great prize also tells how many turns it took. */
export class TurnLogItem extends TurnLogItemUI {
  setData({ reward, time, nth }: net.ICmdDrawn & { nth: number }) {
    const [item] = ItemUtils.design2itemList(reward!);
    const what = item!.count > 1 ? `${item!.itemName}×${item!.count}` : item!.itemName;
    this.box.setData(item!);
    this.imgCard.skin = nth ? 'card-hot' : 'card';
    this.lbText.text = nth ? `天赐洪福,恭喜您抽奖${nth}次获得${what}` : `恭喜获得${what}`;
    this.lbTime.text = TimerUtils.timeFormat(time!, 'MM-dd hh:mm');
  }
}
