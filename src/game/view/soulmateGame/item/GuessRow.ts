/*
 * Shows one row of the chest in one of three states: a guess with its counts, the draft being
 * made, or empty. GuessChest calls setData for all rows on each show, so whatever the last state
 * left behind is set anew or hidden.
 */
import type { net } from '@gen/net';
import { GuessRowUI } from '@gen/ui/soulmateGame/item/GuessRowUI';
import { Image } from '@/qj/engine';
import { ballOf } from '../ballColors';

const BALL = 84;
/** The middles of the places in a row. */
const PLACES = [98, 206, 314, 422];
const MIDDLE = 48;

/** A guess, or the places for one. An empty place has no colour. */
export class GuessRow extends GuessRowUI {
  readonly balls = PLACES.map(x => {
    const ball = Object.assign(new Image(), { width: BALL, height: BALL });
    ball.position.set(x - BALL / 2, MIDDLE - BALL / 2);
    return this.addChild(ball);
  });

  setData(
    number: number,
    colors: readonly (net.ColorType | undefined)[],
    counts?: net.ICmdGuessColorGuess,
    isNext = false,
  ) {
    this.lbNumber.text = `${number}`;
    this.imgRow.visible = isNext;
    this.balls.forEach((ball, place) => {
      const color = colors[place];
      ball.skin = color ? ballOf(color) : '';
    });
    this.boxCounts.visible = !!counts;
    // With two colours chosen the label asks for 2 more, with all four it invites the guess.
    const missing = PLACES.length - colors.filter(Boolean).length;
    this.lbLeft.text = isNext ? (missing ? `还差${missing}个` : '猜吧') : '';
    // The old counts may stay in their labels, as boxCounts is hidden by now.
    if (!counts) return;
    this.lbRight.text = `${counts.allRightCount}`;
    this.lbHalf.text = `${counts.halfRightCount}`;
  }
}
