/*
 * Lets the player choose a game for the one soulmate whose id is the window's argument. A choice
 * in the list passes on that game's refId, the other button passes none, and both end in play,
 * which starts the game and then closes the window. The reward line and its box depend on whether
 * today's first victory is still open.
 */
import { CmdCode, type net } from '@gen/net';
import { SoulmateGameDialogUI } from '@gen/ui/soulmateGame/SoulmateGameDialogUI';
import { SoulmateGameRefMgr } from '@/data/ref/SoulmateGameRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GAME_INTIMACY, GAME_REWARD } from './gameReward';
import { playWith } from './playWith';

/** What to play with a soulmate. */
export class SoulmateGameDialog extends BaseMediator<SoulmateGameDialogUI, number> {
  static readonly NAME = 'SoulmateGameDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateGameDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { name } = SoulmateRefMgr.it.getSoulmateRefById(this.getArgs())!;
    this.setTitle(`和${name}玩`);
    ui.list.array = SoulmateGameRefMgr.it.getRefs();
    ui.list.onSelect = (_, { refId }) => this.play(ui.list, refId);
    ui.btnAny.onClick(({ target }) => this.play(target));
  }

  override draw() {
    const { boxReward, lbReward } = this.ui;
    const isToWin = SoulmateProxy.re.games.canWinReward(this.getArgs());
    boxReward.visible = isToWin;
    // The label gives up 126 of its 556 while the reward's box is shown.
    lbReward.width = isToWin ? 430 : 556;
    boxReward.setData(ItemUtils.design2itemList(GAME_REWARD)[0]!);
    lbReward.text = isToWin ? `今天头一回赢他：亲密+${GAME_INTIMACY}，还有` : '今天的彩头赢到手了，再玩就图个开心';
  }

  private async play(target: UIComponent, gameType?: net.CmdSoulMateGameType) {
    BeMgr.it.bindCode(target, CmdCode.SoulMateGameStart);
    // If playWith rejects, destroy is not reached and the choice stays open.
    await playWith(this.getArgs(), gameType);
    this.destroy();
  }
}
