import type { ActiveRewardRef } from '@gen/refs';
import { TaskGiftBarUI } from '@gen/ui/task/item/TaskGiftBarUI';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { type PointKind, pointsOf } from '../points';
import { TaskProxy } from '../TaskProxy';

/** So many gifts are in sight. */
const SHOWN = 5;
const needOf = (gift?: ActiveRewardRef) => (gift ? ItemUtils.design2itemList(gift.needActive)[0]!.count : 0);

/** The way to the next gifts for points. */
export class TaskGiftBar extends TaskGiftBarUI {
  setData(type: PointKind) {
    const gifts = ActiveRewardRefMgr.it.getActiveRewardRefs(type);
    const next = gifts.findIndex(gift => !TaskProxy.re.isGiftTaken(gift));
    const first = Math.floor((next < 0 ? gifts.length - 1 : next) / SHOWN) * SHOWN;
    const shown = gifts.slice(first, first + SHOWN);
    this.listGift.array = shown;
    const points = ItemUtils.getResItemNum(pointsOf(type));
    const passed = shown.map((gift, i) => {
      const before = needOf(gifts[first + i - 1]);
      return Math.min(Math.max((points - before) / (needOf(gift) - before), 0), 1);
    });
    const gone = passed.reduce((sum, part) => sum + part, 0);
    const { width } = this.pbPoints;
    // The gifts stand at even distances, whatever they need; behind the last one the bar ends.
    this.pbPoints.value = gone === shown.length ? 1 : (gone * this.listGift.width) / SHOWN / width;
  }
}
