import type { UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';

const PAUSE_MS = 2500;

const SCREENS: (() => Promise<unknown>)[] = [
  () => import('@/game/view/talent/TalentInfoView'),
  () => import('@/game/view/mainline/MainlineChapterView'),
  () => import('@/game/view/bag/BagView'),
  () => import('@/game/view/guild/GuildMainView'),
];

/** Loads the screens to which the bar leads, one after another, while the player only looks at the city. */
export function loadBarScreens(city: UIComponent) {
  const rest = [...SCREENS];
  const next = () => {
    if (city.displayed && !ViewMgr.it.sign.isLoading) rest.shift()!().catch(() => {});
    if (rest.length) city.timer.once(PAUSE_MS, next);
  };
  city.timer.once(PAUSE_MS, next);
}
