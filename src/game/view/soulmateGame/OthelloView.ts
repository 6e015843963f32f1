/*
 * Plays Othello on top of GameView. A tap on a blank cell sends the move, and the reply carries
 * the turned pieces and his answers, which the board then animates one after another. The scores
 * are counted from the table's cells, and the full board is drawn again when act is done.
 */
import { net } from '@gen/net';
import { OthelloViewUI } from '@gen/ui/soulmateGame/OthelloViewUI';
import { soulmateGameChessImg } from '@/data/constants';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { GameView } from './GameView';
import { placeOf } from './othello';

const { blankCell, blackCell, whiteCell } = net.CmdCellType;
/** He looks at the board before he moves. */
const THINK_MS = 500;

/** Othello. */
export class OthelloView extends GameView<OthelloViewUI> {
  static readonly NAME = 'OthelloView';

  init() {
    this.setViewComponent(new OthelloViewUI());
  }

  override onInitUI() {
    super.onInitUI();
    this.ui.board.onCell = cell => this.move(cell);
  }

  private count(side: net.CmdCellType) {
    return this.table.othello.cells.filter(cell => cell === side).length;
  }

  private get hisSide() {
    // The player may have either colour, so his is always worked out from the player's side.
    return this.table.othello.side === blackCell ? whiteCell : blackCell;
  }

  protected get lead() {
    return this.count(this.table.othello.side) - this.count(this.hisSide);
  }

  override draw() {
    super.draw();
    this.ui.board.show(this.table.othello.cells);
    this.drawScores();
  }

  private drawScores() {
    const { ui, isPlayersTurn, isOver, hisSide } = this;
    const { side } = this.table.othello;
    ui.mine.setData(soulmateGameChessImg[side]!, '我', this.count(side), isPlayersTurn);
    ui.his.setData(soulmateGameChessImg[hisSide]!, this.soulmateName, this.count(hisSide), !isPlayersTurn && !isOver);
    ui.lbTurn.text = isOver ? '' : isPlayersTurn ? '轮到你落子' : `${this.soulmateName}在想`;
  }

  private move(cell: number) {
    const { board } = this.ui;
    const { cells, side } = this.table.othello;
    // Only occupied cells are refused here; nothing checks whether the move turns a piece.
    if (cells[cell] !== blankCell) return;
    this.act(async () => {
      board.wait(cell);
      // act has already set busy, so this passes the turn to him on the screen before the reply
      // comes.
      this.drawScores();
      // Called without a cell, wait ends the waiting mark, after a failed request too.
      const reply = await SoulmateProxy.re.games.sendOthelloMove(cell).finally(() => board.wait());
      const moveCell = { ...placeOf(cell), cellType: side };
      let ms = board.move({ moveCell, changeCell: reply.changeCell });
      for (const action of reply.aiAction) {
        // Each move waits for the animation before it and then for his thinking: after one of 300
        // ms the next starts at 800 ms.
        await this.wait(ms + THINK_MS);
        ms = board.move(action);
      }
      // The last animation has to finish too, as act draws the whole board right after this.
      await this.wait(ms);
      return reply;
    });
  }
}
