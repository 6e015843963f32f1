import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const EXCHANGE = 2;
const load = async () => (await import('./EasyPassView')).EasyPassView;

GetWayMgr.it.register(eGetWayType.Easy_Pass, activityId => openView(load, activityId));
GetWayMgr.it.register(eGetWayType.Easy_Pass_Exchange, () => openView(load, { tabIndex: EXCHANGE }));
