import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';

const page =
  (fnId = eOpenRefId.welfare) =>
  () =>
    openView(async () => (await import('./WelfareDialog')).WelfareDialog, [fnId]);

GetWayMgr.it.register(Way.Welfare, page());
GetWayMgr.it.register(Way.SEVEN_DAY_SIGN, page(eOpenRefId.sevenDaySign));
GetWayMgr.it.register(Way.Yue_Qian_Dao, page(eOpenRefId.monthSignIn));
GetWayMgr.it.register(Way.Li_Wu_Shu_Di, page(eOpenRefId.giftExpress));
