import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { openRace } from './openRace';

const way = eGetWayType.KF_CHALLENGE_RANK;

/** The race with that id, or the one that runs. */
GetWayMgr.it.register(way, (activityId = '') => {
  const { re } = DynamicActivityProxy;
  const race = re.getActivityVOById(activityId) ?? re.shown.find(({ ref }) => ref.way === way);
  return race ? openRace(race) : UIHelper.showTips('各城都在歇脚，下一场快了');
});
