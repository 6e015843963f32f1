/*
 * Decides which tabs the recharge hub has at the moment, in what order, and where their badges
 * hang. Each entry joins a function id and a page with a test of its own, and hubTabs filters the
 * table by both the general opening check and that test. The result depends on running activities,
 * so it is worked out anew on each call.
 */
import { eOpenRefId } from '@/data/constants';
import { SdkUtils } from '@/data/SdkUtils';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DyLimitBuyGiftProxy } from '@/game/view/rechargeActivity/DyLimitBuyGiftProxy';
import { DyOneYuanBuyProxy } from '@/game/view/rechargeActivity/DyOneYuanBuyProxy';
import { DyRechargeActivityProxy } from '@/game/view/rechargeActivity/DyRechargeActivityProxy';
import { dyOneYuanBuyCtrl } from '@/game/view/rechargeActivity/dyOneYuanBuyCtrl';
import { offerPath } from '@/game/view/rechargeActivity/OfferCtrl';
import { DyLimitBuyGiftView } from '@/game/view/rechargeActivity/sub/DyLimitBuyGiftView';
import { DyOneYuanBuyView } from '@/game/view/rechargeActivity/sub/DyOneYuanBuyView';
import { DyRechargeActivityView } from '@/game/view/rechargeActivity/sub/DyRechargeActivityView';
import type { SubClass } from '@/qj/window/BaseTabMediator';
import { DiamondView } from './sub/DiamondView';

/** A tab of the recharge hub. */
export interface HubTab {
  fnId: number;
  page: SubClass;
  isShown: () => boolean;
  /** The path of its badge. */
  badge?: () => string;
}

const { diamondsRecharge, dyLimitBuyGift, dyOneYuanBuy, dyRechargeActivity } = eOpenRefId;

const TABS: HubTab[] = [
  {
    fnId: dyOneYuanBuy,
    page: DyOneYuanBuyView,
    isShown: () => !!DyOneYuanBuyProxy.re.findFirstOpenActivity(),
    // The path belongs to the one open activity, so this may be called just while isShown holds;
    // with nothing open, reading activityId would throw. The other badges use a path for their
    // whole kind and have no such condition.
    badge: () => dyOneYuanBuyCtrl.getRpPath(DyOneYuanBuyProxy.re.findFirstOpenActivity()!.activityId),
  },
  {
    fnId: dyLimitBuyGift,
    page: DyLimitBuyGiftView,
    isShown: () => !!DyLimitBuyGiftProxy.re.findFirstOpenActivity(),
    badge: () => offerPath(dyLimitBuyGift),
  },
  { fnId: diamondsRecharge, page: DiamondView, isShown: () => !SdkUtils.hideRecharge },
  {
    fnId: dyRechargeActivity,
    page: DyRechargeActivityView,
    // hideRecharge takes this tab away together with the diamonds, even while an activity runs.
    isShown: () => !SdkUtils.hideRecharge && !!DyRechargeActivityProxy.re.findFirstOpenActivity(),
    badge: () => offerPath(dyRechargeActivity),
  },
];

/**
 * The opening check comes first, so a locked function's isShown isn't asked.
 */
export const hubTabs = () => TABS.filter(({ fnId, isShown }) => OpenMgr.it.checkOpenId(fnId) && isShown());
