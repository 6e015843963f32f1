/*
 * Shows the icons of newly opened functions in a row, and once they have been on top long enough
 * lets them fly to their places and closes. The arguments give each icon its look and a function
 * that finds its target, asked only when the flight begins. The icons are added in the order of
 * the arguments, and the flight finds them again by that index.
 */
import { FunctionOpenedViewUI } from '@gen/ui/mainCity/FunctionOpenedViewUI';
import { turnRays } from '@/game/view/building/turnRays';
import { Ease, Tween, type UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { CityEntry } from './cityEntries';
import { MainCitySmallIconItem } from './item/MainCitySmallIconItem';

const STAY_MS = 1500;
const LOOK_EVERY_MS = 100;
const FLY_MS = 450;
const SCALE = 1.7;
/** From one icon to the next, where there is room. */
const WAY = 170;

export type Sight = Pick<CityEntry, 'icon' | 'label'>;

interface News {
  sight: Sight;
  /** Where it will be found in the city. */
  place: () => UIComponent | undefined;
}

/** Celebrates functions that have opened; then their icons fly to their places. */
export class FunctionOpenedView extends BaseMediator<FunctionOpenedViewUI, News[]> {
  static readonly NAME = 'FunctionOpenedView';

  private readFor = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new FunctionOpenedViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const news = this.getArgs();
    const way = Math.min(WAY, ui.boxIcons.width / news.length);
    // The icons shrink with their distance: in a box 600 wide, 3 icons stand 170 apart at 1.7, and
    // 5 stand 120 apart at 1.2.
    const scale = (SCALE * way) / WAY;
    for (const [i, { sight }] of news.entries()) {
      const { icon: skin, label } = sight;
      const icon = ui.boxIcons.addChild(new MainCitySmallIconItem({ icon: skin, label }));
      icon.scale.set(scale);
      // Centres the row: of 3 icons the second has offset 0. Half the scaled width comes off, as x
      // is the left edge.
      icon.x = ui.boxIcons.width / 2 + (i - (news.length - 1) / 2) * way - (icon.width * scale) / 2;
    }
    turnRays(ui.imgRays);
    ui.timer.loop(LOOK_EVERY_MS, this.stay);
  }

  /** While a reward or another window lies over them, nobody reads the news. */
  private readonly stay = () => {
    // Any window on top sets the count back to 0, so the 1500 ms must pass in one piece.
    this.readFor = ViewMgr.it.views.at(-1) === this ? this.readFor + LOOK_EVERY_MS : 0;
    if (this.readFor < STAY_MS) return;
    // Without this the loop would start the flight again 100 ms later.
    this.ui.timer.clear(this.stay);
    this.fly();
  };

  private fly() {
    const { boxIcons, children } = this.ui;
    for (const child of children) child.visible = child === boxIcons;
    for (const [i, { place }] of this.getArgs().entries()) {
      const icon = boxIcons.children[i]!;
      const target = place();
      if (!target) {
        icon.visible = false;
        continue;
      }
      const { x, y } = boxIcons.toLocal(target.toGlobal({ x: 0, y: 0 }));
      Tween.to(icon, { x, y }, FLY_MS, Ease.quadIn);
      Tween.to(icon.scale, { x: 1, y: 1 }, FLY_MS, Ease.quadIn);
    }
    // As long as the flights, so the window goes when the icons arrive.
    this.ui.timer.once(FLY_MS, () => this.destroy());
  }
}
