/*
 * Keeps the one table that all four games share and brings it up to date from what the server
 * sends. A game begins with sendStart, whose reply names the soulmate and the game, while a push
 * lays out the board or the cards and is then passed on as a notification. After that the send
 * methods ask for a move and write the reply into the same table. A reply that ends the game goes
 * through end, which needs the soulmate's id that sendStart has stored.
 */
import { CmdCode, net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { compare } from './blackJack';
import { type DrawnLine, lineOf } from './dotsBoxes';
import { isForReward } from './gameReward';
import { PLACES } from './guessColor';
import { CELLS, cellOf, placeOf } from './othello';

const { blankCell, blackCell } = net.CmdCellType;

/** What lies on the table between the player and a soulmate. The server decides every move; this is its picture. */
const freshTable = () => ({
  soulMateRefId: 0,
  gameType: net.CmdSoulMateGameType.othello,
  /** Once the game is over: above 0 the player has won, below 0 he has lost. */
  outcome: undefined as number | undefined,
  othello: { side: blackCell, cells: CELLS.map((): net.CmdCellType => blankCell) },
  blackJack: { player: [] as net.ICmdPoker[], soulmate: [] as net.ICmdPoker[] },
  guessColor: { answer: [] as net.ICmdGuessColorBall[], guesses: [] as net.CmdGuessColorGuess[] },
  dotsBoxes: { playerColor: net.ColorType.blue, lines: [] as DrawnLine[] },
});

/** Plays with the soulmates. */
export class SoulmateGames extends BaseProxy {
  table = freshTable();

  constructor(private readonly getInfo: (soulmateRefId: number) => net.CmdSoulmateInfo | undefined) {
    super();
  }

  override onRegister() {
    NetClient.it.on(CmdCode.OthelloInitBc, this, push => {
      const cells = CELLS.map((): net.CmdCellType => blankCell);
      // The empty board has to be in place first, as setCells writes into whatever table.othello
      // holds. His opening move comes last, because it may turn pieces that push.cell has just
      // laid.
      this.table.othello = { side: push.playerCellType, cells };
      this.setCells(push.cell);
      if (push.aiAction) this.applyMove(push.aiAction);
      this.sendNotification(CmdCode.OthelloInitBc, push);
    });
    NetClient.it.on(CmdCode.BlackJackInitBc, this, push => {
      this.table.blackJack = { player: push.playerPoker, soulmate: push.aiPoker };
      this.sendNotification(CmdCode.BlackJackInitBc, push);
    });
    NetClient.it.on(CmdCode.GuessColorInitBc, this, push => {
      this.table.guessColor = { answer: push.answer, guesses: push.guess };
      this.sendNotification(CmdCode.GuessColorInitBc, push);
    });
    NetClient.it.on(CmdCode.DotsBoxesInitBc, this, push => {
      const lines = push.line.map(({ side, isPlayer }) => ({ line: lineOf(side!), isPlayer }));
      if (push.aiMove) lines.push({ line: lineOf(push.aiMove), isPlayer: false });
      this.table.dotsBoxes = { playerColor: push.playerColor, lines };
      this.sendNotification(CmdCode.DotsBoxesInitBc, push);
    });
  }

  /** Whether today's first victory over him is still to come. */
  canWinReward(soulMateRefId: number) {
    return isForReward(this.getInfo(soulMateRefId)!.receivedGameRewardTime, TimerUtils.serverTime);
  }

  /** Without a game he chooses one. What was laid out may arrive before or after the reply. */
  sendStart(soulMateRefId: number, gameType?: net.CmdSoulMateGameType) {
    // Writes just these three fields and leaves the boards alone, since the push with the new
    // layout may have filled them already. A fresh table here would wipe it.
    return NetClient.it.askOnce(CmdCode.SoulMateGameStart, { soulMateRefId, gameType }, reply =>
      Object.assign(this.table, { soulMateRefId: reply.soulMateRefId, gameType: reply.gameType, outcome: undefined }),
    );
  }

  sendGiveUp() {
    // Sets the outcome without end, so the time of the last reward stays as it was.
    return NetClient.it.askOnce(CmdCode.SoulMateGameGiveUp, { gameType: this.table.gameType }, () => {
      this.table.outcome = -1;
    });
  }

  sendOthelloMove(cell: number) {
    const { side } = this.table.othello;
    const moveCell = { ...placeOf(cell), cellType: side };
    return NetClient.it.askOnce(CmdCode.OthelloMoveCell, { moveCell }, reply => {
      // The player's own move goes first, then his answers in the order they came, since a later
      // one may turn the same cells again.
      this.applyMove({ moveCell, changeCell: reply.changeCell });
      for (const action of reply.aiAction) this.applyMove(action);
      // Asks whether the reply itself carries a winner, not what its value is: blankCell is a
      // valid winner too and means a draw, outcome 0.
      if (Object.hasOwn(reply, 'winner')) {
        this.end(reply.winner === side ? 1 : reply.winner === blankCell ? 0 : -1, reply.reward);
      }
    });
  }

  sendBlackJackAction(actionType: net.BlackJackActionType) {
    return NetClient.it.askOnce(CmdCode.BlackJackAction, { actionType }, reply => {
      const { player, soulmate } = this.table.blackJack;
      if (reply.playerNewPoker) player.push(reply.playerNewPoker);
      // A hand sent whole replaces the old one in place, so the array stays the same. This comes
      // before the push below, which would otherwise lose the cards he has just drawn. Actions
      // without a card add nothing.
      if (reply.aiPoker.length) soulmate.splice(0, soulmate.length, ...reply.aiPoker);
      soulmate.push(...reply.aiAction.flatMap(({ playerNewPoker }) => playerNewPoker ?? []));
      // His points come with the reply that ends the game. With 20 against 23 compare gives 1,
      // with 22 against 23 it gives -1.
      if (Object.hasOwn(reply, 'aiPoint')) this.end(compare(reply.playerPoint, reply.aiPoint), reply.reward);
    });
  }

  sendGuess(colors: net.ColorType[]) {
    const colorBall = colors.map((color, index) => ({ index, color }));
    return NetClient.it.askOnce(CmdCode.GuessColor, { colorBall }, reply => {
      const { allRightCount, halfRightCount, answer, reward } = reply;
      const { guessColor } = this.table;
      guessColor.guesses.push({ colorBall, allRightCount, halfRightCount });
      guessColor.answer = answer;
      // The answer may hold fewer balls than the code while the game goes on. All four of them
      // without four right places mean that it is lost.
      if (allRightCount === PLACES || answer.length === PLACES) this.end(allRightCount === PLACES ? 1 : -1, reward);
    });
  }

  sendDotsBoxesMove(move: net.ICmdSide) {
    return NetClient.it.askOnce(CmdCode.DotsBoxesMove, { move }, reply => {
      const { lines } = this.table.dotsBoxes;
      // The player's line goes before his, because ownersOf gives a box to whoever drew its last
      // line.
      lines.push({ line: lineOf(move), isPlayer: true });
      lines.push(...reply.aiMove.map(side => ({ line: lineOf(side), isPlayer: false })));
      if (Object.hasOwn(reply, 'playerWin')) this.end(reply.playerWin ? 1 : -1, reply.reward);
    });
  }

  private end(outcome: number, reward: readonly net.CmdItemVO[]) {
    this.table.outcome = outcome;
    // Noting the time here makes canWinReward false for the rest of the day without asking the
    // server again.
    if (reward.length) this.getInfo(this.table.soulMateRefId)!.receivedGameRewardTime = TimerUtils.serverTime;
  }

  private applyMove({ moveCell, changeCell }: net.ICmdAICellAction) {
    this.setCells([moveCell!, ...(changeCell ?? [])]);
  }

  private setCells(changed: readonly net.ICmdCellPosition[]) {
    for (const place of changed) this.table.othello.cells[cellOf(place)] = place.cellType;
  }
}
