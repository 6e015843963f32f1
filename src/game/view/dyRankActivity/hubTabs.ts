import { eOpenRefId, eShopId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { BigFourMain } from '@/game/view/bigFour/BigFourMain';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { DreamMainView } from '@/game/view/dream/DreamMainView';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { SpokesmanShowView } from '@/game/view/spokesman/SpokesmanShowView';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import type { SubClass } from '@/qj/window/BaseTabMediator';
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
    resources: () => ShopRefMgr.it.getShopRefById(eShopId.ColouredGlaze)!.consumeResources,
    help: eSystemType.colouredGlaze,
  },
];

export const hubTabs = () => HUB_TABS.filter(({ isShown }) => isShown?.() ?? true);

export const tabPath = ({ fnId }: HubTab) => RPPathMgr.prePath(fnId);
