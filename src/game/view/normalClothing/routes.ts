// 盛会, the clothing feasts

import { net } from '@gen/net';
import { eGetWayType as Way } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

/**
 * These ways all lead to the same main view; a further way needs an entry here to get there.
 */
const FEASTS = [
  Way.NormalClothing,
  ...[Way.ClothingSpring, Way.ClothingLantern, Way.ClothingHarbour, Way.ClothingMoon],
  ...[Way.ClothingRose, Way.ClothingStarry, Way.ClothingSnow, Way.ClothingNewYear],
  Way.COMMON_CLOTHING_ACTIVITY,
  Way.COMMON_CLOTHING_ACTIVITY_TASK,
  Way.COMMON_CLOTHING_ACTIVITY_PACK,
  Way.CLOTHING_ACTIVITY_MOON_CLOUD,
  Way.CLOTHING_ACTIVITY_MOON_CLOUD_TASK,
  Way.CLOTHING_ACTIVITY_MOON_CLOUD_PACK,
];
/**
 * Imported on call, so registering the ways doesn't itself load the view.
 */
const load = async () => (await import('./NormalClothingMainView')).NormalClothingMainView;

// Runs when the module is evaluated, so importing it is enough.
for (const way of FEASTS) leadToActivity(way, net.CmdEnumActivityType.ClothingActivity, load);
