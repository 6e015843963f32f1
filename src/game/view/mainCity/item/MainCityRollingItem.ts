/*
 * Fills one picture of the carousel with the thumb and the name of an activity, and hands the
 * whole activity to the time label.
 */
import { MainCityRollingItemUI } from '@gen/ui/mainCity/item/MainCityRollingItemUI';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';

/** One activity of the carousel. */
export class MainCityRollingItem extends MainCityRollingItemUI {
  setData(activity: DynamicActivityVO) {
    this.imgPicture.skin = activity.picture('thumb');
    this.lbName.text = activity.activityName;
    this.lbTime.show(activity);
  }
}
