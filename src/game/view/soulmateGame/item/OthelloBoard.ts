/*
 * Shows the pieces, the mark of the last move and a ring for the cell that waits for an answer.
 * There are two ways to change the pieces: show sets the whole board at once, while move plays a
 * single action and answers how long it runs, so that the caller can wait before the next one. A
 * tap changes nothing here and goes out through onCell as a cell number.
 */
import type { net } from '@gen/net';
import { soulmateGameChessItemImg } from '@/data/constants';
import { Box, type ClickEvent, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { CELLS, cellOf, placeOf } from '../othello';

const BOARD = { width: 634, height: 646 };
const FROM = 29;
const CELL = 72;
const PIECE = { width: 64, height: 68 };
const TURN_MS = 220;
const APART_MS = 50;

/**
 * Cell 19 is column 3, row 2: x = 29 + 216 + 4 = 249, y = 29 + 144 + 2 + 1 = 176.
 */
const cornerOf = (cell: number) => {
  const { x, y } = placeOf(cell);
  return { x: FROM + x * CELL + (CELL - PIECE.width) / 2, y: FROM + y * CELL + (CELL - PIECE.height) / 2 + 1 };
};

/** The board with its pieces, which turn over one after another. */
export class OthelloBoard extends Box {
  /** A tap on a cell. */
  onCell: (cell: number) => void = () => {};

  private readonly pieces: Image[];
  private readonly last = Object.assign(new Image(), { skin: 'soulmateGame/last', width: CELL, height: CELL });
  private lastCell = 0;
  private readonly ring = Object.assign(new Image(), { skin: 'soulmateGame/waiting', ...PIECE });

  constructor() {
    super();
    Object.assign(this, BOARD);
    this.addChild(Object.assign(new Image(), { skin: 'ui/soulmateGame/lyyx_hbq_di.png', ...BOARD }), this.last);
    this.pieces = CELLS.map(cell => {
      const piece = Object.assign(new Image(), { ...PIECE, ...cornerOf(cell) });
      piece.origin.set(PIECE.width / 2, PIECE.height / 2);
      return this.addChild(piece);
    });
    this.addChild(this.ring);
    this.ring.visible = this.last.visible = false;
    this.onClick(event => this.tap(event));
  }

  show(cells: readonly net.CmdCellType[]) {
    // If the cell of the last move is empty again, this is another game and the mark goes.
    if (!cells[this.lastCell]) this.last.visible = false;
    this.pieces.forEach((piece, cell) => {
      // A turn still under way would go on changing the scale, so it is stopped before the scale
      // is set back.
      Tween.clear(piece.scale);
      piece.scale.set(1);
      piece.skin = soulmateGameChessItemImg[cells[cell]!] ?? '';
    });
  }

  /** On the cell that was tapped, until the server has answered. */
  wait(cell?: number) {
    if (this.destroyed) return;
    this.ring.visible = cell !== undefined;
    if (cell !== undefined) Object.assign(this.ring, cornerOf(cell));
  }

  /** Puts a piece, then turns the others outwards from there. Answers how long that takes. */
  move({ moveCell, changeCell }: net.ICmdAICellAction) {
    // Whoever leaves doesn't stop the game that is being shown.
    if (this.destroyed) return 0;
    const from = moveCell!;
    this.lastCell = cellOf(from);
    const { x, y } = cornerOf(this.lastCell);
    // Takes back the 4 and 3 that cornerOf adds for a piece, as the mark fills the whole cell.
    Object.assign(this.last, { x: x - 4, y: y - 3, visible: true });
    this.put(from);
    // Counts rings around the new piece, so a diagonal neighbour is as near as a straight one:
    // from (2,3) to (4,5) is 2.
    const distance = (place: net.ICmdCellPosition) => Math.max(Math.abs(place.x - from.x), Math.abs(place.y - from.y));
    const turned = [...(changeCell ?? [])].sort((a, b) => distance(a) - distance(b));
    for (const [i, place] of turned.entries())
      this.timerOf(place).once(TURN_MS / 2 + i * APART_MS, () => this.turn(place));
    // With three pieces the last turn begins at 210 ms and ends at 430; the answer is 480, which
    // leaves 50 to spare.
    return TURN_MS * 1.5 + turned.length * APART_MS;
  }

  private timerOf(place: net.ICmdCellPosition) {
    return this.pieces[cellOf(place)]!.timer;
  }

  private put(place: net.ICmdCellPosition) {
    const piece = this.pieces[cellOf(place)]!;
    piece.skin = soulmateGameChessItemImg[place.cellType]!;
    piece.scale.set(1.35);
    Sound.play('boardPiece');
    Tween.to(piece.scale, { x: 1, y: 1 }, TURN_MS, Ease.cubicOut);
  }

  private turn(place: net.ICmdCellPosition) {
    const piece = this.pieces[cellOf(place)]!;
    // The piece takes its new colour while its width is 0, halfway through the turn.
    Tween.to(piece.scale, { x: 0 }, TURN_MS / 2, Ease.quadIn, () => {
      piece.skin = soulmateGameChessItemImg[place.cellType]!;
      Tween.to(piece.scale, { x: 1 }, TURN_MS / 2, Ease.quadOut);
    });
  }

  private tap({ x, y }: ClickEvent) {
    const at = this.toLocal({ x, y });
    // A tap at (250,180) gives column 3, row 2, cell 19. On the rim a column or row is -1 or 8,
    // which cellOf answers with -1 instead of slipping into a neighbouring row.
    const cell = cellOf({ x: Math.floor((at.x - FROM) / CELL), y: Math.floor((at.y - FROM) / CELL) });
    if (cell >= 0) this.onCell(cell);
  }
}
