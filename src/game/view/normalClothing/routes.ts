import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const FEASTS = [
  eGetWayType.NormalClothing,
  eGetWayType.COMMON_CLOTHING_ACTIVITY,
  eGetWayType.COMMON_CLOTHING_ACTIVITY_TASK,
  eGetWayType.COMMON_CLOTHING_ACTIVITY_PACK,
  eGetWayType.CLOTHING_ACTIVITY_MOON_CLOUD,
  eGetWayType.CLOTHING_ACTIVITY_MOON_CLOUD_TASK,
  eGetWayType.CLOTHING_ACTIVITY_MOON_CLOUD_PACK,
];

for (const way of FEASTS)
  GetWayMgr.it.register(way, activityId =>
    openView(async () => (await import('./NormalClothingMainView')).NormalClothingMainView, activityId),
  );
