/*
 * Makes the skins of the dressing screen as SVG text: two edge tabs, a ring for worn items, and
 * rows of one to seven stars. Two more pictures are aliases of icons.
 */
import { aliases } from '../aliases.ts';
import { skin } from '../lib/picture.ts';

const svg = (width: number, height: number, art: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${art}</svg>`;

/** A tab at the right edge of the screen, which it runs out of. */
const edgeTab = (width: number, lip: string, edge: string, fill: string, shine: string) =>
  svg(
    width,
    84,
    `<path d="M${width} 4H28A26 26 0 0 0 2 30V58A26 26 0 0 0 28 84H${width}Z" fill="${lip}"/>
    <path d="M${width} 0H28A26 26 0 0 0 2 26V52A26 26 0 0 0 28 78H${width}Z" fill="${edge}"/>
    <path d="M${width} 4H28A22 22 0 0 0 6 26V52A22 22 0 0 0 28 74H${width}Z" fill="${fill}"/>
    <path d="M${width} 8H30A18 18 0 0 0 12 22H${width}Z" fill="${shine}"/>`,
  );

/**
 * The points reach from 1.2 to 24.8 across, so half of the 2.4 wide stroke just fits a width of 26
 * on both sides.
 */
const STAR = 'M13 1.5L16.6 9 24.8 10 18.8 15.7 20.3 23.8 13 19.8 5.7 23.8 7.2 15.7 1.2 10 9.4 9Z';
/**
 * Less than a star's width of 26: neighbours overlap by 8, the right one on top.
 */
const STAR_STEP = 18;
/**
 * The last star needs its full 26, those before it one step each: three take 18 * 2 + 26 = 62.
 */
const starsWidth = (count: number) => STAR_STEP * (count - 1) + 26;

const stars = (count: number) =>
  svg(
    starsWidth(count),
    26,
    Array.from(
      { length: count },
      (_, i) =>
        `<path transform="translate(${i * STAR_STEP})" d="${STAR}" fill="#FFC93C" stroke="#9A4E16" stroke-width="2.4" stroke-linejoin="round"/>`,
    ).join(''),
  );

/**
 * The sizes given here repeat those of the drawings' view boxes, so change both together.
 */
export const skins = () => [
  skin('dress/type-off', [98, 84], () => edgeTab(98, '#C98A54', '#D98C52', '#FFF6E2', '#FFFDF6')),
  skin('dress/type-on', [110, 84], () => edgeTab(110, '#A23420', '#C2492D', '#F7694A', '#FF8E6E')),
  skin(
    'dress/worn',
    [80, 80],
    () =>
      svg(80, 80, '<rect x="4" y="4" width="72" height="72" rx="30" fill="none" stroke="#57C069" stroke-width="7"/>'),
    { slice: [38, 38, 38, 38] },
  ),
  ...[1, 2, 3, 4, 5, 6, 7].map(count =>
    skin(`ui/common/newStar_h_0${count}.png`, [starsWidth(count), 26], () => stars(count), {
      atlas: 'dress',
      grows: true,
    }),
  ),
  ...aliases({
    'ui/dress/dress_icon_02.png': 'icon/lipstick',
    'ui/dress/dress_icon_09.png': 'icon/wrapped-gift',
  }),
];
