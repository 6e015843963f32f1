// 花笺事件, what happens in the shops

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.LeafEvent, () =>
  openView(async () => (await import('./LeafEventView')).LeafEventView),
);
