// all activities: what runs, and news of it

import { eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { advertised } from './advertised';
import { DynamicActivityProxy } from './DynamicActivityProxy';

/** Once is enough for each. */
const isTold = (activityId: string) => UserLocalStore.get(UserLocalStore.Activity_Told) === activityId;

OffLineUtils.join(eLoginPopup.activity, {
  isDue() {
    const news = advertised();
    const wantsNews = GlobalData.player.activityNoticeSwitch && DynamicActivityProxy.re.wantsNews;
    return wantsNews && !!news && !isTold(news.activityId);
  },
  load: async () => (await import('./DynamicActivityPopView')).DynamicActivityPopView,
});

/** What any activity may bring is looked for among those that run. */
GetWayMgr.it.register(
  eGetWayType.Huo_Dong_Tou_Fang,
  () => openView(async () => (await import('./ActivityListDialog')).ActivityListDialog),
  () => (MainCityRollingProxy.re.mainActivity ? '' : Language.m195),
);
