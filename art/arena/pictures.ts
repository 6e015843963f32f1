/*
 * Draws the lotus pond of the arena with its flowers, division badges, coin and arrows, and
 * borrows two icons under paths of their own.
 */
import { aliases } from '../aliases.ts';
import { single, skin } from '../lib/picture.ts';
import { svg } from '../lib/svg.ts';
import { DIVISIONS, divisionIcon, koi, lotusCoin, lotusPaint, lotusPond, lotusStage } from '../scenery/arena/lotus.ts';

/**
 * The origin is in the middle, 280 from either side and 150 from top and foot.
 */
const STAGE = [-280, -150, 560, 300] as const;

/** The flower on which a player stands: what is behind him, and what is before him. */
function flower(part: 'back' | 'front', color: 'Pink' | 'Gold') {
  // Both parts use the same box, so they fit when laid over each other with the player between.
  // Each file stands alone and needs the paints in its own `defs`.
  return svg(STAGE, `<defs>${lotusPaint()}</defs>${lotusStage(color)[part]}`);
}

/**
 * Points up. The red one is turned by 180 degrees around 20, 22, the middle of the box, after its
 * outer svg tags are stripped.
 */
const arrow = (color: string, edge: string) =>
  svg(
    [0, 0, 40, 44],
    `<path d="M20 3L37 22H27V40H13V22H3Z" fill="${color}" stroke="${edge}" stroke-width="3" stroke-linejoin="round"/>`,
  );

export const pictures = () => [
  ...aliases({ 'ui/common/gg_88_2.png': 'icon/trophy', 'ui/common/gg_88_1.png': 'icon/broken-heart' }),
  single('ui/arena/pond.png', 1000, () => svg([-125, 0, 1000, 620], lotusPond(310))),
  ...(['Pink', 'Gold'] as const).flatMap(color =>
    (['back', 'front'] as const).map(part =>
      single(`ui/arena/flower-${color.toLowerCase()}-${part}.png`, 700, () => flower(part, color)),
    ),
  ),
  ...DIVISIONS.map((division, i) =>
    single(`ui/arena/arena_icon_lotus_0${i}.png`, 200, () => svg([-66, -66, 132, 132], divisionIcon(division))),
  ),
  single('ui/item/arena/coin.png', 128, () => svg([-34, -32, 68, 68], lotusCoin())),
  single('ui/common/gg_87.png', 60, () => arrow('#5FC96A', '#257A38')),
  single('ui/common/gg_87_2.png', 60, () =>
    svg(
      [0, 0, 40, 44],
      `<g transform="rotate(180 20 22)">${arrow('#F2705A', '#A23420').replace(/^<svg[^>]*>|<\/svg>$/g, '')}</g>`,
    ),
  ),
  skin('arena/koi', [100, 50], () => svg([-58, -26, 100, 50], koi(0, 0))),
];
