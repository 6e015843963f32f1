/*
 * Lists the records of an actor's career and counts how many the player has.
 */
import { BuildingStarRecordDialogUI } from '@gen/ui/buildingNewStar/BuildingStarRecordDialogUI';
import { BuildingStarRecordRefMgr } from '@/data/ref/BuildingStarRecordRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** What the player can look back on as an actor. */
export class BuildingStarRecordDialog extends BaseMediator<BuildingStarRecordDialogUI> {
  static readonly NAME = 'BuildingStarRecordDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingStarRecordDialogUI());
  }

  override onInitUI() {
    // The main data has to be there before this opens, as it is read without a check.
    const { records } = BuildingStarNewProxy.re.getBuildingNewStarMainVO()!;
    const refs = BuildingStarRecordRefMgr.it.getRefs();
    this.ui.lbCount.text = `台上的事，记下了${records.length}/${refs.length}件`;
    // The list gets the full set of refs, not just the player's own records.
    this.ui.list.array = refs;
  }
}
