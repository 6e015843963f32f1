/*
 * Lists the pond as a file of its own, and the two leaves and one skin for each key of `KOI` as
 * atlas members.
 */
import { single, skin } from '../lib/picture.ts';
import { KOI, KOI_BOX, type KoiName, koiSvg } from '../scenery/small/koi.ts';
import { koiPondSvg, stallLeafSvg } from '../scenery/small/koiPond.ts';

/**
 * The skins take their size from the box, so they follow when it changes.
 */
const [, , WIDTH, HEIGHT] = KOI_BOX;

/** The pond, its fish, and the leaves that carry their goods. */
export const pictures = () => [
  single('ui/pucky/pond.png', 1000, () => koiPondSvg()),
  skin('pucky/leaf', [300, 240], () => stallLeafSvg(), { density: 1 }),
  skin('pucky/leaf-on', [300, 240], () => stallLeafSvg(true), { density: 1 }),
  ...(Object.keys(KOI) as KoiName[]).map(name =>
    skin(`pucky/${name}`, [WIDTH, HEIGHT], () => koiSvg(name, 0), { density: 1.5 }),
  ),
];
