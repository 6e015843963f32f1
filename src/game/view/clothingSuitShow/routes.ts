// 服饰展

import { eGetWayType, eOpenRefId } from '@/data/constants';
import { joinLine } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { visit } from './visit';

// The view is imported when this way is taken, so its code need not be loaded along with the
// routes.
GetWayMgr.it.register(eGetWayType.FASHION_SHOW, () =>
  openView(async () => (await import('./ClothingSuitShowView')).ClothingSuitShowView),
);

// The first two parts of the line are skipped; the ids arrive as text and visit needs numbers.
joinLine('show', ([, , playerId, showRefId]) => {
  if (OpenMgr.it.checkTipsOpen(eOpenRefId.fashionShow))
    return visit({ playerId: Number(playerId), showRefId: Number(showRefId) });
});
