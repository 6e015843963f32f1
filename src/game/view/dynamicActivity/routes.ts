import { GlobalData } from '@/data/GlobalData';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { advertised } from './advertised';

OffLineUtils.join(eLoginPopup.activity, {
  isDue: () => GlobalData.player.activityNoticeSwitch && !!advertised(),
  load: async () => (await import('./DynamicActivityPopView')).DynamicActivityPopView,
});
