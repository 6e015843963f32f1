import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';

/** Where the badges of a race hang. */
export const dyRankActivityCtrl = {
  getRPPathListItem: (activityId: string) => activityBadge(DynamicActivityProxy.re.getActivityVOById(activityId)!),
};
