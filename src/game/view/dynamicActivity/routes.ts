import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';

/** What any activity may bring is looked for among those that run. */
GetWayMgr.it.register(eGetWayType.Huo_Dong_Tou_Fang, () => {
  if (!MainCityRollingProxy.re.mainActivity) {
    UIHelper.showTips(Language.m195);
    return false;
  }
  return openView(async () => (await import('./ActivityListDialog')).ActivityListDialog);
});
