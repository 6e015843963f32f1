// 福利

import { net } from '@gen/net';
import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { duringActivity, leadToActivity } from '@/game/view/dynamicActivity/activityWay';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { SevenDaySignProxy } from '@/game/view/sevenDaySign/SevenDaySignProxy';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { DyRechargeEggProxy } from './DyRechargeEggProxy';
import { WelfareProxy } from './WelfareProxy';

/** From then on the city shows the way into the welfare. */
const WELFARE_LEVEL = 7;

/**
 * Gives back a function, so that the dialog is imported only when somebody takes the way. The id
 * in the list tells the dialog which page is meant.
 */
const page =
  (fnId = eOpenRefId.welfare) =>
  () =>
    openView(async () => (await import('./WelfareDialog')).WelfareDialog, [fnId]);

GetWayMgr.it.register(Way.Welfare, page());
GetWayMgr.it.register(Way.SEVEN_DAY_SIGN, page(eOpenRefId.sevenDaySign));
GetWayMgr.it.register(Way.Yue_Qian_Dao, page(eOpenRefId.monthSignIn));
GetWayMgr.it.register(Way.Li_Wu_Shu_Di, page(eOpenRefId.giftExpress));
// This page belongs to an activity, so a third argument ties its way to the activity's type.
GetWayMgr.it.register(
  Way.DynamicTreasure,
  page(eOpenRefId.DynamicTreasure),
  duringActivity(Way.DynamicTreasure, net.CmdEnumActivityType.Treasure),
);
GetWayMgr.it.register(Way.WxSubscribe, page(eOpenRefId.WeiXinPush));
// The egg machine has a view of its own and is not opened as a page of the dialog.
leadToActivity(
  Way.RECHARGE_EGG,
  net.CmdEnumActivityType.rechargeEgg,
  async () => (await import('./WelfareRechargeEggView')).WelfareRechargeEggView,
);

OffLineUtils.join(eLoginPopup.sevenDay, {
  isDue() {
    // The mark is the midnight of the day on which he was told, kept as text. It stops matching
    // when the next day begins, so nobody has to clear it, and a mark that was not set does not
    // match either.
    const isTold = UserLocalStore.get(UserLocalStore.Welfare_Told_Day) === `${TimerUtils.getNowZeroPoint()}`;
    const isReady = GlobalData.player.level >= WELFARE_LEVEL && !!SevenDaySignProxy.re.ready;
    return isReady && !isTold && DynamicActivityProxy.re.wantsNews;
  },
  // The dialog is imported when load is called, so asking isDue does not fetch it.
  load: async () => (await import('./WelfareSevenDayPushDialog')).WelfareSevenDayPushDialog,
});

OffLineUtils.join(eLoginPopup.rechargeEgg, {
  isDue() {
    const id = DyRechargeEggProxy.re.activity?.activityId ?? '';
    const isThere =
      OpenMgr.it.checkOpenId(eOpenRefId.rechargeEgg) && DynamicActivityProxy.re.activityIsOpenAndGoing(id);
    // The news is asked for by the id of the activity, so having seen one run says nothing about
    // another with a different id.
    return isThere && DynamicActivityProxy.re.wantsNews && WelfareProxy.re.isEggNews(id);
  },
  load: async () => (await import('./WelfareRechargeEggLoginView')).WelfareRechargeEggLoginView,
});

OffLineUtils.join(eLoginPopup.weiXinPush, {
  // Unlike the mark of the seven days, this switch carries no date, so it does not lapse at
  // midnight.
  isDue: () =>
    OpenMgr.it.checkOpenId(eOpenRefId.WeiXinPush) &&
    WelfareProxy.re.canPush &&
    !UserLocalStore.isOn(UserLocalStore.Welfare_Push_Told),
  load: async () => (await import('./WelfareWeiXinPushDialog')).WelfareWeiXinPushDialog,
});
