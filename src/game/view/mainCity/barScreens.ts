import type { UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CITY_PAGES, type Page } from './cityPages';

/** Nobody taps sooner after he sees the city, and with the first screen comes what most of them share. */
const FIRST_MS = 800;
const PAUSE_MS = 2500;

const SCREENS: (() => Promise<unknown>)[] = [
  () => import('@/game/view/talent/TalentInfoView'),
  () => import('@/game/view/mainline/MainlineChapterView'),
  () => import('@/game/view/bag/BagView'),
  () => import('@/game/view/guild/GuildMainView'),
];

/** Its code is there: only its pictures have to come. They stay for a while when the page goes. */
const fetchPictures =
  ({ page: Type }: Page) =>
  async () => {
    const page = new Type();
    try {
      await page.load();
    } finally {
      page.dispose();
    }
  };

/** Loads the screens to which the bar leads, one after another, while the player only looks at the city. */
export function loadBarScreens(city: UIComponent) {
  const pages = CITY_PAGES.filter(({ isShown }) => isShown());
  const rest = [...SCREENS, ...pages.map(fetchPictures)];
  const next = () => {
    if (city.displayed && !ViewMgr.it.sign.isLoading) rest.shift()!().catch(() => {});
    if (rest.length) city.timer.once(PAUSE_MS, next);
  };
  city.timer.onceSeen(() => city.timer.once(FIRST_MS, next));
}
