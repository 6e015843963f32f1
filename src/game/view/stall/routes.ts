// 摆摊, in this city and among all towns

import { net } from '@gen/net';
import { CommonName, eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { StallAreaRefMgr } from '@/data/ref/StallRefs';
import { joinChat } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { KFStallMgr } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { openStall } from './openStall';
import { StallProxy } from './StallProxy';
import { pitchOf, weekOf } from './stallRules';

GetWayMgr.it.register(eGetWayType.STALL, () => openView(async () => (await import('./StallArenaView')).StallArenaView));
GetWayMgr.it.register(eGetWayType.kfStall, () =>
  openView(async () => (await import('./KFStallStreetView')).KFStallStreetView),
);

/** Once a week, when there is somebody to tell of. */
OffLineUtils.join(eLoginPopup.kfStall, {
  async isDue() {
    const seen = PlayerAppendInfoProxy.re.getJson(CommonName.KFStallWeek, 0);
    if (!OpenMgr.it.checkOpenId(eOpenRefId.kfStall) || seen >= weekOf(TimerUtils.serverTime).start) return false;
    await KFStallProxy.re.sendKFStallRankInfo(net.CmdKfRankType.kfStallLastRank);
    return !!KFStallMgr.it.weekTips?.players.length;
  },
  load: async () => (await import('./KFStallPushView')).KFStallPushView,
});

const canGoTo = (areaId: number) => {
  const area = StallAreaRefMgr.it.getStallAreaRefById(areaId);
  return area ? StallProxy.re.canUnlock(area) : OpenMgr.it.checkOpenId(eOpenRefId.kfStall);
};

/** Somebody of the guild has lost his stall, and the others may take it back. */
joinChat('stallLost', ([stall = '', thief = '', id]) => ({
  title: `${stall}的摊丢了`,
  note: `${thief}坐在那儿数钱`,
  kind: '摆摊',
  worth: '',
  skin: 'icon/convenience-store',
  label: Language.y139,
  // The list of markets says from when on one may go there.
  open: event =>
    canGoTo(pitchOf(Number(id))!.areaId)
      ? openStall(Number(id), thief)
      : GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.STALL, event),
}));
