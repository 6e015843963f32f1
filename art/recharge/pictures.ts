/*
 * Lists the glass house at two hours, the vessels by size, and two small skins for the cards. The
 * house scene joins two pieces of SVG, and the gardener comes second so that he is painted over
 * the house.
 */
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { svg } from '../lib/svg.ts';
import { SMALL_CANVAS } from '../people/smallPeople.ts';
import { GARDENER, GEM_HOUSE, gemHouse } from '../scenery/gifts/gemHouse.ts';
import { gemVesselSvg, twinkle } from '../scenery/gifts/gems.ts';
import { neighbour } from '../scenery/soulmates/pieces/folk.ts';

const JI_CHUNSHENG = 300023;
/**
 * Sizes run from 0 to 5, and the size is also the number in the skin's name.
 */
const VESSELS = 6;

/**
 * `neighbour` takes a scale, so the wanted width is divided by the width of the canvas on which
 * small people are drawn.
 */
const gardener = () => neighbour(JI_CHUNSHENG, GARDENER.x, GARDENER.y, GARDENER.width / SMALL_CANVAS[2]);

/** What the diamonds of a card stand before. */
const shelf = () =>
  svg(
    [0, 0, 64, 140],
    '<radialGradient id="a"><stop stop-color="#eefaff"/><stop offset="1" stop-color="#b4dcf8"/></radialGradient><rect width="64" height="140" rx="18" fill="url(#a)"/>',
  );

/** The glass house where diamonds ripen, and what they are sold in. */
export const pictures = () => [
  ...(['night', 'dawn'] as const).map(hour =>
    single(`ui/recharge/house-${hour}.png`, 1000, () => drawing(gemHouse(hour) + gardener(), GEM_HOUSE)),
  ),
  ...Array.from({ length: VESSELS }, (_, size) =>
    skin(`recharge/vessel-${size}`, [168, 152], () => gemVesselSvg(size)),
  ),
  skin('recharge/shelf', [64, 140], shelf, { slice: [20, 20, 20, 20] }),
  skin('recharge/glint', [32, 32], () => drawing(twinkle(0, 0, 1), [-16, -16, 32, 32])),
];
