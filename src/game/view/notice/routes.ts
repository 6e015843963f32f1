import { GameConfig } from '@/boot/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { eNoticeKind } from '@/data/NoticeVO';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { NoticeProxy } from './NoticeProxy';

OffLineUtils.join(eLoginPopup.notice, {
  isDue: () => GameConfig.enableNotice && NoticeProxy.re.getNew(eNoticeKind.login).length > 0,
  load: async () => (await import('./NoticeLoginView')).NoticeLoginView,
});

OffLineUtils.join(eLoginPopup.activityNotice, {
  isDue: () => GlobalData.player.activityNoticeSwitch && NoticeProxy.re.getNew(eNoticeKind.game).length > 0,
  load: async () => (await import('./NoticeActivityDialog')).NoticeActivityDialog,
});
