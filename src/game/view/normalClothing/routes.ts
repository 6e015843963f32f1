import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { leadToActivity } from '@/game/view/dynamicActivity/activityWay';

const FEASTS = [
  eGetWayType.NormalClothing,
  eGetWayType.COMMON_CLOTHING_ACTIVITY,
  eGetWayType.COMMON_CLOTHING_ACTIVITY_TASK,
  eGetWayType.COMMON_CLOTHING_ACTIVITY_PACK,
  eGetWayType.CLOTHING_ACTIVITY_MOON_CLOUD,
  eGetWayType.CLOTHING_ACTIVITY_MOON_CLOUD_TASK,
  eGetWayType.CLOTHING_ACTIVITY_MOON_CLOUD_PACK,
];
const load = async () => (await import('./NormalClothingMainView')).NormalClothingMainView;

for (const way of FEASTS) leadToActivity(way, net.CmdEnumActivityType.ClothingActivity, load);
