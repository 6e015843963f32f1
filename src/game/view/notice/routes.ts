// 公告

import { eNOTICE_TYPE } from '@/data/constants';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { NoticeProxy } from './NoticeProxy';

OffLineUtils.join(eLoginPopup.notice, {
  // getNew looks through notices already loaded, so before a load nothing is due.
  isDue: () => GameConfig.enableNotice && NoticeProxy.re.getNew(eNOTICE_TYPE.LOGIN).length > 0,
  load: async () => (await import('./NoticeLoginView')).NoticeLoginView,
  // The others have a pop-up of their own.
  args: eNOTICE_TYPE.LOGIN,
});

OffLineUtils.join(eLoginPopup.activityNotice, {
  // The player's switch must be on as well; the box in the dialog changes it through
  // sendActivityNoticeSwitch.
  isDue: () => GlobalData.player.activityNoticeSwitch && NoticeProxy.re.getNew(eNOTICE_TYPE.GAME).length > 0,
  load: async () => (await import('./NoticeActivityDialog')).NoticeActivityDialog,
});
