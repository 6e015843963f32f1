import { eGetWayType, eOpenRefId } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const tab = (data: eOpenRefId) => () =>
  openView(async () => (await import('./RechargeDiamondView')).RechargeDiamondView, { data });

GetWayMgr.it.register(eGetWayType.RECHARGE_DIAMOND, tab(eOpenRefId.diamondsRecharge));
