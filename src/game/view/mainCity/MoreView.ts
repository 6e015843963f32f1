import { CmdCode } from '@gen/net';
import { MoreViewUI } from '@gen/ui/mainCity/MoreViewUI';
import { Ease, Stage, Tween, type UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { type CityEntry, DRAWER_ENTRIES, MORE } from './cityEntries';
import { DrawerItem } from './item/DrawerItem';
import { MainCitySmallIconItem } from './item/MainCitySmallIconItem';
import { MainCityIconCustomChecker } from './MainCityIconCustomChecker';

const DRAWERS = 15;
const COLUMNS = 5;
/** The first drawer, and from one to the next. */
const FIRST = { x: 31, y: 44 };
const WAY = { x: 134, y: 194 };
/** From the top of the icon to the tip of the cabinet's roof. */
const BELOW = 101;
const DROP = 20;
const DROP_MS = 180;
const DRAWER_AFTER_DRAWER_MS = 20;
const DRAWER_MS = 160;

/** The cabinet behind 更多. It hangs below the icon that was tapped. */
export class MoreView extends BaseMediator<MoreViewUI, UIComponent> {
  static readonly NAME = 'MoreView';
  override maskAlpha = 0.42;

  init() {
    this.toDialog();
    this._atlasNames = ['more'];
    this.setViewComponent(new MoreViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.FuncOpenBc];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    ui.onClick(() => this.destroy());
    ui.boxIcon.addChild(new MainCitySmallIconItem({ ...MORE, open: () => this.destroy() }));
    Stage.it.on('resize', this.settle, this);
    this.settle();
    this.draw();
    this.pullOut();
  }

  override onClose() {
    Stage.it.off('resize', this.settle, this);
  }

  private settle() {
    const { boxIcon, boxCabinet } = this.ui;
    const { x, y } = this.ui.toLocal(this.getArgs().toGlobal({ x: 0, y: 0 }));
    boxIcon.position.set(x, y);
    boxCabinet.y = y + BELOW;
  }

  private draw() {
    const { boxDrawers } = this.ui;
    const entries = MainCityIconCustomChecker.it.shown(DRAWER_ENTRIES);
    for (const drawer of [...boxDrawers.children]) drawer.destroy();
    for (let i = 0; i < DRAWERS; i++) {
      const drawer = boxDrawers.addChild(new DrawerItem());
      drawer.position.set(FIRST.x + WAY.x * (i % COLUMNS), FIRST.y + WAY.y * Math.floor(i / COLUMNS));
      const entry = entries[i];
      if (entry) this.lead(drawer, entry);
      else drawer.close(i === DRAWERS - 1);
    }
  }

  private lead(drawer: DrawerItem, entry: CityEntry) {
    drawer.fill(entry);
    drawer.onClick(event => {
      this.destroy();
      entry.open(event);
    });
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
      imgIcon.timer.once(DROP_MS + i * DRAWER_AFTER_DRAWER_MS, () =>
        Tween.to(imgIcon, { y: top }, DRAWER_MS, Ease.backOut),
      );
    }
  }
}
