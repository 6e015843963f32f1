/*
 * Announces a new caravan level, with the load it allows and the city that opens at it, if one
 * does.
 */
import { SilkRewardDialogUI } from '@gen/ui/silkRoad/SilkRewardDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** The caravan has made a name for itself: it carries more, and another city trades with it. */
export class SilkRewardDialog extends BaseMediator<SilkRewardDialogUI, number> {
  static readonly NAME = 'SilkRewardDialog';
  static readonly fnId = eOpenRefId.SilkRoad;

  init() {
    this.toDialog();
    this.setViewComponent(new SilkRewardDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const level = this.getArgs();
    // Levels count from 1 and rows from 0, so level 3 reads index 2; the level must have a row.
    const { load } = SilkRoadRefMgr.it.getLevelRefs()[level - 1]!;
    // Only the first city of this level is named; with none, the line about the camels is shown.
    const city = SilkRoadRefMgr.it.getCityRefs().find(row => row.level === level);
    ui.lbLevel.text = StringUtil.format(Language.y64, level);
    ui.lbLoad.text = `一趟能驮${load}件货了`;
    ui.lbCity.text = city ? `${city.name}听说了你，给你留了门。` : '骆驼们互相看了看，又往前站了一点。';
    ui.btnGo.onClick(() => this.onBtnClose());
  }
}
