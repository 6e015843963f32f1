/*
 * Paints the square at a chosen hour, and a separate strip of clouds and garlands for the sky
 * above it. The hour picks one palette from the table, and the scene is then laid down from far to
 * near: sky, sun, hills, houses, ground, slabs, lamp, garlands and drifting leaves. The ground
 * follows the houses and trees so that it hides whatever of them reaches below its upper edge at
 * 506.
 */
import {
  ball,
  box,
  dice,
  down,
  drawing,
  falling,
  glow,
  lit,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../../lib/paint.ts';
import { bush, cloud, garland, house, post, tree } from '../tale/things.ts';

// The square in front of the noodle shop, where two people with the same number find out who is the first.

export const CONTEST_SQUARE = [-125, 0, 1000, 900] as const;
/**
 * The constant types keep the colour lists at a fixed length, so ground[1] is known to exist. A
 * value of lamps other than 0 also adds the pool of light on the ground.
 */
export const SQUARE_HOURS = {
  day: {
    sky: ['#86cdf0', '#cdeef2', '#fff2d2'],
    far: '#a8dcc4',
    ground: ['#ffe9c4', '#efc190'],
    stone: '#fff7e4',
    sun: '#fff3b8',
    cloud: '#ffffff',
    lamps: 0,
  },
  afternoon: {
    sky: ['#5fb4ec', '#ffe0c0', '#fff0c4'],
    far: '#c4d89a',
    ground: ['#fff0c8', '#eec78c'],
    stone: '#fffaf0',
    sun: '#fff6c0',
    cloud: '#ffffff',
    lamps: 0,
  },
  dusk: {
    sky: ['#6a62b8', '#d98ab0', '#ffc48c'],
    far: '#9a8fc0',
    ground: ['#f3c49c', '#b98088'],
    stone: '#ffe2bc',
    sun: '#ffd98a',
    cloud: '#f7c4cc',
    lamps: 0.8,
  },
} as const;
/**
 * Taken from the table's keys, so a new hour needs only a new entry with the same fields.
 */
export type SquareHour = keyof typeof SQUARE_HOURS;

/** Slabs that grow towards the viewer. */
function slabs(color: string) {
  return times(11, row => {
    // Depth grows with the square of the row, and the foot of one row is the top of the next: row
    // 2 reaches from 520.4 to 538.4, row 3 from there to 563.6.
    const [top, foot] = [506 + row * row * 3.6, 506 + (row + 1) ** 2 * 3.6];
    // The x of joint k at height y. Slabs are 70 wide at 506 and 132 at 606, spreading from the
    // middle at 375; odd rows are shifted by half a slab.
    const at = (k: number, y: number) => round(375 + (k - 5 + (row % 2) * 0.5) * (70 + (y - 506) * 0.62));
    return times(11, i =>
      (row * 3 + i) % 3 === 1
        ? ''
        : `<path d="M${at(i, top) + 2} ${round(top + 1)}H${at(i + 1, top) - 2}L${at(i + 1, foot) - 3} ${round(foot - 2)}H${at(i, foot) + 3}Z" fill="${color}" opacity="${(row + i) % 2 ? 0.5 : 0.3}"/>`,
    );
  });
}

function contestSquare(hour: SquareHour = 'day') {
  // The colour is renamed because `cloud` is already the function that draws one.
  const { sky, far, ground, stone, sun, cloud: white, lamps } = SQUARE_HOURS[hour];
  const next = dice(12);
  return [
    box(-125, 0, 1000, 540, down(...sky)),
    oval(560, 240, 260, 230, glow(sun)) + oval(560, 240, 40, 40, ball('#ffffff', sun)),
    `<g opacity=".85">${put(60, 240, 0.9, cloud(white))}${put(420, 270, 0.7, cloud(white))}${put(730, 220, 0.8, cloud(white))}</g>`,
    shape('M-125 470Q40 380 230 446Q420 360 610 440Q760 390 875 450V540H-125Z', down(lit(far, 0.3), far)),
    put(-34, 512, 1.06, house({ wall: '#ffe6c4', roof: '#d9604f', trim: '#a5553f', floors: 2, awning: '#f7694a' })),
    put(160, 500, 0.8, house({ wall: '#fff0dc', roof: '#5b8f8a', trim: '#a5553f', awning: '#ffa63e' })),
    put(470, 502, 0.84, house({ wall: '#ffeed6', roof: '#4a7fa8', trim: '#a5553f', floors: 2, awning: '#43b5a0' })),
    put(800, 520, 1.1, house({ wall: '#ffe2c8', roof: '#8f6aa8', trim: '#a5553f', floors: 2, awning: '#f7839a' })),
    put(640, 520, 1.3, tree('#f2a644')) + put(330, 506, 0.74, tree('#7cc36a')),
    shape('M-125 506H875V900H-125Z', down(...ground)),
    slabs(stone),
    shape('M-125 500Q375 490 875 500V512Q375 504 -125 512Z', shade(ground[1], 0.1), 0.4),
    put(88, 520, 0.5, bush('#7cc36a', '#ffd25a')) + put(404, 516, 0.54, bush('#6cbf74', '#ff9db0')),
    put(752, 566, 0.94, post(lamps)),
    garland([-60, 300], [330, 262], 5, 0.5, 34) + garland([330, 262], [830, 300], 6, 0.5, 38),
    lamps ? oval(375, 600, 420, 110, glow('#ffc46a'), 0.6) : '',
    times(26, () => {
      // Numbers are drawn in the order x, y, colour, turn, so one more call in between would
      // change the leaves after it. A draw of 0.5 for both gives 375, 440.
      const [x, y] = [next() * 960 - 105, 250 + next() * 380];
      return `<path d="M0 5C-9 -2 -7 -13 0 -19C7 -13 9 -2 0 5Z" fill="${['#f7a044', '#ffcf5a', '#e8704a'][Math.floor(next() * 3)]}" transform="translate(${round(x)} ${round(y)}) rotate(${round(next() * 360)}) scale(.6)"/>`;
    }),
    box(-125, 0, 1000, 150, falling(shade(sky[0], 0.08)), 0, 0.35),
  ].join('');
}
/** What hangs above the square on tall phones, at any hour. */
export const CONTEST_SKY = [0, 0, 750, 400] as const;
/**
 * No background is painted, so whatever lies behind shows through. The garlands start and end
 * outside the frame, and each pair shares a point, such as 420, 196, so that it reads as one
 * string.
 */
export const contestSkySvg = () =>
  drawing(
    [
      `<g opacity=".55">${put(190, 150, 0.9, cloud('#ffffff'))}${put(560, 96, 0.7, cloud('#ffffff'))}${put(600, 330, 1, cloud('#ffffff'))}${put(70, 372, 0.7, cloud('#ffffff'))}</g>`,
      garland([-40, 150], [420, 196], 6, 0.5, 40) + garland([420, 196], [800, 130], 5, 0.5, 36),
      garland([-40, 292], [300, 250], 5, 0.5, 34) + garland([300, 250], [800, 300], 6, 0.5, 40),
    ].join(''),
    CONTEST_SKY,
  );
export const contestSquareSvg = (hour?: SquareHour) => drawing(contestSquare(hour), CONTEST_SQUARE);
