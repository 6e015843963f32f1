import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ActivityRankProxy } from './ActivityRankProxy';

GetWayMgr.it.register(eGetWayType.ActivityRank, () => {
  if (ActivityRankProxy.re.isGoing) return openView(async () => (await import('./ActivityRankMain')).ActivityRankMain);
  UIHelper.showTips(Language.p181);
  return false;
});
