import { ActivityCardUI } from '@gen/ui/dynamicActivity/item/ActivityCardUI';
import type { DynamicActivityVO } from '../DynamicActivityVO';
import { drawActivity } from '../drawActivity';

/** One of the activities that run beside the main one. */
export class ActivityCard extends ActivityCardUI {
  setData(activity: DynamicActivityVO) {
    drawActivity(this, activity, 'card');
    this.lbTime.show(activity, '{0}');
  }
}
