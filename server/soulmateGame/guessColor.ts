import { net } from '@gen/net';
import { HINT_AFTER, PLACES, TRIES } from '@/game/view/soulmateGame/guessColor';
import { pick } from '@/qj/util/chance';

type Code = net.ColorType[];

/** A hidden code, the guesses at it, and the places that were shown. */
export interface Secret {
  code: Code;
  guesses: Code[];
  shown: number[];
}

const { blue, red, green, yellow, pink, white } = net.ColorType;
const COLORS: Code = [blue, red, green, yellow, pink, white];

/** A guess as it came; nothing when a place is empty or a colour unknown. */
export function codeOf(balls: readonly net.ICmdGuessColorBall[]): Code | undefined {
  const places = Array.from({ length: PLACES }, (_, place) => balls.find(({ index }) => index === place));
  const code = places.flatMap(ball => COLORS.find(color => color === ball?.color) ?? []);
  return balls.length === PLACES && code.length === PLACES ? code : undefined;
}

export function hide(): Secret {
  const code: Code = [];
  while (code.length < PLACES) code.push(pick(COLORS.filter(color => !code.includes(color)))!);
  return { code, guesses: [], shown: [] };
}

export function compare(code: Code, guess: Code) {
  const allRightCount = code.filter((color, place) => guess[place] === color).length;
  const known = COLORS.reduce((sum, color) => {
    const countIn = (balls: Code) => balls.filter(ball => ball === color).length;
    return sum + Math.min(countIn(code), countIn(guess));
  }, 0);
  return { allRightCount, halfRightCount: known - allRightCount };
}

/** Notes a guess. After a few he lets one ball be seen that was not found yet, and all of them at the end. */
export function guess(secret: Secret, balls: Code) {
  const { code, guesses, shown } = secret;
  guesses.push(balls);
  const isWon = balls.every((color, place) => color === code[place]);
  const isOver = isWon || guesses.length === TRIES;
  const places = code.map((_, place) => place);
  if (isOver) secret.shown = places;
  else if (guesses.length === HINT_AFTER) shown.push(pick(places.filter(place => balls[place] !== code[place]))!);
  return { isWon, isOver };
}

export const ballsOf = (code: Code) => code.map((color, index) => ({ index, color }));

export const shownOf = ({ code, shown }: Secret) => ballsOf(code).filter(({ index }) => shown.includes(index));
