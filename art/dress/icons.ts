/*
 * Turns a garment into a square icon. `garmentIcon` renders the piece's SVG at a width from
 * `densityOf`, which relies on the places measured in `layers.json`, so a garment other than
 * makeup needs its entry there. Shoes and ear drops then pass through `together`, and `squared`
 * brings the result to `ICON`.
 */
import sharp from 'sharp';
import { made } from '../lib/made.ts';
import { COMPACTLY, squared } from '../lib/raster.ts';
import { renderPng } from '../lib/rasterThreads.ts';
import { CANVAS, pieceSvg } from '../people/model.ts';
import { type Garment, garmentLook } from '../people/wardrobe.ts';
import { MODEL, places } from './layers.ts';

export const ICON = 140;
const GAP = 8;
/** Shoes and earrings lie close together, not as far apart as they are worn. */
async function together(pair: Buffer) {
  const { width, height } = await sharp(pair).metadata();
  // With an odd width the middle column belongs to neither half.
  const half = Math.floor(width / 2);
  const one = async (left: number) => {
    // Cut out into a buffer of its own first, so that the trimming below sees one half and not the
    // whole picture.
    const side = await sharp(pair).extract({ left, top: 0, width: half, height }).png().toBuffer();
    return sharp(side).trim({ background: '#0000' }).png().toBuffer({ resolveWithObject: true });
  };
  const [left, right] = await Promise.all([one(0), one(width - half)]);
  const tallest = Math.max(left.info.height, right.info.height);
  // The trimmed widths and the gap. Both parts are set on the bottom line, so a pair of unequal
  // height still stands level.
  const across = left.info.width + GAP + right.info.width;
  return sharp({ create: { width: across, height: tallest, channels: 4, background: '#0000' } })
    .composite([
      { input: left.data, left: 0, top: tallest - left.info.height },
      { input: right.data, left: across - right.info.width, top: tallest - right.info.height },
    ])
    .png()
    .toBuffer();
}

/** Pixels a unit at which a piece fills its icon: what is small on the model is drawn large, what is large costs little. */
function densityOf({ id, slot }: Garment) {
  if (slot === 'makeup') return 1;
  // Shade and the wings of a dress do not count towards the size; they would make the piece itself
  // smaller.
  const seen = places[id]!.filter(([layer]) => layer !== 'shade' && !(slot === 'dress' && layer === 'wings'));
  const left = Math.min(...seen.map(([, x]) => x));
  const right = Math.max(...seen.map(([, x, , width]) => x + width));
  const top = Math.min(...seen.map(([, , y]) => y));
  const bottom = Math.max(...seen.map(([, , y, , height]) => y + height));
  // Places are pixels of the model's canvas; this turns the longer side into units of the drawing.
  const units = (Math.max(right - left, bottom - top) * CANVAS[2]) / MODEL.width;
  // Aims at 168 pixels for the longer side: 210 units give 0.8. A piece of 42 units would need 4
  // and is held at 2.
  return Math.min(2, (1.2 * ICON) / units);
}

export function garmentIcon(garment: Garment) {
  const svg = pieceSvg(garmentLook(garment), garment.sex);
  const width = Math.round(CANVAS[2] * densityOf(garment));
  // The width is part of the label because it depends on `layers.json`, which the SVG does not
  // show.
  return made(svg, `icon ${width} ${COMPACTLY}`, async () => {
    const whole = Buffer.from(
      await renderPng(svg, { font: { loadSystemFonts: false }, fitTo: { mode: 'width', value: width } }),
    );
    const pair = garment.slot === 'shoes' || garment.cut === 'ear drops';
    return squared(pair ? await together(whole) : whole, ICON);
  });
}
