/*
 * Decides which tabs are offered at a given moment, and in what order. A fixed table pairs each
 * function id with an icon and a page class, and some rows add a condition of their own. The table
 * is filtered afresh at each call, so an array got earlier does not follow later changes.
 */
import { eOpenRefId } from '@/data/constants';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DyLimitTimeActivityDialog } from '@/game/view/dyLimitTimeActivity/DyLimitTimeActivityDialog';
import { DyLimitTimeActivityProxy } from '@/game/view/dyLimitTimeActivity/DyLimitTimeActivityProxy';
import { SevenDaySignProxy } from '@/game/view/sevenDaySign/SevenDaySignProxy';
import { SevenDaySignView } from '@/game/view/sevenDaySign/SevenDaySignView';
import { DynamicTreasureProxy } from '@/game/view/treasure/DynamicTreasureProxy';
import { DynamicTreasureView } from '@/game/view/treasure/DynamicTreasureView';
import type { SubClass } from '@/qj/window/BaseTabMediator';
import { WelfareGiftExpressView } from './sub/WelfareGiftExpressView';
import { WelfareMonthSignInView } from './sub/WelfareMonthSignInView';
import { WelfarePushView } from './sub/WelfarePushView';
import { WelfareWeekendView } from './sub/WelfareWeekendView';
import { WelfareProxy } from './WelfareProxy';

export interface WelfareTab {
  fnId: number;
  icon: string;
  page: SubClass;
  /** Besides its function being open. */
  isShown?: () => boolean;
}

const { DynamicTreasure, limitActivity, sevenDaySign, monthSignIn, giftExpress, weekendReward, WeiXinPush } =
  eOpenRefId;
const isRaced = () => !!DyLimitTimeActivityProxy.re.dynamicActivityVo;
/**
 * Divides the two sign-in tabs: while the seven days are not over, monthSignIn is withheld, and
 * afterwards sevenDaySign is. Both conditions never pass together.
 */
const isNew = () => !SevenDaySignProxy.re.isOver;

/** In their order. A page is a line; its badge hangs below that of the welfare, by its function. */
const TABS: WelfareTab[] = [
  {
    fnId: DynamicTreasure,
    icon: 'icon/compass',
    page: DynamicTreasureView,
    // Wrapped in a function so that the proxy is read when the tabs are asked for, not while this
    // module loads.
    isShown: () => DynamicTreasureProxy.re.isShown,
  },
  { fnId: limitActivity, icon: 'icon/hourglass-not-done', page: DyLimitTimeActivityDialog, isShown: isRaced },
  { fnId: sevenDaySign, icon: 'icon/spiral-calendar', page: SevenDaySignView, isShown: isNew },
  { fnId: monthSignIn, icon: 'icon/spiral-calendar', page: WelfareMonthSignInView, isShown: () => !isNew() },
  { fnId: giftExpress, icon: 'icon/delivery-truck', page: WelfareGiftExpressView },
  { fnId: weekendReward, icon: 'icon/ferris-wheel', page: WelfareWeekendView },
  { fnId: WeiXinPush, icon: 'icon/bell', page: WelfarePushView, isShown: () => WelfareProxy.re.canPush },
];

/**
 * The function is checked first, so a closed one never runs its condition. A row without isShown,
 * such as giftExpress, passes by the fallback to true.
 */
export const welfareTabs = () =>
  TABS.filter(({ fnId, isShown }) => OpenMgr.it.checkOpenId(fnId) && (isShown?.() ?? true));
