import { across, ball, box, down, drawing, line, lit, oval, put, shade, shape, times } from '../../lib/paint.ts';

// The calendar in the square: today's leaf says what is compared, and somebody lifts its corner to show tomorrow's.

const LEAF_COLORS = ['#f7694a', '#f0a030', '#57b06c', '#45a0d8', '#8f74d8', '#e8688c', '#3fa79c'] as const;
const DAY_LEAF = [-240, -460, 500, 490] as const;

const [WIDE, TOP, FOOT] = [190, -362, -32];
/** The lower edge of a leaf that is being lifted at its right end, and where the paper begins to bend. */
const EDGE = `C150 -196 84 -204 20 -164C-46 -120 -104 -48 ${-WIDE} ${FOOT}`;
const BEND = `C-112 -70 -60 -144 8 -192C70 -234 150 -226 ${WIDE} -262`;

const paper = (color: string) =>
  box(-WIDE, TOP, WIDE * 2, FOOT - TOP, down('#fffdf4', lit(color, 0.8)), 10) +
  line(`M${-WIDE + 12} ${FOOT - 12}H${WIDE - 12}V${TOP + 20}`, lit(color, 0.5), 3, 0.8);

const colorOf = (day: number) => LEAF_COLORS[day % LEAF_COLORS.length]!;

/** The frame with tomorrow's leaf. Each day has its own colour, from 0 on. */
const calendarBack = (day: number) =>
  [
    oval(10, 4, 214, 20, '#5a2350', 0.22),
    line('M-150 -380L-186 2M150 -380L186 2', '#8f5440', 17),
    line('M-153 -380L-189 0M147 -380L183 0', '#c98a5c', 9),
    box(-WIDE - 14, TOP - 4, WIDE * 2 + 28, FOOT - TOP + 18, across('#d59a68', '#b9754e', '#96583f'), 16),
    // leaves that are still to come
    times(4, i =>
      box(-WIDE + 3 - i, TOP + 6, WIDE * 2 - 6 + i * 2, FOOT - TOP + 2 - i * 2, i % 2 ? '#e9d3b0' : '#fff8e6', 9),
    ),
    paper(colorOf(day + 1)),
  ].join('');

/** Today's leaf, lifted at its corner. */
function liftedLeaf(day: number) {
  const sheet = `M${-WIDE} ${TOP}H${WIDE}V-262Q${WIDE + 6} -246 216 -246${EDGE}Z`;
  return [
    // its shadow falls on tomorrow
    shape(
      `M${WIDE} -262V-206C140 -168 92 -176 34 -140C-34 -98 -96 -36 ${-WIDE} ${FOOT}L${-WIDE} -120Z`,
      '#5a2350',
      0.13,
    ),
    shape(sheet, down('#fffefa', '#fff6e2')),
    // the paper bends towards the light
    shape(`M216 -246${EDGE}${BEND}Q${WIDE + 6} -248 216 -246Z`, across('#fff8e8', '#f3dbb4', '#e4bd8e')),
    line(`M216 -246${EDGE}`, shade(colorOf(day), 0.06), 3, 0.45),
  ].join('');
}

/** The board on top holds all leaves. */
function calendarBoard(day: number) {
  const color = colorOf(day);
  return [
    box(-WIDE - 18, TOP - 72, WIDE * 2 + 36, 84, shade(color, 0.3), 20),
    box(-WIDE - 18, TOP - 76, WIDE * 2 + 36, 80, down(lit(color, 0.26), color), 20),
    box(-WIDE - 8, TOP - 70, WIDE * 2 + 16, 22, '#ffffff', 12, 0.24),
    [-140, 140].map(x => oval(x, TOP - 36, 13, 13, ball('#fff6cf', '#f6c04e', '#b9752e'))).join(''),
    // scraps of the days that are over
    times(9, i =>
      shape(`M${-150 + i * 36} ${TOP + 3}l${10 + (i % 3) * 4} 0l-${4 + (i % 2) * 5} ${7 + (i % 3) * 3}Z`, '#f3dcb4'),
    ),
  ].join('');
}

/** What the game lays one over the other, for the leaf moves between the other two. */
export const LEAF_PARTS = { back: calendarBack, leaf: liftedLeaf, board: calendarBoard };
export type LeafPart = keyof typeof LEAF_PARTS;
export const dayLeafSvg = (part: LeafPart, day: number) => drawing(LEAF_PARTS[part](day), DAY_LEAF);

const crate = (color = '#f3c084') =>
  oval(6, 2, 54, 8, '#5a2350', 0.24) +
  box(-44, -54, 88, 54, across(color, shade(color, 0.18), shade(color, 0.4)), 7) +
  box(-44, -54, 88, 13, lit(color, 0.4), 6) +
  line('M-34 -28H34M-34 -12H34', '#a5623f', 3.4, 0.6) +
  line('M-30 -40V0M30 -40V0', '#b9754e', 5, 0.6);

/** She is not tall enough for tomorrow. Her soles are 102 above the ground. */
const lifterCrates = () => put(4, 0, 1.16, crate()) + put(0, -58, 0.88, crate('#f0b07c'));
export const lifterCratesSvg = () => drawing(lifterCrates(), [-80, -120, 160, 140]);

/** The stool that once was voted the best shop of the street: it is high enough for one. */
const firstStool = () =>
  [
    oval(6, 3, 66, 12, '#5a2350', 0.24),
    line('M-34 -70L-46 0M34 -70L46 0', '#9a5a44', 13),
    line('M-36 -70L-48 -2M32 -70L44 -2', '#cf8d5e', 6),
    line('M-41 -30H41', '#b9734e', 9),
    // the leg that was put on later
    line('M12 -70L18 -3', '#7fb7a8', 11),
    box(-56, -86, 112, 22, '#96563f', 11),
    box(-56, -90, 112, 20, down('#ffd9a4', '#e0a066'), 10),
    line('M-40 -82H8M20 -82H40', '#c98450', 2.4, 0.6),
  ].join('');
export const firstStoolSvg = () => drawing(firstStool(), [-80, -100, 160, 120]);

/** A cushion for whoever sits there today; nobody yet: it lies there alone. */
const stoolCushion = (color = '#f7694a') =>
  shape(
    'M-46 -88Q-54 -104 -38 -108Q0 -116 38 -108Q54 -104 46 -88Q0 -80 -46 -88Z',
    ball(lit(color, 0.5), color, shade(color, 0.26)),
  ) +
  line('M-40 -94Q0 -86 40 -94', lit(color, 0.4), 2.4, 0.7) +
  put(0, -101, 1, oval(0, 0, 5, 3.4, '#ffe08a'));
export const stoolCushionSvg = () => drawing(stoolCushion(), [-60, -120, 120, 44]);
