import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import type { ActivityTime } from '@/game/view/dynamicActivity/item/ActivityTime';
import type { Box, Image, Label, UIComponent, View } from '@/qj/engine';
import type { Road } from './Road';
import type { RoadTheme } from './roadRules';
import type { Stop } from './stops';

/** A layout with the prefab `RoadFrame`. */
interface RoadUI extends View {
  imgSummit: Image;
  boxPrize: Box;
  lblPrize: Label;
  road: Road;
  imgTime: Image;
  lbTime: ActivityTime;
  btnClose: UIComponent;
  btnTips: UIComponent;
}

const TERRACES = [0, 1, 2, 3];
const WIDTH = 750;
const MARGIN = 24;

/** An activity with a road of rewards that leads up to the last one. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class RoadMediator<UI extends RoadUI = RoadUI, Args = any> extends BaseActivityMediator<UI, Args> {
  override _atlasNames = ['road'];
  protected abstract get theme(): RoadTheme;

  /** The sky goes on above. */
  protected override get underNotch() {
    return this.ui.children;
  }

  override async load() {
    // The rest of the way, for who looks around.
    const terraces = TERRACES.flatMap(n => ['past', 'ahead'].map(place => `${n}-${place}`));
    this._laterPictures = terraces.map(name => `ui/road/${this.theme}/${name}.png`);
    await super.load();
  }

  /** While a page lies over the road, it waits: who has come further walks when he can be seen. */
  protected drawRoad(stops: Stop[], isSeen = true) {
    const { ui, theme } = this;
    ui.imgSummit.skin = `ui/road/${theme}/summit.png`;
    ui.imgTime.visible = ui.lbTime.visible = !this.activity!.ref.isOffer;
    ui.lbTime.show(this.activity!, '剩余时间 {0}');
    if (isSeen) ui.road.setData(this.getActivityId(), stops, theme);
  }

  /** The two buttons at the bottom; one without the other stands in the middle. */
  protected placeButtons(left: UIComponent, right: UIComponent) {
    const isPair = left.visible && right.visible;
    left.x = isPair ? MARGIN : (WIDTH - left.width) / 2;
    right.x = isPair ? WIDTH - MARGIN - right.width : (WIDTH - right.width) / 2;
  }
}
