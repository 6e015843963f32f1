/*
 * Shows a won duel: both sides with their win and defeat pictures, the change of rank and the
 * details that drawDuel adds. All of it comes from the duel reply passed as the argument. A click
 * anywhere closes it.
 */
import type { net } from '@gen/net';
import { BuildingNewStarSucDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarSucDialogUI';
import { turnRays } from '@/game/view/building/turnRays';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { drawDuel } from './drawDuel';

/** The jury liked the player better. */
export class BuildingNewStarSucDialog extends BaseMediator<BuildingNewStarSucDialogUI, net.CmdBuildingStarNewPKRspMsg> {
  static readonly NAME = 'BuildingNewStarSucDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingNewStarSucDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const duel = this.getArgs();
    const { self, enemy, rankChange } = duel;
    turnRays(ui.imgRays);
    ui.viewSelf.setData(self, 'ui/arena/arena_img_win.png');
    ui.viewEnemy.setData(enemy, 'ui/arena/arena_img_defeat.png');
    // The sign is turned round for display: a rankChange of 3 reads -3, and -3 reads 3.
    ui.lbRankChange.text = `排名变化：${rankChange > 0 ? `-${rankChange}` : Math.abs(rankChange)}`;
    drawDuel(ui, duel);
    ui.onClick(() => this.onBtnClose());
  }
}
