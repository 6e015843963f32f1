// 家园

import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { CityPage } from '@/game/view/mainCity/CityPage';

/**
 * The view is imported only when somebody goes there, which keeps this registration light.
 */
const goHome = () =>
  openView(async () => (await import('@/game/view/mainCity/MainCityView')).MainCityView, { tabIndex: CityPage.home });

// Both keys lead to the same page.
GetWayMgr.it.register(eGetWayType.home, goHome);
GetWayMgr.it.register(eGetWayType.HOME, goHome);
