import { GlobalData } from '@/data/GlobalData';
import { UserLocalStore } from '@/data/UserLocalStore';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { advertised } from './advertised';

/** Once is enough for each. */
const isTold = (activityId: string) => UserLocalStore.get(UserLocalStore.Activity_Told) === activityId;

OffLineUtils.join(eLoginPopup.activity, {
  isDue() {
    const news = advertised();
    return GlobalData.player.activityNoticeSwitch && !!news && !isTold(news.activityId);
  },
  load: async () => (await import('./DynamicActivityPopView')).DynamicActivityPopView,
});
