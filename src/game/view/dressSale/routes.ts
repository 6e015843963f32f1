import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

GetWayMgr.it.register(eGetWayType.DressSale, (_args, _event, item) =>
  openView(async () => (await import('./DressSaleView')).DressSaleView, item as number | undefined),
);
