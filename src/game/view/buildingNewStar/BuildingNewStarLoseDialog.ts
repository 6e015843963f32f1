/*
 * Shows the outcome of a duel that was not won, for a draw as well as for a loss. The result picks
 * one of two sets of pictures and colour, and the rest is filled from the same reply. A tap
 * anywhere on it closes it.
 */
import { net } from '@gen/net';
import { BuildingNewStarLoseDialogUI } from '@gen/ui/buildingNewStar/BuildingNewStarLoseDialogUI';
import { Language } from '@/data/Language';
import { defeatTitle } from '@/game/view/fight/defeat';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { drawDuel } from './drawDuel';

/** A duel was close when the loser had at least this share of the winner's score. */
const NARROW = 0.9;
/**
 * Has the same keys as LOSS, since onInitUI reads whichever was picked without asking again.
 */
const DRAW = {
  color: '#FFe581',
  banner: 'ui/common/fontui_com_img_draw.png',
  self: 'ui/arena/arena_img_draw.png',
  enemy: 'ui/arena/arena_img_draw.png',
};
const LOSS = {
  color: '#c0c0c0',
  banner: 'ui/common/fontui_com_img_fail.png',
  self: 'ui/arena/arena_img_defeat.png',
  enemy: 'ui/arena/arena_img_win.png',
};

/**
 * The sign only picks the word and the number is shown without it: -3 gives the text x184 and then
 * 3. No change has a text of its own.
 */
function rankText(change: number) {
  if (!change) return Language.x185;
  return `${change < 0 ? Language.x184 : Language.x186}:${Math.abs(change)}`;
}

/** The jury liked the other one better, or could not decide. */
export class BuildingNewStarLoseDialog extends BaseMediator<
  BuildingNewStarLoseDialogUI,
  net.CmdBuildingStarNewPKRspMsg
> {
  static readonly NAME = 'BuildingNewStarLoseDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingNewStarLoseDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const duel = this.getArgs();
    const isDraw = duel.result === net.CmdBuildingStarNewPKResult.TYPE_PK_DRAW;
    const look = isDraw ? DRAW : LOSS;
    // Against 100 a score of 90 is still narrow and 89 is not. A draw has its own title and
    // ignores this.
    const isNarrow = duel.self.totalScore >= NARROW * duel.enemy.totalScore;
    ui.lbTitle.text = isDraw ? Language.x175 : defeatTitle(isNarrow);
    ui.imgBanner.skin = look.banner;
    ui.viewSelf.setData(duel.self, look.self);
    ui.viewSelf.colour(look.color);
    ui.viewEnemy.setData(duel.enemy, look.enemy);
    ui.lbRankChange.text = rankText(duel.rankChange);
    drawDuel(ui, duel);
    ui.onClick(() => this.onBtnClose());
  }
}
