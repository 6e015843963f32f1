import { readFileSync } from 'node:fs';
import { iconPng } from '../icons.ts';
import { image } from '../lib/svg.ts';

const sign = (x: number, y: number, width: number, height: number, color: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${height / 2}" fill="${color}"/>`;

/** The game's name as outlines: the only words that are part of a picture. */
const words = () => readFileSync(new URL('words.svg', import.meta.url), 'utf8').replace(/<\/?svg[^>]*>/g, '');

/** The game's name on its sign, with the star over it. */
export function logo() {
  const place = (name: string, x: number, y: number, size: number, turn = 0) =>
    `<g transform="rotate(${turn} ${x} ${y})">${image(iconPng(name, 256))(x, y, size)}</g>`;
  return `${sign(105, 168, 540, 188, '#A23420')}${sign(105, 156, 540, 188, '#FFFDF6')}${sign(119, 170, 512, 160, '#F7694A')}
    <path d="M131 232C136 200 164 182 200 182H550C586 182 614 200 619 232C606 214 586 206 560 206H190C164 206 144 214 131 232Z" fill="#fff" opacity=".28"/>
    <rect x="255" y="335" width="240" height="49" rx="20" fill="#9C5630"/>
    <rect x="255" y="331" width="240" height="50" rx="20" fill="#FFFDF6"/><rect x="258" y="334" width="234" height="44" rx="17" fill="#FFEFCF"/>
    ${words()}
    ${place('glowing-star', 375, 146, 118)}${place('coin', 116, 177, 70, -12)}${place('shopping-bags', 634, 181, 82, 8)}`;
}
