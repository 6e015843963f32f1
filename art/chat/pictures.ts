/*
 * Lists the pictures of the chat: speech bubbles, title tags, message plates, the tea corner at
 * three hours, a sheet of faces and the paint of pranks. Plates that stretch with their text are
 * skins with slice borders, while the sheet and the backgrounds are single pictures of a fixed
 * width. Bubble numbers and cells of the face sheet follow from positions in CHAT_SKINS and FACES,
 * so the order of those lists is part of the result.
 */
import { iconPng } from '../icons.ts';
import { single, skin } from '../lib/picture.ts';
import { image, svg } from '../lib/svg.ts';
import { BUBBLE, CHAT_SKINS, chatBubble } from '../scenery/social/chatSkins.ts';
import {
  HORN_LINE,
  hornLine,
  PACKET_LINE,
  packetLine,
  TITLE_COLORS,
  TITLE_TAG,
  titleTag,
} from '../scenery/social/socialPlates.ts';
import { TEA_CORNER, TEA_PAPER, teaCorner, teaPaper } from '../scenery/social/teaCorner.ts';

/** The first bubble is the plain one that everybody has; the others follow in the order of CHAT_SKINS. */
const FIRST_BUBBLE = 1800001;

/** In the order of their codes: new ones go at the end. */
const FACES = `
  grinning-face-with-smiling-eyes face-with-tears-of-joy smiling-face-with-hearts winking-face face-savoring-food
  smiling-face-with-sunglasses thinking-face face-with-rolling-eyes loudly-crying-face pleading-face angry-face
  sleeping-face flushed-face face-with-hand-over-mouth money-mouth-face partying-face upside-down-face
  face-blowing-a-kiss exploding-head shushing-face thumbs-up waving-hand folded-hands clapping-hands flexed-biceps
  red-heart broken-heart bouquet steaming-bowl dumpling bubble-tea birthday-cake red-envelope money-bag party-popper
  sparkles cat-face chicken umbrella crown
`
  .trim()
  .split(/\s+/);
/**
 * Side of one cell on the sheet. The icons are fetched at twice this size and scaled down when
 * placed.
 */
const FACE = 96;
/**
 * Changing this moves the faces to other cells, so whoever cuts the sheet must use the same
 * number.
 */
const COLUMNS = 8;

/**
 * Lays the faces out row by row, from left to right. The 40 names fill 5 rows of 8, which makes a
 * sheet of 768 by 480.
 */
function faces() {
  // The coordinates are cell middles. Index 10 falls in column 2 of row 1, counted from 0, so its
  // middle is at 240, 144. Drawing at FACE - 2 leaves a thin margin that keeps neighbours from
  // touching.
  const placed = FACES.map((name, i) =>
    image(iconPng(name, FACE * 2))(
      (i % COLUMNS) * FACE + FACE / 2,
      Math.floor(i / COLUMNS) * FACE + FACE / 2,
      FACE - 2,
    ),
  );
  // Rounding up keeps a last row that is only partly filled: a 41st face would add a sixth row.
  return svg([0, 0, COLUMNS * FACE, Math.ceil(FACES.length / COLUMNS) * FACE], placed.join(''));
}

/**
 * Three layers, each a rounded box with its own tail: a dark one 4 lower as the thick under edge,
 * the rim, and a pale inside set in by 4. The tail has to be repeated in each layer for the rim to
 * run around it.
 */
const plain = `<svg xmlns="http://www.w3.org/2000/svg" width="168" height="116" viewBox="0 0 168 116">
<rect x="16" y="14" width="138" height="92" rx="28" fill="#D98C52"/><path d="M24 26L2 30Q8 44 24 45Z" fill="#D98C52"/>
<rect x="16" y="10" width="138" height="92" rx="28" fill="#E6AC78"/><path d="M24 24L3 28Q9 40 24 42Z" fill="#E6AC78"/>
<rect x="20" y="14" width="130" height="84" rx="24" fill="#FFFDF6"/><path d="M26 28L11 30Q15 37 26 38Z" fill="#FFFDF6"/></svg>`;

/** What pranks paint into a face: its eyes are a little above the middle, its mouth below. */
const PAINT = {
  flour: `<g fill="#FFFFFF"><ellipse cx="32" cy="33" rx="6" ry="5" opacity=".95"/><ellipse cx="15" cy="36" rx="10" ry="8" opacity=".9"/>
<ellipse cx="49" cy="37" rx="10" ry="8" opacity=".9"/><circle cx="27" cy="52" r="3.5" opacity=".85"/><circle cx="41" cy="24" r="2.5" opacity=".8"/>
<circle cx="8" cy="24" r="2" opacity=".8"/><circle cx="57" cy="25" r="2.5" opacity=".8"/></g>`,
  moustache: `<path d="M32 33C28 25 18 25 13 32C10 36 6 35 5 30C2 39 9 45 17 44C24 43 30 39 32 35C34 39 40 43 47 44C55 45 62 39 59 30C58 35 54 36 51 32C46 25 36 25 32 33Z" fill="#33251F"/>`,
  rouge: `<g fill="#F0404A" opacity=".72"><circle cx="14" cy="36" r="10"/><circle cx="50" cy="36" r="10"/></g>`,
};

/**
 * Index 0 gives 1800001 and the first key of CHAT_SKINS gives 1800002. A key put in the middle
 * would renumber the bubbles after it. The plain bubble shares BUBBLE's size and slice, so its
 * corners and tail must suit the same cuts.
 */
const bubble = (index: number, drawing: () => string) =>
  skin(`chat/bubble/${FIRST_BUBBLE + index}`, [...BUBBLE.size], drawing, { slice: [...BUBBLE.slice] });

/** The tea corner with its bubbles, and the plates between them. */
export const pictures = () => [
  bubble(0, () => plain),
  ...Object.keys(CHAT_SKINS).map((name, i) => bubble(i + 1, () => chatBubble(name))),
  ...Object.entries(TITLE_COLORS).map(([name, shades]) =>
    skin(`chat/title-${name}`, [...TITLE_TAG.size], () => titleTag(shades), { slice: [...TITLE_TAG.slice] }),
  ),
  skin('chat/line', [64, 40], () => svg([0, 0, 64, 40], '<rect width="64" height="40" rx="20" fill="#FFE7C0"/>'), {
    slice: [19, 20, 19, 20],
  }),
  skin(
    'tea-paper',
    [TEA_PAPER.width, TEA_PAPER.height],
    () => svg([0, 0, TEA_PAPER.width, TEA_PAPER.height], teaPaper()),
    {
      atlas: 'kit',
    },
  ),
  skin('chat/horn', [...HORN_LINE.size], hornLine, { slice: [...HORN_LINE.slice] }),
  skin('chat/packet', [...PACKET_LINE.size], packetLine, { slice: [...PACKET_LINE.slice] }),
  ...(['day', 'dusk', 'night'] as const).map(hour =>
    single(`ui/chat/${hour}.png`, TEA_CORNER.width, () =>
      svg([0, 0, TEA_CORNER.width, TEA_CORNER.height], teaCorner(hour)),
    ),
  ),
  single('ui/chat/faces.png', COLUMNS * FACE, faces),
  ...Object.entries(PAINT).map(([name, drawing]) =>
    single(`ui/item/prank/${name}.png`, 128, () => svg([0, 0, 64, 64], drawing)),
  ),
];
