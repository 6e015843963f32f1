// 拜访名士, 君山会

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// Leads the Global_Talent way to the city list, whose module loads only when asked for.
GetWayMgr.it.register(eGetWayType.Global_Talent, () =>
  openView(async () => (await import('./GlobalTalentView')).GlobalTalentView),
);
