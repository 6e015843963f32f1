import { GlobalData } from '@/data/GlobalData';
import { UserLocalStore } from '@/data/UserLocalStore';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { advertised } from './advertised';

const TELL_EVERY_MS = 4 * 3_600_000;

/** One activity is enough for whoever comes, and for whoever was only away for a moment. */
const isToldOfOne = () =>
  Math.abs(TimerUtils.serverTime - Number(UserLocalStore.get(UserLocalStore.Activity_Told_Time) || 0)) < TELL_EVERY_MS;

OffLineUtils.join(eLoginPopup.activity, {
  isDue: () => GlobalData.player.activityNoticeSwitch && !isToldOfOne() && !!advertised(),
  load: async () => (await import('./DynamicActivityPopView')).DynamicActivityPopView,
});
