import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { FeastProxy } from './FeastProxy';

GetWayMgr.it.register(eGetWayType.Feast, activityId =>
  openView(async () => {
    // What troubles the feast is seen at the first glance.
    const [{ FeastMain }] = await Promise.all([
      import('./FeastMain'),
      FeastProxy.re.info && FeastProxy.re.sendFeastInfo(),
    ]);
    return FeastMain;
  }, activityId),
);
