/*
 * Lays out the nine pieces, the finished picture and the cat, and moves them about. setData()
 * makes the pieces and has to come first, since show() and putDown() work on the `pieces` it
 * fills. That array follows ORDER, so an index in it is a turn and not a hollow; homeOf()
 * translates. show() sets everything in place at once, while putDown() returns timed steps and
 * leaves it to its caller to run them.
 */
import { Box, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { PIECES } from '../puzzleRules';

/** In which order pieces turn up: the last one lies under the cat. */
const ORDER = [0, 1, 3, 4, 6, 7, 5, 2, 8];
/**
 * Scaled, a step of 200 becomes 194, so the whole picture is 3 × 194 = 582 wide.
 */
const BOARD = { x: 84, y: 176, scale: 0.97 };
const STEP = 200;
/** Where on its picture the corner of a piece is. */
const CORNER = 50;
const SIZE = { width: 300, height: 304 };
const NEW = { x: 96, y: 786, angle: -13, scale: 0.86 };
const KEPT = { x: 306, y: 800, angle: 19, scale: 0.9 };
const CAT = { x: 570, y: 850, width: 360, height: 300 };

const PLACE_MS = 500;
const LIFT_MS = 90;
const FADE_MS = 600;
const TURN_MS = 400;

/** The table at the window, its board, and the cat that keeps the last piece warm. */
export class PuzzleBoard extends Box {
  private readonly whole = Object.assign(new Image(), { ...BOARD, width: 582, height: 582, alpha: 0 });
  private readonly cat = Object.assign(new Image(), { skin: 'payPuzzle/cat', width: CAT.width, height: CAT.height });
  private pieces: Image[] = [];

  setData(picture: number) {
    this.whole.skin = `ui/payPuzzle/whole-${picture}.png`;
    // BOARD brought its 0.97 along, but 582 is already the reduced width.
    this.whole.scale.set(1);
    this.pieces = ORDER.map(place => {
      const piece = Object.assign(new Image(), { skin: `payPuzzle${picture}/${place}`, ...SIZE });
      piece.pivot.set(CORNER, CORNER);
      return this.addChild(piece);
    });
    this.cat.pivot.set(CAT.width / 2, CAT.height / 2);
    this.cat.position.set(CAT.x, CAT.y);
    // These go in after the pieces: the picture covers them, and the cat lies on the last one.
    this.addChild(this.whole, this.cat);
  }

  /** `waiting` pieces lie beside the board; of several one sees the next. */
  show(placed: number, waiting: number) {
    // With 3 placed and 2 waiting, pieces 0 to 2 are home, 3 lies at NEW, 4 to 7 are hidden and 8
    // is under the cat.
    for (const [i, piece] of this.pieces.entries()) {
      const isLast = i === PIECES - 1;
      piece.visible = i < placed || isLast || (waiting > 0 && i === placed);
      if (i < placed) lay(piece, homeOf(i));
      else lay(piece, isLast && !(waiting && i === placed) ? KEPT : NEW);
    }
    this.whole.alpha = placed === PIECES ? 1 : 0;
    this.cat.scale.x = placed === PIECES ? -1 : 1;
  }

  /** A piece turns upright, flies to its hollow and sinks in; its neighbours feel it. */
  putDown(index: number) {
    const piece = this.pieces[index]!;
    const { x, y, scale } = homeOf(index);
    const fly = () => {
      // Lifts the piece over the others but keeps it below the whole picture, which later fades in
      // on top.
      this.addChildAt(piece, this.getChildIndex(this.whole) - 1);
      Tween.to(piece, { x, y, angle: 0 }, PLACE_MS, Ease.quadInOut);
      Tween.to(piece.scale as { x: number; y: number }, { x: scale, y: scale }, PLACE_MS);
    };
    const click = () => {
      Sound.play('cardTurned');
      for (const other of this.pieces.slice(0, index)) {
        const home = other.y;
        Tween.to(other, { y: home - 3 }, LIFT_MS, Ease.quadOut, () => Tween.to(other, { y: home }, LIFT_MS));
      }
    };
    // Each step is a start in milliseconds and what to do then. The empty one only marks the end,
    // at 500 + 2 × 90 = 680.
    const steps: [number, () => void][] = [
      [0, fly],
      [PLACE_MS, click],
      [PLACE_MS + LIFT_MS * 2, () => {}],
    ];
    if (index < PIECES - 1) return steps;
    const wake = () => Tween.to(this.cat.scale as { x: number; y: number }, { x: -1 }, TURN_MS, Ease.quadInOut);
    // The last piece goes on: the picture fades in from 680, the cat turns at 1100 while it still
    // does, and all ends at 1900.
    return [
      ...steps,
      [PLACE_MS + LIFT_MS * 2, () => Tween.to(this.whole, { alpha: 1 }, FADE_MS)],
      [PLACE_MS + FADE_MS, wake],
      [PLACE_MS + FADE_MS + TURN_MS * 2, () => {}],
    ] as [number, () => void][];
  }
}

interface Lying {
  x: number;
  y: number;
  angle: number;
  scale: number;
}

/**
 * Turn 6 is place 5, so column 2 and row 1: x = 84 + 2 × 194 = 472, y = 176 + 194 = 370.
 */
function homeOf(index: number): Lying {
  const place = ORDER[index]!;
  const { x, y, scale } = BOARD;
  return { x: x + (place % 3) * STEP * scale, y: y + Math.floor(place / 3) * STEP * scale, angle: 0, scale };
}

function lay(piece: Image, { x, y, angle, scale }: Lying) {
  Tween.clear(piece);
  Object.assign(piece, { x, y, angle });
  piece.scale.set(scale);
}
