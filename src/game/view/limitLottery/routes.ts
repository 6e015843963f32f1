import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { LimitLotteryProxy } from './LimitLotteryProxy';

GetWayMgr.it.register(eGetWayType.LimitLottery, () => {
  const { activity } = LimitLotteryProxy.re;
  if (!activity || !DynamicActivityProxy.re.activityIsOpenAndGoing(activity.activityId)) {
    UIHelper.showTips(Language.p181);
    return false;
  }
  return openView(async () => (await import('./LimitLotteryTreeView')).LimitLotteryTreeView);
});

GetWayMgr.it.register(eGetWayType.LimitLotteryRing, activityId =>
  openView(async () => (await import('./LimitLotteryView')).LimitLotteryView, activityId),
);
