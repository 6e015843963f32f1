import type { eSystemType } from '@/data/constants';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import type { Box, Label, UIComponent, View } from '@/qj/engine';
import { BaseActivityMediator } from './BaseActivityMediator';
import type { ActivityTime } from './item/ActivityTime';

/** A layout with the prefab `SceneTop`. */
interface SceneUI extends View {
  boxTop: Box;
  lbTitle: Label;
  btnTips: UIComponent;
  lbTime: ActivityTime;
}

/** An activity with a scene of its own, over which only its name and its time stand. */
// biome-ignore lint/suspicious/noExplicitAny: most screens are opened without any
export abstract class SceneMediator<UI extends SceneUI = SceneUI, Args = any> extends BaseActivityMediator<UI, Args> {
  protected drawTop(help: eSystemType, going?: string) {
    const { ui, activity } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.lbTitle.text = activity!.activityName;
    ui.lbTime.show(activity!, going);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = help;
  }
}
