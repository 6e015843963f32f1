/*
 * Lists the past dramas, fetched anew at each request because the proxy doesn't keep them. The box
 * for an empty list is prepared first but stays hidden until the answer shows that there are none.
 */
import { BuildingNewStarTheatrePastUI } from '@gen/ui/buildingNewStar/BuildingNewStarTheatrePastUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';

/** The dramas of before. */
export class BuildingNewStarTheatrePast extends BaseMediator<BuildingNewStarTheatrePastUI> {
  static readonly NAME = 'BuildingNewStarTheatrePast';

  init() {
    this.setViewComponent(new BuildingNewStarTheatrePastUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.boxEmpty.visible = false;
    ui.boxEmpty.lbEmpty.text = '这是头一部戏';
    ui.boxEmpty.lbEmptyHint.text = '演完了，戏单就贴在这里';
  }

  override async askServer() {
    const { drama } = await BuildingStarNewProxy.re.askPast();
    // The answer may come after the view has been closed.
    if (this.isShut) return;
    this.ui.list.array = drama;
    this.ui.boxEmpty.visible = !drama.length;
  }
}
