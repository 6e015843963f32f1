/*
 * Lists what runs now: the main activity in a place of its own, the rest of the rolling list in
 * the list. Both are read from one proxy at each draw, and the dialog listens for changes of the
 * city's icons and of opened functions.
 */
import { CmdCode } from '@gen/net';
import { ActivityListDialogUI } from '@gen/ui/dynamicActivity/ActivityListDialogUI';
import { NotifyName } from '@/data/NotifyName';
import { fitDialog } from '@/game/view/common/fitDialog';
import { MainCityRollingProxy } from '@/game/view/mainCity/MainCityRollingProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** All that runs in these days, and what can still be claimed. */
export class ActivityListDialog extends BaseMediator<ActivityListDialogUI> {
  static readonly NAME = 'ActivityListDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ActivityListDialogUI());
  }

  override listNotificationInterests() {
    return [NotifyName.MAIN_CITY_UPDATE_ICON, CmdCode.FuncOpenBc];
  }

  override onInitUI() {
    this.setTitle('正在进行');
    this.ui.boxEmpty.lbEmpty.text = '今天就看它了';
    this.ui.boxEmpty.lbEmptyHint.text = '别的热闹还在路上';
  }

  override draw() {
    const { main, list, boxEmpty } = this.ui;
    const { rollingList, mainActivity } = MainCityRollingProxy.re;
    // Without a main activity there is nothing to show, and the dialog closes before the list is
    // touched.
    if (!mainActivity) return this.destroy();
    main.setData(mainActivity);
    list.array = rollingList.filter(activity => activity !== mainActivity);
    boxEmpty.visible = !list.array.length;
    fitDialog(this.ui, list);
  }
}
