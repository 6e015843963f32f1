/*
 * Lines up icons, each built only when its entry is first shown; later calls just switch its
 * visibility.
 */
import { Box } from '@/qj/engine';
import type { CityEntry } from '../cityEntries';
import { MainCityIconCustomChecker } from '../MainCityIconCustomChecker';
import { MainCitySmallIconItem } from './MainCitySmallIconItem';

const WAY = 152;

/** Entry icons side by side. Each keeps its place while others are missing. */
export class MainCityIconRow extends Box {
  /**
   * The key is the entry object itself, so callers have to pass the same objects in the same
   * order: an icon's place is set once, from its index.
   */
  private readonly icons = new Map<object, MainCitySmallIconItem>();

  show(entries: CityEntry[]) {
    for (const [i, entry] of entries.entries()) {
      const icon = this.icons.get(entry);
      const isShown = MainCityIconCustomChecker.it.isShown(entry);
      if (icon) icon.visible = isShown;
      else if (isShown)
        this.icons.set(entry, this.addChild(Object.assign(new MainCitySmallIconItem(entry), { x: i * WAY })));
    }
  }

  iconOf(entry: object) {
    return this.icons.get(entry);
  }
}
