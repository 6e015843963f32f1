/*
 * Finds the functions that have their place on a page of the city and gives those that are open
 * now. The tables are searched once, on the first call of `openPlaces`; whether page and function
 * are open is asked anew each time.
 */
import { PathUtil } from '@/data/PathUtil';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { ALL_ENTRIES } from './cityEntries';
import { CITY_PAGES, type Page } from './cityPages';
import type { Sight } from './FunctionOpenedView';

/** A house in the street or a thing at home, as the preview of functions shows it. */
export interface Place extends Sight {
  fnId: number;
  at: Page;
}

let places: Place[] | undefined;

function findPlaces() {
  const { it } = FunctionOpenRefMgr;
  // A function with an icon in the city is left out, even when a page lists it.
  const inCity = ALL_ENTRIES.map(({ fnId }) => fnId);
  return CITY_PAGES.flatMap(page => {
    const fnIds = page.functions?.() ?? [];
    return it
      .getForeshowRefs()
      .filter(({ refId }) => fnIds.includes(refId) && !inCity.includes(refId))
      .map(({ refId, icon }) => {
        const { name } = it.getFunctionOpenRefById(refId)!;
        return { fnId: refId, at: page, label: name, icon: PathUtil.getItem(icon) };
      });
  });
}

/** Those that are open. */
export function openPlaces() {
  places ??= findPlaces();
  return places.filter(({ fnId, at }) => at.isShown() && OpenMgr.it.checkOpenId(fnId));
}
