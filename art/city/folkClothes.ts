/*
 * Holds the clothes and head ornaments as functions that return SVG pieces in the coordinates of
 * the figure in folk.ts. Outfits take two colours and also lean on the gradient with the id cloth,
 * which that file must define in the same SVG. The keys of both tables are the names a Look may
 * choose from.
 */
import { tint } from './tint.ts';

// Clothes of the small people, cut for a body between the shoulders at y 156 and the hem at y 247.
// `cloth` is the drawing's gradient in the main colour.
const TORSO = '<path d="M68 160h64c6 10 10 34 11 66 0 6-4 9-9 9H66c-5 0-9-3-9-9 1-32 5-56 11-66Z" fill="url(#cloth)"/>';

type Outfit = (main: string, second: string) => string;

/**
 * Using satisfies checks the functions yet keeps the exact keys, from which Look takes its outfit
 * names. The body in folk.ts tests for dress and qipao to show bare legs, so another outfit with a
 * skirt has to be added there too.
 */
export const OUTFITS = {
  // Has its own flared outline in place of TORSO. The main colour arrives through the gradient, so
  // the argument goes unused.
  dress: (_main, second) =>
    `<path d="M70 160h60l20 74c2 9-4 13-12 13H62c-8 0-14-4-12-13Z" fill="url(#cloth)"/>
    <path d="M50 232l-1 6c0 6 5 9 13 9h76c8 0 13-3 13-9l-1-6c-17 7-83 7-100 0Z" fill="${second}"/>
    <path d="M74 158c8 16 18 20 26 20s18-4 26-20l-8-6H82Z" fill="#fff"/>
    <path d="M100 178l-15-9c-3 6-3 12 0 17Zl15-9c3 6 3 12 0 17Z" fill="${second}"/>
    <circle cx="100" cy="178" r="4.5" fill="${tint(second, -0.2)}"/>`,

  suit: (main, second) =>
    `${TORSO}<path d="M84 154l16 42 16-42Z" fill="#fff"/>
    <path d="M96 168h8l5 24-9 10-9-10Z" fill="${second}"/>
    <path d="M82 154l18 46-8 0-22-34ZM118 154l-18 46h8l22-34Z" fill="${tint(main, -0.14)}"/>
    <circle cx="100" cy="213" r="3.5" fill="${tint(main, 0.5)}"/>`,

  // The straps come last and run from the bib up to the shoulders, over shirt and collar.
  apron: (_main, second) =>
    `${TORSO}<path d="M80 156c4 12 12 16 20 16s16-4 20-16Z" fill="#fff"/>
    <path d="M78 180h44l4 12c8 2 10 6 10 14v24c0 7-4 10-10 10H74c-6 0-10-3-10-10v-24c0-8 2-12 10-14Z" fill="${second}"/>
    <path d="M84 208h32v10c0 8-6 11-16 11s-16-3-16-11Z" fill="${tint(second, -0.14)}"/>
    <path d="M80 182l-6-22M120 182l6-22" stroke="${second}" stroke-width="6"/>`,

  hoodie: main =>
    `${TORSO}<path d="M66 164c10-12 58-12 68 0-4 16-20 22-34 22s-30-6-34-22Z" fill="${tint(main, -0.13)}"/>
    <path d="M90 184v18M110 184v18" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
    <path d="M78 214h44l5 14H73Z" fill="${tint(main, -0.13)}"/>`,

  // The collar is filled with plain main, since the cloth gradient would squeeze its whole fade
  // into that small shape.
  qipao: (main, second) =>
    `<path d="M70 160h60c4 20 6 30 14 76 1 8-4 11-10 11H66c-6 0-11-3-10-11 8-46 10-56 14-76Z" fill="url(#cloth)"/>
    <path d="M86 150h28v14H86Z" fill="${main}"/>
    <path d="M100 164c4 12 18 14 32 18" stroke="${second}" stroke-width="5" fill="none" stroke-linecap="round"/>
    <circle cx="103" cy="170" r="4" fill="${second}"/><circle cx="120" cy="180" r="4" fill="${second}"/>
    <path d="M56 234c20 7 68 7 88 0l1 5c0 6-5 8-11 8H66c-6 0-11-2-11-8Z" fill="${second}"/>
    <g fill="${second}" opacity=".75"><circle cx="80" cy="210" r="5"/><circle cx="92" cy="216" r="5"/><circle cx="84" cy="221" r="5"/></g>`,
} satisfies Record<string, Outfit>;

