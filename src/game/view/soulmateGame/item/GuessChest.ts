/*
 * Shows the code in the lid and one row for each try, and reports taps on the row whose turn it
 * is. Everything comes in through show, which keeps nothing but the number of guesses made. That
 * number, next, is also the index of the row being filled, and both placeNode and tap rely on it.
 */
import type { net } from '@gen/net';
import { Box, type ClickEvent, Ease, Image, Tween } from '@/qj/engine';
import { ballOf } from '../ballColors';
import { PLACES, TRIES } from '../guessColor';
import { GuessRow } from './GuessRow';

const CHEST = { width: 714, height: 652 };
/** The code in the lid, and the rows below it. */
const CODE = { x: [126, 234, 342, 450], y: 66, size: 84 };
/**
 * The chest's 28 and the 98, 206, 314 and 422 of GuessRow add up to 126, 234, 342 and 450, so the
 * places lie right below the balls of the code.
 */
const ROW = { x: 28, y: 134, step: 96 };
const OPEN_MS = 260;

/** The chest with the code under its shells, and all guesses. */
export class GuessChest extends Box {
  /** A tap on a place of the guess that is being made. */
  onPlace: (place: number) => void = () => {};

  private readonly code: Image[];
  private readonly rows: GuessRow[];
  private next = 0;

  constructor() {
    super();
    Object.assign(this, CHEST);
    this.addChild(Object.assign(new Image(), { skin: 'ui/soulmateGame/lyyx_cys_di.png', ...CHEST }));
    this.code = CODE.x.map(x => {
      const { y, size } = CODE;
      const ball = Object.assign(new Image(), { x: x - size / 2, y: y - size / 2, width: size, height: size });
      ball.origin.set(size / 2);
      return this.addChild(ball);
    });
    this.rows = Array.from({ length: TRIES }, (_, i) =>
      this.addChild(Object.assign(new GuessRow(), { x: ROW.x, y: ROW.y + i * ROW.step })),
    );
    this.onClick(event => this.tap(event));
  }

  show(
    answer: readonly net.ICmdGuessColorBall[],
    guesses: readonly net.CmdGuessColorGuess[],
    draft: readonly (net.ColorType | undefined)[],
    isOver: boolean,
  ) {
    this.code.forEach((node, place) => {
      // Looks for the ball by its index, not by its position in the list, so a single shown ball
      // lands on its own place.
      const ball = answer.find(({ index }) => index === place);
      const skin = ball ? ballOf(ball.color) : 'soulmateGame/shell';
      // Only a shell that is already there opens; on the first show the picture is simply set.
      if (ball && node.skin === 'soulmateGame/shell') open(node, skin);
      else node.skin = skin;
    });
    this.next = guesses.length;
    this.rows.forEach((row, i) => {
      const guess = guesses[i];
      const isNext = i === guesses.length && !isOver;
      const colors = guess ? guess.colorBall.map(({ color }) => color) : isNext ? draft : [];
      row.setData(i + 1, colors, guess, isNext);
    });
  }

  /** Where the ball of a place lies. */
  placeNode(place: number) {
    // Needs a row that is still free: after the fifth guess next is 5 and there is none.
    return this.rows[this.next]!.balls[place]!;
  }

  private tap({ x, y }: ClickEvent) {
    const row = this.rows[this.next];
    // Without a free row this is undefined, beside the balls it is -1; neither reaches onPlace.
    const place = row?.balls.findIndex(ball => {
      const at = ball.toLocal({ x, y });
      return at.x >= 0 && at.y >= 0 && at.x < ball.width && at.y < ball.height;
    });
    if (place !== undefined && place >= 0 && place < PLACES) this.onPlace(place);
  }
}

/** The shell closes to a line, and there lies the ball. */
function open(node: Image, skin: string) {
  // The picture changes after 130 ms, when the shell is at a tenth of its height and the swap
  // hardly shows.
  Tween.to(node.scale, { y: 0.1 }, OPEN_MS / 2, Ease.quadIn, () => {
    node.skin = skin;
    Tween.to(node.scale, { y: 1 }, OPEN_MS / 2, Ease.backOut);
  });
}
