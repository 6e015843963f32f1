import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const HOME_PAGE = 2;
const goHome = () =>
  openView(async () => (await import('@/game/view/mainCity/MainCityView')).MainCityView, { tabIndex: HOME_PAGE });

GetWayMgr.it.register(eGetWayType.home, goHome);
GetWayMgr.it.register(eGetWayType.HOME, goHome);
