/*
 * Fetches the player's duel reports and lists them, or shows a hint when there are none. The hint
 * stays hidden until the answer arrives, so that it doesn't flash up while reports are on their
 * way.
 */
import { BuildingNewStarReportDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarReportDialogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** The duels of this audition. */
export class BuildingNewStarReportDialog extends BaseMediator<BuildingNewStarReportDialogUI> {
  static readonly NAME = 'BuildingNewStarReportDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarReportDialogUI());
  }

  override onInitUI() {
    const { boxEmpty } = this.ui;
    boxEmpty.visible = false;
    boxEmpty.lbEmpty.text = '还没有战报';
    boxEmpty.lbEmptyHint.text = '和人比一场，评委才记得住你';
  }

  override async askServer() {
    const { report } = await BuildingStarNewProxy.re.askReports();
    // The dialog may be closed during the wait, and its UI must not be touched then.
    if (this.isShut) return;
    const { ui } = this;
    ui.list.array = report;
    ui.boxEmpty.visible = !report.length;
    // Fitted last, when the rows are already in the list.
    fitDialog(ui, ui.list);
  }
}
