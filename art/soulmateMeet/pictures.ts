/*
 * Makes the collectable cards in two forms from the same moment. For large cards the three layers
 * are separate files, and frame, shade, foil and gleam come as pictures of their own. For the
 * album and item boxes everything is flattened into one drawing, which is then cut by two
 * different boxes. The card table drives the list, and COLORS ties a card's order to the colour of
 * its frame.
 */
import { aliases } from '../aliases.ts';
import { addressOf } from '../lib/made.ts';
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { rasterise } from '../lib/raster.ts';
import { table } from '../lib/table.ts';
import { meetCardFrame, meetCardShade } from '../scenery/soulmates/meetCard.ts';
import { momentLayer, momentPicture } from '../scenery/soulmates/moments.ts';

/** By the quality of the card. */
const COLORS: Record<number, string> = { 2: '#6fb4ec', 3: '#b48af0', 4: '#ffa23c' };
/** Pixels of a card in the album. */
const SMALL = 190;
const LAYERS = ['back', 'man', 'front'] as const;
const CARD = [0, 0, 600, 840] as const;
/**
 * The frame reaches beyond the 600 by 840 card: 4 units at the left, right and foot, and 34 at the
 * top. SQUARE keeps this height and centres the card across it, as (878 - 600) / 2 gives 139.
 */
const FRAMED = [-4, -34, 608, 878] as const;
/** The same in a square, for item boxes. */
const SQUARE = [-139, -34, 878, 878] as const;

/**
 * Gives a complete SVG a position and size, so that it can be nested in another. It changes the
 * first "<svg " alone, and that tag must not already carry x, y, width or height, since a repeated
 * attribute is not valid XML.
 */
const place = (svg: string, [x, y, width, height]: readonly number[]) =>
  svg.replace('<svg ', `<svg x="${x}" y="${y}" width="${width}" height="${height}" `);

function cards() {
  return table('SoulmateCardRef').flatMap(({ refId, soulmateRefId, number, order }) => {
    const card = [Number(soulmateRefId), Number(number)] as const;
    // The moment goes in as a bitmap of 380 pixels, twice the album width, and is clipped to the
    // rounded card together with the shade. The frame comes last and outside the clip, or its
    // overhanging edge would be cut off.
    const whole = (box: readonly [number, number, number, number]) =>
      drawing(
        `<clipPath id="card"><rect x="4" y="4" width="592" height="832" rx="42"/></clipPath><image clip-path="url(#card)" width="600" height="840" href="${addressOf(rasterise(momentPicture(...card), SMALL * 2))}"/>` +
          `<g clip-path="url(#card)">${place(meetCardShade(), CARD)}</g>` +
          place(meetCardFrame(COLORS[Number(order)]), FRAMED),
        box,
      );
    return [
      ...LAYERS.map(layer =>
        single(`ui/soulmateMeet/card/${refId}-${layer}.png`, 600, () => momentLayer(...card, layer)),
      ),
      single(`ui/soulmateMeet/small/${refId}.png`, SMALL, () => whole(FRAMED)),
      single(`ui/item/meetCard/${refId}.png`, 128, () => whole(SQUARE)),
    ];
  });
}

/** The meet cards: large ones in three layers, small ones in one picture. */
export const pictures = () => [
  ...cards(),
  ...Object.entries(COLORS).map(([order, color]) =>
    single(`ui/soulmateMeet/frame-${order}.png`, 608, () => meetCardFrame(color)),
  ),
  single('ui/soulmateMeet/foil.png', 300, () => FOIL),
  skin('soulmateMeet/shade', [600, 840], meetCardShade, { density: 0.25 }),
  skin('soulmateMeet/gleam', [220, 878], () => GLEAM, { density: 0.5 }),
  ...aliases({
    'ui/noCompress/scale9/scale9_soulmateMeet_img_window_02_2.png': 'card-hot',
    'ui/noCompress/scale9/scale9_soulmateMeet_img_window_02_3.png': 'card',
  }),
];

/** The light in which a card shimmers when its egg is out. */
const FOIL = drawing(
  `<defs><linearGradient id="f" x1="0" y1="0" x2="1" y2="1">${[
    '#ff9ac4',
    '#ffe08a',
    '#9af0c0',
    '#8ad4ff',
    '#c8a0ff',
    '#ff9ac4',
    '#ffe08a',
  ]
    .map(
      (color, i, all) =>
        `<stop offset="${i / (all.length - 1)}" stop-color="${color}" stop-opacity="${i % 2 ? 0.62 : 0.2}"/>`,
    )
    .join('')}</linearGradient></defs><rect width="600" height="840" fill="url(#f)"/>`,
  CARD,
);

/**
 * As tall as FRAMED, so the slanted strip spans a card with its frame.
 */
const GLEAM = drawing(
  '<defs><linearGradient id="g"><stop stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".8"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs><path d="M110 0H220L110 878H0Z" fill="url(#g)"/>',
  [0, 0, 220, 878],
);
