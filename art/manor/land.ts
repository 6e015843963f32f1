import { bush, tree } from '../city/plants.ts';

/** The land repeats every so many design pixels: one plot in the middle, and a quarter of another in each corner. */
export const LAND = { width: 880, height: 440 };

const GREEN = '#5DBB5A';
const PINK = '#FF9DB8';

/** What grows on a plot where nobody has built: there is a clearing in its middle. */
const WOOD: [x: number, y: number, size: number, art: string][] = [
  [0, -72, 1.4, tree(GREEN)],
  [92, -66, 1.25, tree(PINK)],
  [-100, -62, 1.3, tree('#7CC86A')],
  [178, -42, 1.35, tree(GREEN)],
  [-186, -30, 1.45, tree(PINK)],
  [-262, 2, 1.2, tree(GREEN)],
  [262, 4, 1.25, tree('#7CC86A')],
  [-196, 46, 1.3, bush('#FFE27A')],
  [204, 48, 1.5, bush('#FF9DB0')],
  [-118, 92, 1.5, bush('#FF9DB0')],
  [96, 100, 1.25, bush('#fff')],
  [-8, 142, 1.4, bush('#FFE27A')],
];

const FLOWERS = [
  [-150, 18, '#fff'],
  [-64, 66, '#FFE27A'],
  [48, 70, '#FF9DB0'],
  [148, 12, '#fff'],
  [150, 72, '#FFE27A'],
  [-60, 118, '#fff'],
  [44, 128, '#FF9DB0'],
] as const;

const diamond = (half: number, color: string) =>
  `<path d="M0 ${-half}L${2 * half} 0L0 ${half}L${-2 * half} 0Z" fill="${color}"/>`;

const flower = ([x, y, color]: (typeof FLOWERS)[number]) =>
  `<g transform="translate(${x} ${y})" fill="${color}"><circle cx="-4" r="4"/><circle cx="4" r="4"/><circle cy="-4" r="4"/><circle cy="4" r="4"/>
  <circle r="2.6" fill="#F2A83B"/></g>`;

const plot = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})">${diamond(203, '#86C45A')}${diamond(199, '#9BD66B')}${diamond(168, '#A6DE74')}
  ${FLOWERS.map(flower).join('')}
  ${WOOD.map(([x, y, size, art]) => `<g transform="translate(${x} ${y}) scale(${size})">${art}</g>`).join('')}</g>`;

/** The estate as it was found: groves, and sandy paths between them. */
export function land() {
  const { width, height } = LAND;
  const corners = [0, width].flatMap(x => [0, height].map(y => plot(x, y)));
  return `<rect width="${width}" height="${height}" fill="#F0DFB4"/>${corners.join('')}${plot(width / 2, height / 2)}`;
}
