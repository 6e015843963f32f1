// 织梦阁, what is sold for coloured glaze

import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

/** Who looks for a piece finds it on himself; everybody else goes to the tab of the races. */
GetWayMgr.it.register(eGetWayType.COLOURED_GLAZE, (_args, _event, item) =>
  item
    ? openView(async () => (await import('./ColouredGlazeView')).ColouredGlazeView, item as number)
    : openView(
        async () => (await import('@/game/view/dyRankActivity/DyRankActivityNewView')).DyRankActivityNewView,
        eOpenRefId.colouredGlaze,
      ),
);
