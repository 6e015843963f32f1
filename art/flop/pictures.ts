/*
 * Lists the parlour, its table and the cards. Backs are numbered from 0 in the order of the keys
 * of `BACKS`, so a new order there changes which file shows which back. Faces count from 1, and
 * the fifth has a size of its own.
 */
import { single, skin } from '../lib/picture.ts';
import { cardParlourSvg, cardTableSvg } from '../scenery/luck/cardParlour.ts';
import { BACKS, CARD_BOX, type CardBack, cardBackSvg, cardFaceSvg } from '../scenery/luck/playingCard.ts';

const [, , WIDTH, HEIGHT] = CARD_BOX;
/** By grade, from 1 on. */
const FACES = ['#8fd08a', '#8fd0f5', '#c4a4f0', '#ffa48c'];

/** The parlour, the table before the host, and the cards. */
export const pictures = () => [
  single('ui/flop/parlour.png', 1000, () => cardParlourSvg()),
  single('ui/flop/table.png', 1000, () => cardTableSvg()),
  ...(Object.keys(BACKS) as CardBack[]).map((kind, i) =>
    skin(`flop/back-${i}`, [WIDTH, HEIGHT], () => cardBackSvg(kind)),
  ),
  ...FACES.map((color, i) => skin(`flop/face-${i + 1}`, [WIDTH, HEIGHT], () => cardFaceSvg(color))),
  skin('flop/face-5', [240, 280], () => cardFaceSvg('#ffc94a', true)),
];
