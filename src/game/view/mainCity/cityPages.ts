import { GlobalData } from '@/data/GlobalData';
import { MainHallView } from '@/game/view/building/MainHallView';
import { MainShopView, streetFunctions } from '@/game/view/building/MainShopView';
import { homeBadge, streetBadge } from '@/game/view/common/badgePath';
import { HomeView, homeFunctions } from '@/game/view/home/HomeView';
import type { SubClass } from '@/qj/window/BaseTabMediator';

export interface Page {
  page: SubClass;
  icon: string;
  label: string;
  /** The badge of its button in the bar. */
  badge?: () => string;
  /** Whether the bar shows it. */
  isShown: () => boolean;
  /** Functions that have their place there. */
  functions?: () => number[];
}

const fromLevel = (level: number) => () => GlobalData.player.level >= level;

/** In the order of `CityPage`. The button `btnClose` of a page leads back to the city, the bar is always there. */
export const CITY_PAGES: Page[] = [
  { page: MainHallView, icon: 'icon/cityscape', label: '城市', isShown: () => false },
  {
    page: MainShopView,
    icon: 'icon/department-store',
    label: '商街',
    badge: streetBadge,
    isShown: fromLevel(6),
    functions: streetFunctions,
  },
  {
    page: HomeView,
    icon: 'icon/house-with-garden',
    label: '家园',
    badge: homeBadge,
    isShown: fromLevel(6),
    functions: homeFunctions,
  },
];
