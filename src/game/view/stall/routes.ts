import { net } from '@gen/net';
import { CommonName, eGetWayType, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { KFStallMgr } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { weekOf } from './stallRules';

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
