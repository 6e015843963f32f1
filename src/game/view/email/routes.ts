// 邮件

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

// The import runs inside the callback, so registering the way does not load the view.
GetWayMgr.it.register(eGetWayType.Email, () => openView(async () => (await import('./EmailView')).EmailView));
