import { FunctionOpenedViewUI } from '@gen/ui/mainCity/FunctionOpenedViewUI';
import { turnRays } from '@/game/view/building/turnRays';
import { Ease, Tween, type UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

const STAY_MS = 1500;
const FLY_MS = 450;

interface News {
  icon: string;
  label: string;
  /** Where it will be found in the city. */
  place: () => UIComponent | undefined;
}

/** Celebrates a function that has opened; then its icon flies to its place. */
export class FunctionOpenedView extends BaseMediator<FunctionOpenedViewUI, News> {
  static readonly NAME = 'FunctionOpenedView';

  init() {
    this.toDialog();
    this.setViewComponent(new FunctionOpenedViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { icon, label } = this.getArgs();
    ui.imgIcon.skin = icon;
    ui.lbName.text = label;
    turnRays(ui.imgRays);
    ui.timer.once(STAY_MS, () => this.fly());
  }

  private fly() {
    const { ui } = this;
    const { boxIcon } = ui;
    const place = this.getArgs().place();
    if (!place) return this.destroy();
    for (const child of ui.children) child.visible = child === boxIcon;
    const end = ui.toLocal(place.toGlobal({ x: 0, y: 0 }));
    const scale = place.width / boxIcon.width;
    Tween.to(boxIcon.scale, { x: scale, y: scale }, FLY_MS, Ease.quadIn);
    Tween.to(boxIcon, { x: end.x, y: end.y }, FLY_MS, Ease.quadIn, () => this.destroy());
  }
}
