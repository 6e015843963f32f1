/*
 * Shows each guard awake, happy and as stone, with two heads cut from the same figure, and adds
 * the star terrace, its points and a ring. Keys of GUARDS name the files, so a new guard brings
 * five pictures.
 */
import { drawing } from '../lib/paint.ts';
import { type SkinPicture, single, skin } from '../lib/picture.ts';
import { rasterise } from '../lib/raster.ts';
import { GUARD_HEAD, GUARDS, type Guard, guardSvg } from '../scenery/collect/guards.ts';
import { type StarState, starPoint, starTerrace } from '../scenery/collect/starTerrace.ts';

const LARGE = 600;
const HEAD = 76;

/**
 * Built by hand instead of through skin, because it cuts the head out of the full figure with
 * GUARD_HEAD.
 */
const head = (guard: Guard, isAwake: boolean): SkinPicture => ({
  name: `zodiac/${guard}${isAwake ? '' : '-stone'}`,
  atlas: 'zodiac',
  width: HEAD,
  height: HEAD,
  // At a density of 2 the head is rasterised 152 pixels wide, while its stated size stays 76.
  draw: density => rasterise(guardSvg(guard, isAwake), HEAD * density, GUARD_HEAD),
});

/** The guards awake, happy and as statues, their heads, and the terrace among the stars. */
export const pictures = () => [
  ...(Object.keys(GUARDS) as Guard[]).flatMap(guard => [
    single(`ui/zodiac/guard_img_${guard}.png`, LARGE, () => guardSvg(guard)),
    single(`ui/zodiac/guard_img_${guard}-happy.png`, LARGE, () => guardSvg(guard, true, 'happy')),
    single(`ui/zodiac/guard_img_${guard}-stone.png`, LARGE, () => guardSvg(guard, false)),
    head(guard, true),
    head(guard, false),
  ]),
  single('ui/zodiac/jwtq_bg_02.png', 1250, starTerrace),
  ...(['lit', 'next', 'dark'] as StarState[]).map(state =>
    skin(`zodiac/star-${state}`, [92, 92], () => starPoint(state), { grows: true }),
  ),
  skin('zodiac/ring', [86, 86], () =>
    drawing('<circle r="40" fill="none" stroke="#fff" stroke-width="5"/>', [-43, -43, 86, 86]),
  ),
];