/**
 * The circle sits 10 above the origin and turns around it: at 72 degrees its middle lands near
 * 9.5, -3.1. Five such steps close the ring.
 */
const petal = (angle: number) => `<circle cx="0" cy="-10" r="9" transform="rotate(${angle})" fill="#ff7d92"/>`;

/** Things on the head, over the hair. */
export const EXTRAS = {
  flower: () =>
    `<g transform="translate(152 50)">${[0, 72, 144, 216, 288].map(petal).join('')}<circle r="7" fill="#ffd65a"/></g>`,
  // The move comes before the turn, so the bow tilts around its own knot.
  bow: () =>
    `<g transform="translate(150 38) rotate(20)">
    <path d="M0 0l-24-15c-6 10-6 20 0 30Zl24-15c6 10 6 20 0 30Z" fill="#ff5f6f"/><circle r="8" fill="#e2434f"/></g>`,
  // The lenses are centred on 74 and 126, the eye middles in folk.ts, and have to move along with
  // them.
  glasses: () =>
    `<g fill="none" stroke="#6b4a3a" stroke-width="4.5">
    <rect x="55" y="89" width="38" height="34" rx="15" fill="#fff" fill-opacity=".22"/>
    <rect x="107" y="89" width="38" height="34" rx="15" fill="#fff" fill-opacity=".22"/>
    <path d="M93 103c4-4 10-4 14 0"/></g>`,
  chefHat: () =>
    `<path d="M48 44c-24-6-24-40 6-42 6-22 42-28 54-10 20-10 50 2 46 26 16 8 10 30-8 30Z" fill="#fff"/>
    <path d="M48 44c-12-3-18-13-17-23 10 14 90 22 123 4 6 8 1 21-8 23Z" fill="#f0e4d8"/>
    <path d="M46 40c30-11 78-11 106 2v19c-30-13-76-14-106-3Z" fill="#fff"/>
    <path d="M46 53c30-11 76-10 106 3v6c-30-13-76-14-106-3Z" fill="#e9dbcd"/>`,
  // The only extra that uses its argument: the cap takes the main colour of the clothes, with a
  // darker brim.
  cap: color =>
    `<path d="M36 64C34 22 66 4 100 4s68 16 66 58c-40-14-92-12-130 2Z" fill="${color}"/>
    <path d="M34 66c38-16 94-17 134-2 4 8-2 13-10 12-38-10-76-10-114 2-8 1-13-5-10-12Z" fill="${tint(color, -0.2)}"/>
    <circle cx="100" cy="32" r="13" fill="#fff"/>
    <path d="M100 23l3 6 6 1-4 5 1 6-6-3-6 3 1-6-4-5 6-1Z" fill="#ffb52e"/>`,
  band: () => '<path d="M33 78C36 36 66 20 100 20s65 16 68 58" stroke="#ff6f7d" stroke-width="10" fill="none"/>',
  pin: () => '<path d="M54 62l26-10" stroke="#ffd65a" stroke-width="8" stroke-linecap="round"/>',
  // The middle point reaches y -12, which still fits because both views in folk.ts begin above
  // that.
  crown: () =>
    `<path d="M70 26l-6-30 20 13L100-12l16 21 20-13-6 30c-18-6-42-6-60 0Z" fill="#ffc83d"/>
    <path d="M70 26c18-6 42-6 60 0l1-7c-20-6-42-6-62 0Z" fill="#eb9a1a"/><circle cx="100" cy="8" r="5" fill="#ff5f6f"/>`,
} satisfies Record<string, (clothColor: string) => string>;
