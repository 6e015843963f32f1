import { eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { SoulmateProxy } from './SoulmateProxy';

const all = () => openView(async () => (await import('./SoulmateDialog')).SoulmateDialog);

/** To one of them, or to all while he is none yet. */
const one = (soulmateRefId: number) =>
  SoulmateProxy.re.getInfo(soulmateRefId)
    ? openView(async () => (await import('./SoulmatePlayerMainDialog')).SoulmatePlayerMainDialog, soulmateRefId)
    : all();

GetWayMgr.it.register(Way.Yuan_You_Tian_Ding, all);
GetWayMgr.it.register(Way.FENG_YA_GE, all);
GetWayMgr.it.register(Way.Song_Li, () =>
  one(SoulmateProxy.re.favoriteRefId || SoulmateProxy.re.friends[0]?.soulmateRefId || 0),
);
for (const [i, way] of [Way.SOUL_MATE_GIFT1, Way.SOUL_MATE_GIFT2, Way.SOUL_MATE_GIFT3, Way.SOUL_MATE_GIFT4].entries()) {
  GetWayMgr.it.register(way, () => one(i + 1));
}
