// 蜜会

import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { HONEY_CLUBS } from './honeyClubs';

/** To the honey club of one; who is no soulmate yet gives way to the favourite. */
function visit(soulmateRefId: number) {
  const { re } = SoulmateProxy;
  const friends = re.getSoulmateInfos().filter(({ info }) => info);
  // The first id with an info wins: the soulmate asked for, then the favourite, then the first of
  // `friends`. If 4 is asked for without info and the favourite 2 has one, 2 is visited.
  const known = [soulmateRefId, re.favoriteRefId, friends[0]?.ref.refId ?? 0].find(id => re.getInfo(id));
  if (known) return openView(async () => (await import('./SoulmateHoneyClubDialog')).SoulmateHoneyClubDialog, known);
  UIHelper.showTips(Language.p495);
  return false;
}

for (const [i, way] of HONEY_CLUBS.entries()) {
  // Without an id the way's place decides: index 0 leads to soulmate 1. An id of 0 counts as none.
  GetWayMgr.it.register(way, (soulmateRefId?: number) => visit(soulmateRefId || i + 1));
}
