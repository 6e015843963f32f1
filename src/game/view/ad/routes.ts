// 神明赐福, the blessing for ads

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import sits inside the callback, so the dialog is loaded when somebody asks for it.
GetWayMgr.it.register(eGetWayType.ADGodBless, () =>
  openView(async () => (await import('./ADGodBlessMain')).ADGodBlessMain),
);
