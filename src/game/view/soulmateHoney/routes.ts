import { eGetWayType as Way } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';

/** To the honey club of one; who is no soulmate yet gives way to the favourite. */
function visit(soulmateRefId: number) {
  const { re } = SoulmateProxy;
  const friends = re.getSoulmateInfos().filter(({ info }) => info);
  const known = [soulmateRefId, re.favoriteRefId, friends[0]?.ref.refId ?? 0].find(id => re.getInfo(id));
  if (known) return openView(async () => (await import('./SoulmateHoneyClubDialog')).SoulmateHoneyClubDialog, known);
  UIHelper.showTips(Language.p495);
  return false;
}

for (const [i, way] of [Way.mihui_MY, Way.mihui_SGMY, Way.mihui_LY, Way.mihui_STH].entries()) {
  GetWayMgr.it.register(way, (soulmateRefId?: number) => visit(soulmateRefId || i + 1));
}
