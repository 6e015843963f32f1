import { bush, tree } from '../city/plants.ts';
import { box, glow, oval, rising } from '../lib/paint.ts';
import { bunch } from '../scenery/brush.ts';

// Small things of the login screen, and the hill of single shops.

/** Sixteen rays of light from a point. */
function rays(x: number, y: number, strength: number) {
  const reach = 900;
  const wedges = Array.from({ length: 16 }, (_, i) => {
    const edge = (degrees: number) => {
      const angle = ((i * 22.5 + degrees) * Math.PI) / 180;
      return `${(x + reach * Math.sin(angle)).toFixed(1)} ${(y - reach * Math.cos(angle)).toFixed(1)}`;
    };
    return `M${x} ${y}L${edge(-6.2)}L${edge(6.2)}Z`;
  });
  return `<path d="${wedges.join('')}" fill="#fff" fill-opacity="${strength}"/>`;
}

const air = (top: string, bottom: string) =>
  `<linearGradient id="air" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;

const plant = (x: number, y: number, size: number, art: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${art}</g>`;

/** The green hill that a single shop is shown on. */
export const meadow = () =>
  `<defs>${air('#84D2F4', '#C6ECF8')}<clipPath id="card"><rect width="588" height="372" rx="28"/></clipPath></defs>
    <g clip-path="url(#card)"><rect width="588" height="372" fill="url(#air)"/>${rays(294, 210, 0.32)}
    <ellipse cx="294" cy="412" rx="440" ry="164" fill="#A6DE74"/><ellipse cx="294" cy="452" rx="470" ry="178" fill="#96D264"/></g>
    ${plant(74, 300, 1.2, tree())}${plant(517, 300, 1.2, tree('#7CCB63'))}${plant(120, 342, 1.1, bush('#FF9DB0'))}${plant(470, 342, 1.1, bush('#FFE27A'))}`;

/** The frame of the age rating; its words are the game's. */
export const ageMark = () =>
  `<rect width="76" height="96" rx="13" fill="#23883B"/><rect x="1" y="1" width="74" height="94" rx="12" fill="#2F9A49"/>
  <path d="M5 56V13a8 8 0 0 1 8-8H63a8 8 0 0 1 8 8V56Z" fill="#FFFDF6"/>`;

/** The lamp of a server's state. */
export const lamp = (color: string) =>
  `<circle cx="12" cy="12" r="11" fill="#FFFDF6"/><circle cx="12" cy="12" r="8.5" fill="${color}"/>`;

/** Peonies in the corners of the screen. */
export const flowers = () => bunch(0, 0, 1.3, ['#ff8fae', '#ffc07a', '#d9a0f0']);

/** Night at the foot of the screen, on which its words are read. */
export const veil = () => box(0, 0, 16, 280, rising('#2c1a4c'));

/** Flickers around the lantern in her hand. */
export const lampGlow = () => oval(0, 0, 150, 150, glow('#ffe2a0'));
