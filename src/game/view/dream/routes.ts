// 云想阁, the pavilion beside the theatre

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The view is imported only when somebody takes this way, so registering costs no screen code.
GetWayMgr.it.register(eGetWayType.YunXiangGe, () =>
  openView(async () => (await import('./DreamMainNewView')).DreamMainNewView),
);
