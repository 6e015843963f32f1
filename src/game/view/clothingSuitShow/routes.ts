import { eGetWayType } from '@/data/constants';
import { joinLine } from '@/game/view/chat/chatShares';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { visit } from './visit';

GetWayMgr.it.register(eGetWayType.FASHION_SHOW, () =>
  openView(async () => (await import('./ClothingSuitShowView')).ClothingSuitShowView),
);

joinLine('show', ([, , playerId, showRefId]) => visit({ playerId: Number(playerId), showRefId: Number(showRefId) }));
