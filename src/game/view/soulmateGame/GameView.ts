/*
 * Runs what the games have in common: the seat, the title, giving up, starting again and the
 * course of a move. Subclasses send their moves through act, which blocks further moves, waits for
 * the reply and its animation, and then draws the table. After that comes a remark, or at the end
 * of a game his reaction and the reward. The state of the game itself stays in SoulmateProxy, and
 * only busy and the count of moves are kept here.
 */
import { CmdCode, type net } from '@gen/net';
import { SoulmateGameRefMgr } from '@/data/ref/SoulmateGameRefMgr';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { showReward } from '@/game/view/item/showReward';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import type { Box, Button, View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { GameResult } from './item/GameResult';
import type { GameSeat, Table } from './item/GameSeat';

/** What the layouts of all games have. */
interface GameUI extends View {
  seat: GameSeat;
  result: GameResult;
  boxTop: Box;
  btnTips: Button;
  btnGiveUp: Button;
}

/** He says something after so many moves. */
const TALK_EVERY = 3;
const REWARD_MS = 1300;

/** A game with a soulmate, who talks while he plays. */
export abstract class GameView<UI extends GameUI> extends BaseMediator<UI> {
  /** A move is on its way, or is being shown. */
  private busy = false;
  /**
   * Counts finished moves of the present game, for the rhythm of his remarks.
   */
  private moves = 0;

  protected readonly place: Table = { picture: 'ui/soulmateGame/lyyx_bj.jpg', height: 860, seen: 610 };

  /** Above 0 while the player is ahead. */
  protected abstract get lead(): number;

  protected get table() {
    return SoulmateProxy.re.games.table;
  }

  protected get soulmateName() {
    return SoulmateRefMgr.it.getSoulmateRefById(this.table.soulMateRefId)!.name;
  }

  protected get isOver() {
    // A draw has the outcome 0, so the end is recognised by comparing with undefined and not by a
    // falsy value.
    return this.table.outcome !== undefined;
  }

  protected get isPlayersTurn() {
    // Also false while a move is being shown, which is why subclasses can show his turn simply by
    // drawing during act.
    return !this.busy && !this.isOver;
  }

  protected get resultText() {
    const { outcome = 0 } = this.table;
    return outcome > 0 ? '你赢了！' : outcome < 0 ? `${this.soulmateName}赢了` : '平局';
  }

  override listNotificationInterests() {
    const { OthelloInitBc, BlackJackInitBc, GuessColorInitBc, DotsBoxesInitBc, SoulMateGameStart } = CmdCode;
    return [OthelloInitBc, BlackJackInitBc, GuessColorInitBc, DotsBoxesInitBc, SoulMateGameStart];
  }

  override onInitUI() {
    // Subclasses call this first and then attach their own controls.
    const { ui, table } = this;
    const { name, help } = SoulmateGameRefMgr.it.getGameRef(table.gameType)!;
    this.fitItemsTopHeight = [ui.boxTop];
    this.setTitle(name);
    ui.btnTips.onClick(() => UIHelper.showDescView(name, help));
    ui.seat.sitDown(table.soulMateRefId, this.place);
    // One button does both jobs, decided at the tap and not when the label was drawn.
    ui.btnGiveUp.onClick(() => (this.isOver ? this.again() : this.giveUp()));
    ui.seat.say('gameStart');
  }

  /** While moves are being shown, their end isn't told. */
  override async renew() {
    if (!this.busy) await super.renew();
  }
  override redraw() {
    if (!this.busy) super.redraw();
  }

  override draw() {
    const { btnGiveUp, result } = this.ui;
    btnGiveUp.label = this.isOver ? '再来一局' : '认输';
    btnGiveUp.skin = this.isOver ? 'btn-yellow' : 'btn-white';
    if (this.isOver) result.show(this.resultText, this.table.outcome! > 0);
    else result.visible = false;
  }

  /** Ends also when the player has left. */
  protected wait(ms: number) {
    return untilSeen(this.ui, ms);
  }

  /** One move and its answer, from the tap until all of it was seen. */
  protected async act(move: () => Promise<{ reward: net.CmdItemVO[] }>) {
    // A second tap during a move ends here, so two moves never overlap.
    if (!this.isPlayersTurn) return;
    this.busy = true;
    await SoulmateProxy.re.whileAway(async () => {
      // The finally part runs for a failed move too, so the board doesn't stay locked; the error
      // then skips everything below. busy has to be cleared before draw, which would otherwise
      // show his turn.
      const { reward } = await move().finally(() => {
        this.busy = false;
        if (!this.isShut) this.draw();
      });
      // Without a view there is nobody to react, but the reward is still shown, and without the
      // pause.
      if (this.isShut) return showReward(reward);
      if (!this.isOver) return this.chat();
      this.react();
      await this.wait(REWARD_MS);
      await showReward(reward);
    });
  }

  private chat() {
    this.moves++;
    // He speaks after moves 3, 6, 9 and so on, and says nothing at a tie. The keys are from his
    // side: a lead above 0 means that he is behind.
    if (this.moves % TALK_EVERY === 0 && this.lead) this.ui.seat.say(this.lead > 0 ? 'gameBehind' : 'gameAhead');
  }

  private react() {
    const { outcome = 0 } = this.table;
    // A draw gets neither a face nor a word.
    if (!outcome) return;
    this.ui.seat.feel(outcome > 0 ? 'hurt' : 'laugh');
    this.ui.seat.say(outcome > 0 ? 'gameLost' : 'gameWon');
  }

  private giveUp() {
    UIHelper.showConfirmView('这一盘就到这里？', async () => {
      // The game may have ended while the question was open.
      if (this.isOver) return;
      await SoulmateProxy.re.games.sendGiveUp();
      // The player may have left while the request was on its way.
      if (this.isShut) return;
      this.draw();
      this.ui.seat.say('gameResigned');
    });
  }

  private async again() {
    // The last moves are still being shown.
    if (this.busy) return;
    const { soulMateRefId, gameType } = this.table;
    await SoulmateProxy.re.games.sendStart(soulMateRefId, gameType);
    if (this.isShut) return;
    // Counted from the new game, so his first remark again comes with the third move at the
    // earliest.
    this.moves = 0;
    this.ui.seat.say('gameStart');
  }
}
