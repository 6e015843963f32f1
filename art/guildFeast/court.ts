import { ball, down, drawing, glow, line, lit, oval, put, shade, shape, times, tinted } from '../lib/paint.ts';
import { field, SIDE } from '../manor/areas.ts';
import { houseArt } from '../manor/land.ts';
import { plum } from '../manor/planting.ts';
import { building } from '../scenery/guild/guildBuildings.ts';
import { at, type Point } from '../scenery/guild/guildShapes.ts';

// The host's yard on the evening of the feast, and the tables in it. It lies on the map of his estate.

/** The colour that evening gives to the land around, which the game tints itself. */
const EVENING = '#5878b8';

/** All colours but those of lanterns and gold. */
const UNLIT = /#(?!F2553F|FF9A7A|FFC84A)[\dA-F]{6}/g;

/** Its foot is where the map's ninth cell begins. */
export const COURT = [-520, -464, 1040, 860] as const;

const paperLantern = [
  oval(0, 16, 46, 46, glow('#ffc46a')),
  line('M0 -6V2', '#8a4a3a', 3),
  oval(0, 16, 15, 16, ball('#ffd27a', '#ff8a4c', '#e2553c')),
  line('M-7 4Q-12 16 -7 28M7 4Q12 16 7 28', '#ffcf6b', 2, 0.7),
  line('M-7 1H7M-7 31H7M0 33V46', '#ffcf6b', 4),
].join('');

/** A rope of lanterns between two poles. */
function rope([x1, y1]: Point, [x2, y2]: Point, count: number) {
  const spot = (k: number): Point => [x1 + (x2 - x1) * k, y1 + (y2 - y1) * k + 130 * k * (1 - k) * 0.5];
  return (
    line(`M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + 65 * 0.5} ${x2} ${y2}`, '#8a5a5c', 4) +
    times(count, i => {
      const [x, y] = spot((i + 0.5) / count);
      return put(x, y + 4, 0.86, paperLantern);
    })
  );
}

const pole = ([x, y]: Point, high: number) =>
  line(`M${x} ${y}V${y - high}`, '#a8503f', 9) +
  line(`M${x - 2} ${y}V${y - high}`, '#e0805c', 3) +
  oval(x, y - high, 7, 7, '#ffcf6b');

/** A carpet as large as the yard: nobody has to look for a lost chopstick in the grass. */
function carpet() {
  const ring = (inset: number, color: string) => field(inset, inset, SIDE - inset * 2, SIDE - inset * 2, color);
  const middle = SIDE / 2;
  const flower = (u: number, v: number, size: number) => {
    const [x, y] = at(u, v);
    return times(8, i => {
      const angle = (i * Math.PI) / 4;
      return oval(
        x + Math.cos(angle) * 26 * size,
        y + Math.sin(angle) * 13 * size,
        15 * size,
        8 * size,
        i % 2 ? '#f6b06c' : '#ffd08a',
        0.8,
      );
    });
  };
  return [
    ring(10, '#ffcf8a'),
    ring(16, '#a83c4c'),
    ring(30, '#f2b468'),
    ring(34, '#d2604c'),
    ring(60, '#da6c52'),
    flower(middle, middle, 1.8),
    [70, SIDE - 70].flatMap(u => [70, SIDE - 70].map(v => flower(u, v, 0.7))).join(''),
  ].join('');
}

/** The tip of the lower roof over the yard. */
const EAVES: Point = [0, -160];

/** On the day of the flowers every tree gets red ribbons, and a wish with each. */
const blossoms = () =>
  put(
    ...at(SIDE / 2 + 12, SIDE / 2 + 12),
    0.58,
    [
      oval(0, 6, 44, 18, '#5a2350', 0.3),
      put(0, -20, 0.96, plum('#ff9dba', '#fff2f4')),
      shape('M-30 -30H30L23 4Q0 14 -23 4Z', down('#5f9cc8', '#3f74a8')) + line('M-32 -30H32', '#ffd98a', 7),
      [
        [-44, -104],
        [-22, -128],
        [6, -96],
        [24, -134],
        [44, -102],
      ]
        .map(([x, y]) => line(`M${x} ${y}q-5 12 1 24q5 10 -1 20`, '#e8483f', 5) + oval(x!, y!, 5, 4, '#ffcf6b'))
        .join(''),
    ].join(''),
  );

