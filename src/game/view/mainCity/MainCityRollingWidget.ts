import { MainCityRollingWidgetUI } from '@gen/ui/mainCity/MainCityRollingWidgetUI';
import { Ease, Tween } from '@/qj/engine';
import { MainCityRollingCircleItem } from './item/MainCityRollingCircleItem';
import { MainCityRollingItem } from './item/MainCityRollingItem';
import { MainCityRollingProxy } from './MainCityRollingProxy';

const TURN_EVERY_MS = 4000;
const TURN_MS = 400;

/** Announces the running activities, one after another. */
export class MainCityRollingWidget extends MainCityRollingWidgetUI {
  private index = 0;

  update() {
    const { rollingList } = MainCityRollingProxy.re;
    const { boxItems, boxCircles } = this;
    for (const box of [boxItems, boxCircles]) for (const child of [...box.children]) child.destroy();
    this.visible = rollingList.length > 0;
    for (const [i, entry] of rollingList.entries()) {
      const item = boxItems.addChild(new MainCityRollingItem());
      item.x = i * this.width;
      item.setData(entry);
      boxCircles.addChild(new MainCityRollingCircleItem());
    }
    this.index = -1;
    this.turn();
    if (rollingList.length > 1) this.timer.loop(TURN_EVERY_MS, this.turn);
    else this.timer.clear(this.turn);
  }

  private readonly turn = () => {
    const { children } = this.boxCircles;
    if (!children.length || (this.index >= 0 && !this.displayed)) return;
    this.index = (this.index + 1) % children.length;
    for (const [i, circle] of children.entries()) (circle as MainCityRollingCircleItem).isOn = i === this.index;
    Tween.to(this.boxItems, { x: -this.index * this.width }, TURN_MS, Ease.quadInOut);
  };
}
