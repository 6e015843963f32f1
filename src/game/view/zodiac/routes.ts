// 生肖守护

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import waits inside the function, so registering doesn't load the screen.
GetWayMgr.it.register(eGetWayType.Zodiac, () =>
  openView(async () => (await import('./ZodiacMainMediator')).ZodiacMainMediator),
);
