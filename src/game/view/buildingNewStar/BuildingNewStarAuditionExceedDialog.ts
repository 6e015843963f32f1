/*
 * Tells the player which role he now has and offers to close the dialog or to go straight to the
 * choice of rivals.
 */
import { BuildingNewStarAuditionExceedDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarAuditionExceedDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarAuditionPumpDialog } from './BuildingNewStarAuditionPumpDialog';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { roleName } from './starRules';

/** Somebody has taken the player's role while he was away. */
export class BuildingNewStarAuditionExceedDialog extends BaseMediator<BuildingNewStarAuditionExceedDialogUI> {
  static readonly NAME = 'BuildingNewStarAuditionExceedDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarAuditionExceedDialogUI());
  }

  override onInitUI() {
    const { lbText, btnLater, btnGo } = this.ui;
    const { re } = BuildingStarNewProxy;
    // The role follows from the rank in the main message at opening, so that message must have
    // arrived.
    lbText.text = `有人站到了你的记号上，你现在演${roleName(re.drama, re.getBuildingNewStarMainVO()!.rank)}。粉笔还在你兜里。`;
    btnLater.onClick(() => this.onBtnClose());
    btnGo.onClick(() => {
      // Closed before the next one is pushed: the choice of rivals takes this dialog's place
      // instead of opening on top of it.
      this.onBtnClose();
      ViewMgr.it.push(BuildingNewStarAuditionPumpDialog);
    });
  }
}
