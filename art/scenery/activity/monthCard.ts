/*
 * Paints a month card as a framed picture with a bow, in the colours of its kind. monthCard
 * returns bare markup for use within other art, and monthCardSvg sets it into a drawing of its
 * own. The kinds differ in colour alone, since houses and stars come from the same seed.
 */
import {
  ball,
  box,
  dice,
  down,
  drawing,
  glow,
  line,
  lit,
  mix,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../../lib/paint.ts';
import { cloud, pagoda } from '../tale/things.ts';

// The month cards as things one would like to hold: the moon over the town, in silver, gold or rose.

export const MONTH_CARDS = {
  silver: { sky: ['#3f5fb0', '#7fa4e0', '#dce6fa'], metal: '#dfe8fa', moon: '#ffffff', town: '#4a5fa8' },
  gold: { sky: ['#b8563c', '#f09a4a', '#ffe2a0'], metal: '#ffd874', moon: '#fff3c0', town: '#a8483f' },
  life: { sky: ['#7a3f9c', '#d87fc0', '#ffd9dc'], metal: '#ffc6dc', moon: '#fff0f6', town: '#7f3f8c' },
} as const;
export type MonthCard = keyof typeof MONTH_CARDS;
/**
 * The card itself is 400 by 250. The margin of 20 holds the shadow and the bow, whose ribbons end
 * at 212 + 50 * 1.15 = 269.5, just within the lower edge at 270.
 */
export const CARD_BOX = [-20, -20, 440, 290] as const;

const FRAME = 'M34 0H366Q400 0 400 34V216Q400 250 366 250H34Q0 250 0 216V34Q0 0 34 0Z';

export function monthCard(kind: MonthCard) {
  const { sky, metal, moon, town } = MONTH_CARDS[kind];
  // Stars, far houses and near houses draw from this one row of numbers, in that order. One more
  // call in between would change whatever comes after it.
  const next = dice(4);
  // `y` is the ground line, and walls go 60 deeper, where the clip cuts them. Enough houses are
  // made to pass the right edge: 11 at a width of 40, 8 at 54.
  const houses = (y: number, tone: string, width: number) =>
    times(Math.ceil(430 / width), i => {
      const [x, high, w] = [i * width - 12 + next() * 6, 24 + next() * 34, width * 1.06];
      return (
        box(x, y - high, w, high + 60, down(lit(tone, 0.12), tone)) +
        shape(
          `M${round(x - 9)} ${round(y + 4 - high)}Q${round(x + w * 0.3)} ${round(y - 4 - high)} ${round(x + w / 2)} ${round(y - 20 - high)}Q${round(x + w * 0.7)} ${round(y - 4 - high)} ${round(x + w + 9)} ${round(y + 4 - high)}Z`,
          shade(tone, 0.3),
        ) +
        [0.2, 0.6].map(k => (next() > 0.2 ? box(x + w * k, y + 12 - high, 7, 10, '#ffdc82', 2) : '')).join('')
      );
    });
  const bow = [
    shape('M0 0C-46 -34 -62 14 -4 6ZM0 0C46 -34 62 14 4 6Z', down('#ff9a80', '#e0484e')),
    shape('M-3 4L-28 44L-14 40L-6 50L4 6ZM3 4L28 44L14 40L6 50L-4 6Z', down('#f4624f', '#c9384a')),
    oval(0, 2, 19, 19, '#c9783a') + oval(0, 0, 19, 19, ball('#fff8d0', '#ffd65e', '#ee9a36')),
    `<path d="M0 -11L3.2 -3.6L11 -3L5 2L7 10L0 5.6L-7 10L-5 2L-11 -3L-3.2 -3.6Z" fill="#ffffff"/>`,
  ].join('');
  // The picture reuses the outline of the card, shrunk around its middle, which leaves a metal rim
  // of 20 at the sides and 18.5 above and below. Corners and bow follow the closed group, so they
  // aren't clipped.
  return [
    put(6, 12, 1, shape(FRAME, '#3a1f4c', 0.3)),
    shape(FRAME, down('#ffffff', metal, shade(metal, 0.25), lit(metal, 0.5))),
    `<g transform="translate(200 125) scale(.9 .852) translate(-200 -125)"><clipPath id="card-${kind}"><path d="${FRAME}"/></clipPath><g clip-path="url(#card-${kind})">`,
    box(0, 0, 400, 250, down(...sky)),
    times(30, () => oval(next() * 400, next() * 130, 0.8 + next() * 1.6, 0.8 + next() * 1.6, '#ffffff', 0.9)),
    oval(280, 96, 170, 170, glow(moon)),
    oval(280, 96, 62, 62, ball('#ffffff', moon, mix(moon, sky[1], 0.3))),
    oval(300, 78, 10, 9, mix(moon, sky[1], 0.3), 0.5) +
      oval(262, 118, 14, 12, mix(moon, sky[1], 0.3), 0.4) +
      oval(306, 112, 6, 6, mix(moon, sky[1], 0.3), 0.5),
    put(334, 132, 0.5, `<g opacity=".9">${cloud('#ffffff')}</g>`) +
      put(196, 92, 0.36, `<g opacity=".7">${cloud('#ffffff')}</g>`),
    houses(206, mix(town, sky[1], 0.35), 40),
    put(82, 226, 0.7, pagoda(mix(town, '#ffffff', 0.25), shade(town, 0.2))),
    houses(238, town, 54),
    shape('M-40 250L90 0H150L20 250ZM60 250L190 0H206L76 250Z', '#ffffff', 0.16),
    '</g></g>',
    line('M36 9H364Q391 9 391 36V214Q391 241 364 241H36Q9 241 9 214V36Q9 9 36 9Z', '#ffffff', 2.5, 0.8),
    ...[
      [1, 1],
      [-1, 1],
      [1, -1],
      [-1, -1],
    ].map(
      ([sx, sy]) =>
        `<g transform="translate(${sx! > 0 ? 0 : 400} ${sy! > 0 ? 0 : 250}) scale(${sx} ${sy})">${shape('M8 62Q6 8 62 8Q60 22 44 24Q52 34 40 40Q34 52 24 44Q22 60 8 62Z', down('#ffffff', metal, shade(metal, 0.2)))}${oval(25, 25, 6, 6, ball('#ffffff', sky[1], town))}</g>`,
    ),
    put(352, 212, 1.15, bow),
  ].join('');
}

export const monthCardSvg = (kind: MonthCard) => drawing(monthCard(kind), CARD_BOX);
