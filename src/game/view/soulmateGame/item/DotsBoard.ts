/*
 * Draws the dots game and turns taps into line numbers. The constructor builds a hidden node for
 * each box and a faint one for each line, both indexed by the numbers that dotsBoxes uses. From
 * then on show only changes how these nodes look, and it reads from their present look what is
 * new. A tap changes nothing here but goes out through onLine, and the line appears with a later
 * show.
 */
import { Box, type ClickEvent, Ease, Image, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { BOXES, DOTS, type DrawnLine, LINES, ownersOf, sideOf } from '../dotsBoxes';

/**
 * The six dots span 5 * 96 = 480, which leaves 77 on the left and on the right of 634.
 */
const BOARD = { width: 634, height: 646 };
/** The first dot, and from one to the next. */
const FROM = 77;
const STEP = 96;
const DOT = { width: 24, height: 26 };
const LINE = 12;
const HINT = { color: '#3F7F64', alpha: 0.22 };
const INSET = 10;
const DRAW_MS = 180;
const POP_MS = 280;

/** Dots on felt, the lines between them, and the boxes that are closed. */
export class DotsBoard extends Box {
  /** A tap between two dots. */
  onLine: (line: number) => void = () => {};

  private readonly boxes: Image[];
  private readonly lines: Image[];

  constructor() {
    super();
    Object.assign(this, BOARD);
    this.addChild(Object.assign(new Image(), { skin: 'ui/soulmateGame/lyyx_di.png', ...BOARD }));
    this.boxes = Array.from({ length: BOXES ** 2 }, (_, box) => {
      const size = STEP - INSET * 2;
      const node = Object.assign(new Image(), {
        skin: 'white',
        width: size,
        height: size,
        alpha: 0.55,
        visible: false,
      });
      // Box 7 is column 2, row 1: x = 77 + 192 + 10 = 279, y = 77 + 96 + 10 = 183.
      node.position.set(FROM + (box % BOXES) * STEP + INSET, FROM + Math.floor(box / BOXES) * STEP + INSET);
      node.origin.set(size / 2);
      return this.addChild(node);
    });
    this.lines = LINES.map(line => {
      const { from, to } = sideOf(line);
      const node = Object.assign(new Image(), { skin: 'white', ...HINT });
      // A line across becomes 108 by 12, one that runs down 12 by 108. Moved back by half of LINE,
      // it reaches 6 beyond the middle of both its dots.
      node.width = (to.x - from.x) * STEP + LINE;
      node.height = (to.y - from.y) * STEP + LINE;
      node.position.set(FROM + from.x * STEP - LINE / 2, FROM + from.y * STEP - LINE / 2);
      return this.addChild(node);
    });
    for (let dot = 0; dot < DOTS ** 2; dot++) {
      const node = Object.assign(new Image(), { skin: 'soulmateGame/dot', ...DOT });
      node.position.set(
        FROM + (dot % DOTS) * STEP - DOT.width / 2,
        FROM + Math.floor(dot / DOTS) * STEP - DOT.height / 2,
      );
      this.addChild(node);
    }
    this.onClick(event => this.tap(event));
  }

  /** Colours of the player and of the other one. What is new is drawn before one's eyes. */
  show(drawn: readonly DrawnLine[], [own, other]: readonly [string, string]) {
    if (this.destroyed) return;
    // Several lines on a board that shows none are a game taken up again, so they appear at once,
    // without sound or movement. A single first line still grows.
    const isFresh = drawn.length > 1 && this.lines.every(({ alpha }) => alpha < 1);
    const colors = new Map(drawn.map(({ line, isPlayer }) => [line, isPlayer ? own : other]));
    this.lines.forEach((node, line) => {
      const color = colors.get(line);
      // Has to be read before the assignment below sets alpha to 1. Lines that aren't drawn fall
      // back to HINT, which also clears the board for another game.
      const isNew = color && node.alpha < 1 && !isFresh;
      Object.assign(node, color ? { color, alpha: 1 } : HINT);
      if (isNew) grow(node);
    });
    ownersOf(drawn).forEach((owner, box) => {
      const node = this.boxes[box]!;
      // Like the lines, a box is new only as long as its node is still hidden, so this comes
      // before visible is set.
      const isNew = owner !== undefined && !node.visible && !isFresh;
      node.visible = owner !== undefined;
      node.color = owner ? own : other;
      if (isNew) pop(node);
    });
  }

  /** The line whose middle is nearest. */
  private tap({ x, y }: ClickEvent) {
    const at = this.toLocal({ x, y });
    const distance = (line: number) => {
      const { from, to } = sideOf(line);
      return Math.hypot(FROM + ((from.x + to.x) / 2) * STEP - at.x, FROM + ((from.y + to.y) / 2) * STEP - at.y);
    };
    const nearest = LINES.reduce((best, line) => (distance(line) < distance(best) ? line : best));
    // The middle of a box is exactly 48 from all four of its lines, so a tap there chooses none. A
    // line that is drawn already is passed on as well.
    if (distance(nearest) < STEP / 2) this.onLine(nearest);
  }
}

function grow(node: Image) {
  Sound.play('boardPiece');
  // Starts at a tenth of the longer side, so the line keeps its thickness while it grows.
  node.scale[node.width > node.height ? 'x' : 'y'] = 0.1;
  Tween.to(node.scale, { x: 1, y: 1 }, DRAW_MS, Ease.quadOut);
}

function pop(node: Image) {
  node.scale.set(0.3);
  Tween.to(node.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
}
