// 排行榜, who is ahead in the city at any time

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const open = (args?: object) => openView(async () => (await import('./RankMain')).RankMain, args);

GetWayMgr.it.register(eGetWayType.rank, open);
GetWayMgr.it.register(eGetWayType.Mo_Pai, open);
