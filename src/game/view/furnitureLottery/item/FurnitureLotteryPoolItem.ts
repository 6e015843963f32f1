/*
 * Fills one card in the row of rooms from its pool and from whether it is the selected one.
 */
import { FurnitureLotteryPoolItemUI } from '@gen/ui/furnitureLottery/item/FurnitureLotteryPoolItemUI';
import { UserLocalStore } from '@/data/UserLocalStore';
import type { FurnitureTimeRef } from '../FurnitureLotteryVO';

/** One of the rooms from which furniture is drawn. */
export class FurnitureLotteryPoolItem extends FurnitureLotteryPoolItemUI {
  setData({ ActivityId, refId, name, imgBigBg, endTime }: FurnitureTimeRef, isSelected: boolean) {
    this.imgCard.skin = isSelected ? 'card-hot' : 'card';
    this.imgRoom.skin = `ui/furnitureLottery/${imgBigBg}-small.png`;
    this.lbName.text = name;
    this.lbName.color = isSelected ? '#D04A2F' : '#5A3220';
    this.lbTime.setData(endTime);
    // The stored number is compared with the refId: with 1 stored, rooms 2 and 3 are marked as new
    // and room 1 is not. The selected room goes without the mark.
    this.imgNew.visible = !isSelected && UserLocalStore.getFurnitureLottery(ActivityId) < refId;
  }
}