function court() {
  const [left, right] = [at(-4, SIDE), at(SIDE, -4)];
  const small = [60, 130, 200, 270].flatMap(k => [at(k, SIDE + 4), at(SIDE + 4, k)]);
  return [
    tinted(
      houseArt().replace(UNLIT, color => color.toLowerCase()),
      EVENING,
    ),
    oval(0, -150, 330, 150, glow('#ffb85c'), 0.55),
    oval(-372, -40, 150, 80, glow('#ffb85c'), 0.5) + oval(372, -40, 150, 80, glow('#ffb85c'), 0.5),
    carpet(),
    oval(0, 176, 500, 260, glow('#ffd68a'), 0.6),
    blossoms(),
    pole(left, 126) + pole(right, 126),
    rope([left[0], left[1] - 122], EAVES, 6),
    rope(EAVES, [right[0], right[1] - 122], 6),
    small
      .map(
        ([x, y]) =>
          oval(x, y - 6, 34, 20, glow('#ffcf6b')) + oval(x, y - 7, 8, 9, ball('#fff4c2', '#ffc45c', '#f08a4c')),
      )
      .join(''),
  ].join('');
}
export const courtSvg = () => drawing(building(court()), COURT);

/** The middle of the table's top is 0, 0. */
export const TABLE = [-62, -32, 124, 86] as const;
/** Of the cloths: no two tables side by side wear the same. */
export const CLOTHS = ['#e8604e', '#3f9f98', '#f0a53c', '#9a6cc4'];

function table(cloth: string) {
  const folds = times(7, i => {
    const x = -45 + i * 15;
    return line(`M${x} ${17 - Math.abs(x) * 0.16}v19`, shade(cloth, 0.22), 4, 0.6);
  });
  const cup = (x: number, y: number, color: string) => oval(x, y, 7.5, 4, '#ffffff') + oval(x, y - 0.6, 5, 2.4, color);
  return [
    oval(2, 38, 58, 15, '#5a2350', 0.3),
    shape('M-52 0V32Q-44 42 -34 37Q-24 48 -12 42Q0 51 12 42Q24 48 34 37Q44 42 52 32V0Z', cloth),
    folds,
    line('M-52 31Q-44 41 -34 36Q-24 47 -12 41Q0 50 12 41Q24 47 34 36Q44 41 52 31', '#ffd98a', 3.4),
    oval(0, 1, 54, 27, shade(cloth, 0.12)) + oval(0, -1, 54, 26, lit(cloth, 0.24)),
    oval(0, -1, 46, 21.5, '#fff2d8') + oval(-6, -4, 34, 13, '#ffffff', 0.6),
    cup(-33, 1, '#8ccf6a') + cup(33, 1, '#ffb84c') + cup(-19, 12, '#f28a9c') + cup(19, 12, '#c8864c'),
  ].join('');
}
export const tableSvg = (cloth: string) => drawing(table(cloth), TABLE);

export const PLATE = [-44, -34, 88, 68] as const;

/** What a dish is served on. When it is ready, the lamps seem to shine on it alone. */
export const plateSvg = (ready = false) => drawing(plate(ready), PLATE);

const plate = (ready = false) =>
  (ready ? oval(0, 0, 44, 34, glow('#ffb51e')) + oval(0, 0, 43, 30, glow('#ffd84c')) : '') +
  oval(0, 3, 30, 13, '#b8806c', 0.5) +
  oval(0, 0, 30, 13, ready ? '#ffcf4c' : '#d4e0ea') +
  oval(0, -1, 27, 11, '#ffffff') +
  oval(0, 0, 19, 7, ready ? '#fff0c4' : '#e6eef4');

/** A lid of celadon with a golden knob. */
export const coveredSvg = () =>
  drawing(
    plate() +
      shape('M-25 0Q-25 -26 0 -27Q25 -26 25 0Q0 11 -25 0Z', ball('#eafaf2', '#8fd0bc', '#4f9a94')) +
      line('M-24 -3Q0 7 24 -3', '#ffd98a', 3.4) +
      oval(0, -29, 5, 4.6, ball('#fff4c2', '#ffc45c', '#d98a2a')),
    PLATE,
  );
