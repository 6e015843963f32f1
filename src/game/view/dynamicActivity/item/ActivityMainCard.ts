import { ActivityMainCardUI } from '@gen/ui/dynamicActivity/item/ActivityMainCardUI';
import type { DynamicActivityVO } from '../DynamicActivityVO';
import { drawActivity } from '../drawActivity';

/** The activity to play in these days, in its scene. */
export class ActivityMainCard extends ActivityMainCardUI {
  setData(activity: DynamicActivityVO) {
    drawActivity(this, activity, 'wide');
    this.lbTime.show(activity);
    this.lbTime.x = this.lbName.x + this.lbName.width + 24;
  }
}
