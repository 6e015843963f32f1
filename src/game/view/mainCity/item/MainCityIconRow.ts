import { cityBadge } from '@/game/view/common/badgePath';
import { Box, type ClickEvent, Image } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { CityEntry } from '../cityEntries';
import { MainCitySmallIconItem } from './MainCitySmallIconItem';

const SIZE = 84;
const ICON_HEIGHT = 100;
const WAY = 105.5;
/** Between the icons and the drawer. */
const DRAWER_GAP = 12;
const DRAWER_ROW = 116;
const PADDING = 18;

/** Entry icons side by side. When there are more than have room, the last one opens a drawer. */
export class MainCityIconRow extends Box {
  room = 7;
  /** Starts at the right end. */
  toLeft = false;
  /** The drawer opens above the icons, not below. */
  opensUp = false;
  private entries: CityEntry[] = [];
  private drawer: Image | null = null;

  show(entries: CityEntry[]) {
    if (entries.length === this.entries.length && entries.every((entry, i) => entry === this.entries[i])) return;
    this.entries = entries;
    this.drawer = null;
    for (const child of [...this.children]) child.destroy();
    const isFull = entries.length > this.room;
    const shown = isFull ? entries.slice(0, this.room - 1) : entries;
    for (const entry of shown) this.addChild(new MainCitySmallIconItem(entry));
    if (isFull) this.addChild(this.moreIcon(entries.slice(shown.length)));
    for (const [i, icon] of this.children.entries()) icon.x = (this.toLeft ? this.room - 1 - i : i) * WAY;
  }

  /** Where the entry's icon stands, or the closed drawer in which it lies. */
  iconOf(entry: CityEntry) {
    const index = this.entries.indexOf(entry);
    const last = this.room - 1;
    const isInDrawer = this.drawer && this.entries.length > this.room && index >= last;
    const icon = isInDrawer ? this.drawer!.children[index - last] : this.children[Math.min(index, last)];
    return icon as MainCitySmallIconItem | undefined;
  }

  private moreIcon(entries: CityEntry[]) {
    const open = () => this.toggleDrawer(entries);
    const entry = { label: '更多', icon: 'icon/file-folder', fnId: 0, badge: 0, exists: true, open };
    const icon = new MainCitySmallIconItem(entry);
    // The badge of each icon in the drawer shows on the drawer, too.
    for (const { badge } of entries) {
      const corner = icon.addChild(Object.assign(new Box(), { width: SIZE, height: SIZE, mouseEnabled: false }));
      RPMgr.setNode(corner, cityBadge(badge));
    }
    return icon;
  }

  private toggleDrawer(entries: CityEntry[]) {
    if (this.drawer) {
      this.drawer.destroy();
      this.drawer = null;
      return;
    }
    const width = (Math.min(entries.length, this.room) - 1) * WAY + SIZE + PADDING * 2;
    const height = Math.ceil(entries.length / this.room) * DRAWER_ROW + PADDING * 2;
    const x = (this.room - 1) * WAY + SIZE + PADDING - width;
    const y = this.opensUp ? -height - DRAWER_GAP : ICON_HEIGHT + DRAWER_GAP;
    const props = { skin: 'card', x, y, width, height, mouseEnabled: true };
    const drawer = this.addChild(Object.assign(new Image(), props));
    this.drawer = drawer;
    for (const [i, entry] of entries.entries()) {
      const open = (event: ClickEvent) => {
        this.toggleDrawer(entries);
        entry.open(event);
      };
      const icon = drawer.addChild(new MainCitySmallIconItem({ ...entry, open }));
      icon.position.set(PADDING + (i % this.room) * WAY, PADDING + Math.floor(i / this.room) * DRAWER_ROW);
    }
  }
}
