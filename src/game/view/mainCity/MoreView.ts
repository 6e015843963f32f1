/*
 * Shows a dialog with a grid of drawers: the first ones hold the entries that may be shown now,
 * the rest are shut. `init` prepares the dialog, `onInitUI` wires the ways out, and `draw` builds
 * the drawers. It runs again on a notification while this view lies on top, so a drawer whose
 * entry has gone gets shut. Only a drawing that finds no drawers yet plays the entrance.
 */
import { CmdCode } from '@gen/net';
import { MoreViewUI } from '@gen/ui/mainCity/MoreViewUI';
import { Ease, Tween } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { type CityEntry, DRAWER_ENTRIES, MORE } from './cityEntries';
import { DrawerItem } from './item/DrawerItem';
import { MainCitySmallIconItem } from './item/MainCitySmallIconItem';
import { MainCityIconCustomChecker } from './MainCityIconCustomChecker';

const DRAWERS = 15;
const COLUMNS = 5;
/** The first drawer, and from one to the next. */
const FIRST = { x: 31, y: 44 };
const WAY = { x: 134, y: 194 };
const DROP = 20;
const DROP_MS = 180;
const DRAWER_AFTER_DRAWER_MS = 20;
const DRAWER_MS = 160;

/** The cabinet behind 更多. It hangs below that icon, which stays bright. */
export class MoreView extends BaseMediator<MoreViewUI> {
  static readonly NAME = 'MoreView';
  override maskAlpha = 0.42;

  init() {
    this.toDialog();
    this._atlasNames = ['more'];
    this.setViewComponent(new MoreViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FuncOpenBc, CmdCode.PlayerAppendInfoSave, QJNotifyName.SEND_BE_OPEN_CMD];
  }

  /** Back from a drawer, which may have nothing left. */
  override handleNotification(notification: Notification) {
    // A body without `isOpen` counts like a closing, so it redraws too. While another view lies
    // above, nothing is redrawn; the closing of that view makes up for it.
    const isOpening = notification.getBody<{ isOpen?: boolean }>().isOpen;
    if (!isOpening && ViewMgr.it.views.at(-1) === this) this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    ui.onClick(() => this.destroy());
    // The same icon as in the city, but here its click closes the cabinet instead of opening it
    // once more.
    ui.boxIcon.addChild(new MainCitySmallIconItem({ ...MORE, open: () => this.destroy() }));
    this.fitItemsTopHeight = [ui.boxTop];
  }

  override draw() {
    const { boxDrawers } = this.ui;
    // Has to be read before the old drawers are destroyed: afterwards the box is empty and each
    // redraw would play the entrance.
    const isFirst = !boxDrawers.children.length;
    const entries = MainCityIconCustomChecker.it.shown(DRAWER_ENTRIES);
    // Loops over a copy, because destroyed drawers leave the list.
    for (const drawer of [...boxDrawers.children]) drawer.destroy();
    for (let i = 0; i < DRAWERS; i++) {
      const drawer = boxDrawers.addChild(new DrawerItem());
      // Fills row by row: drawer 7 has column 2 and row 1, so it stands at x 31 + 134 × 2 = 299
      // and y 44 + 194 = 238.
      drawer.position.set(FIRST.x + WAY.x * (i % COLUMNS), FIRST.y + WAY.y * Math.floor(i / COLUMNS));
      const entry = entries[i];
      // Past the end of `entries` there is no entry and the drawer is shut. The cat sits in the
      // last drawer, and only when that one is free.
      if (entry) this.lead(drawer, entry);
      else drawer.close(i === DRAWERS - 1);
    }
    if (isFirst) this.pullOut();
  }

  private lead(drawer: DrawerItem, entry: CityEntry) {
    drawer.fill(entry);
    // The cabinet stays open: whoever comes back looks into the next drawer.
    drawer.onClick(event => entry.open(event));
  }

  /** The cabinet drops into its place, then its drawers come out one after the other. */
  private pullOut() {
    const { boxCabinet, boxDrawers } = this.ui;
    const { y } = boxCabinet;
    boxCabinet.y = y - DROP;
    Tween.to(boxCabinet, { y }, DROP_MS, Ease.quadOut);
    for (const [i, drawer] of boxDrawers.children.entries()) {
      const { imgIcon } = drawer as DrawerItem;
      const top = imgIcon.y;
      imgIcon.y = top + imgIcon.height;
      // The icons start lowered by their own height and wait for the cabinet: the first moves
      // after 180 ms, the fifteenth after 180 + 14 × 20 = 460 ms.
      imgIcon.timer.once(DROP_MS + i * DRAWER_AFTER_DRAWER_MS, () =>
        Tween.to(imgIcon, { y: top }, DRAWER_MS, Ease.backOut),
      );
    }
  }
}
