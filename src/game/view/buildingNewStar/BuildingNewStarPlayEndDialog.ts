/*
 * Shows a closing moment with the player's final role, total score and stars for the drama held by
 * the proxy. Everything is read once from BuildingStarNewProxy when the view is built, so the main
 * state must already be there. A click anywhere closes it.
 */
import { BuildingNewStarPlayEndDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarPlayEndDialogUI';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { roleName, STARS, starsOf } from './starRules';

/** The last curtain: who the player was, and how it went. */
export class BuildingNewStarPlayEndDialog extends BaseMediator<BuildingNewStarPlayEndDialogUI> {
  static readonly NAME = 'BuildingNewStarPlayEndDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingNewStarPlayEndDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    const acts = DramaRefMgr.it.getActs(re.drama.refId);
    // An act never played scores 0 but still counts in the total below: three acts with 3, 2 and 0
    // stars show 5 out of 3 × STARS.
    const stars = acts.reduce((sum, act) => sum + starsOf(act, re.scoreOf(act.refId)), 0);
    const { rank } = re.getBuildingNewStarMainVO()!;
    turnRays(ui.imgRays);
    ui.lbRole.text = rank > 0 ? roleName(re.drama, rank) : '跑龙套的';
    ui.lbScore.text = re.totalScore.toLocaleString('en');
    ui.lbStars.text = `${stars}/${acts.length * STARS}`;
    ui.lbWords.text = re.drama.poster;
    ui.onClick(() => this.onBtnClose());
  }
}
