/*
 * Shows one row per aureole for the talent whose id the window was opened with. Each row gets just
 * the two ids, the aureole's and the talent's, and no copy of his state.
 */
import { CmdCode } from '@gen/net';
import { TalentAureoleDialogUI } from '@gen/ui/talent/TalentAureoleDialogUI';
import { eSystemType } from '@/data/constants';
import { TalentAureoleRefMgr } from '@/data/ref/TalentGrowthRefs';
import { fitDialog } from '@/game/view/common/fitDialog';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** The aureoles of a talent, which open with his stars. */
export class TalentAureoleDialog extends BaseMediator<TalentAureoleDialogUI, number> {
  static readonly NAME = 'TalentAureoleDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new TalentAureoleDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentAureoleUp, CmdCode.ItemBc];
  }

  override handleNotification() {
    // The ids in the rows stay valid, so drawing them again is enough and no new array is built.
    this.ui.list.refresh();
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.talentAureole;
    ui.list.array = TalentAureoleRefMgr.it.getAllRefs().map(({ refId }) => ({ refId, talentRefId: this.getArgs() }));
    fitDialog(ui, ui.list);
  }
}
