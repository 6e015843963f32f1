import { FeastRefMgr } from '@/data/ref/FeastRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import type { Box, Image, UIComponent, View } from '@/qj/engine';
import { BaseActivityMediator } from './BaseActivityMediator';
import type { FeastAir } from './item/FeastAir';
import type { FeastTitle } from './item/FeastTitle';

/** A layout with the prefab `ActivityFrame`. */
interface FeastUI extends View {
  imgScene: Image;
  imgTrim: Image;
  air: FeastAir;
  title: FeastTitle;
  boxHost: Box;
  btnClose: UIComponent;
  btnTips: UIComponent;
}

/** An activity that stands in the scene of its feast, above a sheet with what there is to do. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class FeastMediator<UI extends FeastUI = FeastUI, Args = any> extends BaseActivityMediator<UI, Args> {
  override _atlasNames = ['activity'];

  /** Sets the scene, with somebody who wears the suit that it is about. */
  protected drawFeast(suitId = 0, ...below: UIComponent[]) {
    const { ui, activity } = this;
    const { feast } = activity!.ref;
    this.fitItemsTopHeight = [ui.btnClose, ui.btnTips, ui.title, ...below];
    ui.imgScene.skin = `ui/activity/${feast}/scene.png`;
    ui.imgTrim.skin = `ui/activity/${feast}/trim.png`;
    ui.air.setData(FeastRefMgr.it.getFeastRefById(feast)!.air);
    ui.title.setData(activity!, () => ui.title.setData(activity!));
    if (suitId) DressHelper.putModelWithSuit(ui.boxHost, suitId);
  }
}
