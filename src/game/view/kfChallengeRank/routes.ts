// 跨服冲榜, the races of all towns

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { duringActivity } from '@/game/view/dynamicActivity/activityWay';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { openRace } from './openRace';

const way = eGetWayType.KF_CHALLENGE_RANK;

/** The race with that id, or the one that runs. */
GetWayMgr.it.register(
  way,
  (activityId = '') => {
    const { re } = DynamicActivityProxy;
    return openRace(re.getActivityVOById(activityId) ?? re.shown.find(({ ref }) => ref.way === way)!);
  },
  duringActivity(way),
);
