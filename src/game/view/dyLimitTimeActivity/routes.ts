import { eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DyLimitTimeActivityProxy } from './DyLimitTimeActivityProxy';

function open() {
  if (!DyLimitTimeActivityProxy.re.dynamicActivityVo) {
    UIHelper.showTips(Language.p181);
    return false;
  }
  return openView(
    async () => (await import('@/game/view/welfare/WelfareDialog')).WelfareDialog,
    [eOpenRefId.limitActivity],
  );
}

GetWayMgr.it.register(eGetWayType.LIMIT_TIME_ACTIVTY, open);
// What is spent is one of the figures that count there.
GetWayMgr.it.register(eGetWayType.DiamondConsume, open);
