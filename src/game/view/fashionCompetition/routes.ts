// 时装大赛

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import sits inside the callbacks, so the view's module loads when they run, not at
// registration.
GetWayMgr.it.register(eGetWayType.FashionCompetition, () =>
  openView(async () => (await import('./FashionCompetitionView')).FashionCompetitionView),
);
