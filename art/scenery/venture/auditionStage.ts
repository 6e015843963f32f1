import { across, ball, box, down, drawing, glow, line, lit, oval, shade, shape, times } from '../../lib/paint.ts';

// Where those stand who would have the roles: four on the upper stage, two before it on either side of the player.

const WIDTH = 1000;
const MIDDLE = WIDTH / 2;
const FRONT = 450;
/** Upper edge and foot of the wall between both floors. */
const WALL = [50, 214] as const;
/** Where the stairs end, and where the lower floor does if the upper one stands as far behind as on tall phones. */
const LAST_STEP = 223;
const BACK = WALL[1] - 180;

const GOLD = '#f4c25a';
const WOOD = '#d89c70';
const LACQUER = '#b8476a';

const UPPER = [-281, -94, 94, 281];
const LOWER = [-150, 0, 150];

const light = (x: number, y: number, rx: number) =>
  oval(x, y, rx * 1.3, rx * 0.4, glow('#fff4c8')) + oval(x, y, rx, rx * 0.24, '#fff2cc', 0.7);

const lamp = (x: number) =>
  oval(x, WALL[0] + 9, 24, 24, glow('#ffe9a0')) + oval(x, WALL[0] + 9, 6, 6, ball('#ffffff', '#fff0b0', GOLD));

function wall() {
  const [top, foot] = WALL;
  return [
    box(0, top, 1000, foot - top, down(lit(LACQUER, 0.08), shade(LACQUER, 0.42))),
    times(8, i => {
      const x = 8 + i * 124;
      return (
        box(x, top + 24, 116, 126, shade(LACQUER, 0.5), 12, 0.4) +
        line(`M${x + 12} ${top + 138}h92M${x + 12} ${top + 36}h92`, GOLD, 2.5, 0.35)
      );
    }),
    box(0, top, 1000, 18, down('#ffeeb8', GOLD, '#d98f3c')),
    times(25, i => lamp(20 + i * 40)),
  ].join('');
}

/** From one floor to the other, wider with every step. */
const stairs = () =>
  times(5, i => {
    const [half, y] = [84 + i * 9, WALL[0] + 6 + i * 33];
    return (
      box(MIDDLE - half, y, half * 2, 15, down('#fff0d8', lit(WOOD, 0.4)), 3) +
      box(MIDDLE - half, y + 13, half * 2, 22, across(shade(WOOD, 0.1), lit(WOOD, 0.12), shade(WOOD, 0.25))) +
      box(MIDDLE - 46 - i * 4, y, 92 + i * 8, 35, down('#f4708a', '#d94c68'))
    );
  });

/** The upper floor, with the wall below it. */
export const auditionStage = () =>
  drawing(
    [
      box(0, 0, WIDTH, WALL[0], down(shade(WOOD, 0.2), lit(WOOD, 0.3))),
      times(19, i =>
        line(`M${MIDDLE + (i - 9) * 52} 0L${MIDDLE + (i - 9) * 58} ${WALL[0]}`, shade(WOOD, 0.35), 2.5, 0.3),
      ),
      ...UPPER.map(x => light(MIDDLE + x, 37, 56)),
      wall(),
      stairs(),
    ].join(''),
    [0, 0, WIDTH, LAST_STEP],
  );

export const auditionFloor = () =>
  drawing(
    [
      box(0, BACK, WIDTH, WALL[1] - BACK, shade(WOOD, 0.24)),
      box(0, WALL[1], WIDTH, FRONT - WALL[1], down(shade(WOOD, 0.24), WOOD, lit(WOOD, 0.34))),
      times(17, i =>
        line(`M${MIDDLE + (i - 8) * 39} ${BACK}L${MIDDLE + (i - 8) * 92} ${FRONT}`, shade(WOOD, 0.35), 3, 0.3),
      ),
      shape(
        `M${MIDDLE - 64} ${BACK}h128V${WALL[1]}L${MIDDLE + 104} ${FRONT}H${MIDDLE - 104}L${MIDDLE - 64} ${WALL[1]}Z`,
        down('#d94c68', '#f0788c'),
      ),
      ...LOWER.map(x => light(MIDDLE + x, 334, 66)),
    ].join(''),
    [0, BACK, WIDTH, FRONT - BACK],
  );
