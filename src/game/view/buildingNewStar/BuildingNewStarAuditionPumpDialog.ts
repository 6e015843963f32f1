/*
 * Lets the player pick a rival from the server's list and fight him. Opening the dialog asks for
 * the list, a selection moves the index, and the button sends that rival's id and passes the reply
 * to the loading view.
 */
import { CmdCode } from '@gen/net';
import { BuildingNewStarAuditionPumpDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarAuditionPumpDialogUI';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarAuditionFightLoadingView } from './BuildingNewStarAuditionFightLoadingView';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** Whom to measure oneself with. */
export class BuildingNewStarAuditionPumpDialog extends BaseMediator<BuildingNewStarAuditionPumpDialogUI> {
  static readonly NAME = 'BuildingNewStarAuditionPumpDialog';

  /**
   * An index into the list, not a player id. The highlight and the fight both read it.
   */
  private chosen = 0;

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingNewStarAuditionPumpDialogUI());
  }

  override onInitUI() {
    const { list, btnPK } = this.ui;
    list.renderHandler = (cell, index, rival) => cell.setData(rival, index === this.chosen);
    list.onSelect = index => {
      this.chosen = index;
      list.refresh();
    };
    btnPK.onClick(event => this.fight(event));
    this.ask();
  }

  private async ask() {
    const { rival } = await BuildingStarNewProxy.re.askRivals();
    if (this.isShut) return;
    // The middle rival is chosen beforehand, index 2 of 5 as well as of 4. It is set before the
    // array so that the first drawing marks him. An empty list gives 0, where fight finds nobody
    // and stops.
    this.chosen = Math.floor(rival.length / 2);
    this.ui.list.array = rival;
  }

  private async fight({ target }: ClickEvent) {
    const rival = this.ui.list.array[this.chosen];
    if (!rival) return;
    BeMgr.it.bindCode(target, CmdCode.BuildingStarNewPK);
    const reply = await BuildingStarNewProxy.re.sendPK(rival.playerId);
    this.onBtnClose();
    ViewMgr.it.push(BuildingNewStarAuditionFightLoadingView, reply);
  }
}
