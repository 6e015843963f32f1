/*
 * Holds the hub's tabs as one ordered table, and derives from it which tabs are shown and under
 * which path a tab keeps its badge. Names, pages and the one explicit `badge` path are evaluated
 * once, when the module loads; `resources` and `isShown` are functions, so they read shops and
 * activities afresh at each call. A tab thus comes or goes with the next call of `hubTabs`, and
 * nothing here notifies its caller of a change.
 */
import { eOpenRefId, eShopId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { BanquetProxy } from '@/game/view/banquet/BanquetProxy';
import { BanquetView } from '@/game/view/banquet/BanquetView';
import { BigFourMain } from '@/game/view/bigFour/BigFourMain';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DreamMainView } from '@/game/view/dream/DreamMainView';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { SpokesmanShowView } from '@/game/view/spokesman/SpokesmanShowView';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import type { SubClass } from '@/qj/window/BaseTabMediator';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';
import { DyRankActivityView2 } from './sub/DyRankActivityView2';

/** A tab of the hub. */
export interface HubTab {
  name: string;
  icon: string;
  page: SubClass;
  /** The function whose badge the tab shows. */
  fnId: number;
  /** What the resource bars show. */
  resources: () => number[];
  /** Id of the help text; 0 for none. */
  help: number;
  /** Its badge, where that is not the one of its function. */
  badge?: string;
  isShown?: () => boolean;
}

const HUB_TABS: HubTab[] = [
  {
    name: Language.p177,
    icon: 'icon/trophy',
    page: DyRankActivityView2,
    fnId: eOpenRefId.dyRankActivity,
    resources: () => [Item.DIAMONDS],
    help: 73,
    isShown: () => MainCityRollingProxy.re.rollingList.length > 0,
  },
  {
    name: Language.p178,
    icon: 'icon/crown',
    page: BanquetView,
    fnId: eOpenRefId.rankActivityBanner,
    badge: dyRankActivityCtrl.getBanquetRpPath(),
    resources: () => [Item.DIAMONDS],
    help: 48,
    // The banquet is asked about second, and only while something rolls; either test failing hides
    // the tab.
    isShown: () => MainCityRollingProxy.re.rollingList.length > 0 && !BanquetProxy.re.isBanquetDisappear(),
  },
  {
    name: Language.zz49,
    icon: 'icon/megaphone',
    page: SpokesmanShowView,
    fnId: eOpenRefId.spokesman,
    resources: () => [Item.DIAMONDS],
    help: eSystemType.spokesman,
    isShown: () => MainCityRollingProxy.re.rollingList.length > 0 && OpenMgr.it.checkOpenId(eOpenRefId.spokesman),
  },
  {
    name: Language.w261,
    icon: 'icon/scroll',
    page: BigFourMain,
    fnId: eOpenRefId.bigFour2,
    resources: () => [Item.BigFour2, Item.BigFour1],
    help: 0,
  },
  {
    name: Language.x91,
    icon: 'icon/dress',
    page: DreamMainView,
    fnId: eOpenRefId.colouredGlaze,
    // The shop with this id must exist: the assertion just quiets the compiler, and a missing
    // entry would throw here.
    resources: () => ShopRefMgr.it.getShopRefById(eShopId.ColouredGlaze)!.consumeResources,
    help: eSystemType.colouredGlaze,
  },
];

/**
 * A tab without `isShown` gives undefined, which `??` turns into true, while a plain false stays
 * false. The result is a new array in the table's order.
 */
export const hubTabs = () => HUB_TABS.filter(({ isShown }) => isShown?.() ?? true);

export const tabPath = ({ badge, fnId }: HubTab) => badge ?? RPPathMgr.prePath(fnId);
